namespace Brinewake.Core.Shop.Sales;

public sealed class DiscountData
{
    [Column("product")] public string productId = "";
    /// <summary>The store's product id at the reduced price.</summary>
    [Column("sku")] public string sku = "";
    /// <summary>The discount as shown on the card: "30%".</summary>
    [Column("benefit")] public string benefit = "";
}
