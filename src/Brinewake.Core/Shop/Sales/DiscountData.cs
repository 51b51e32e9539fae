namespace Brinewake.Core.Shop.Sales;

public sealed class DiscountData
{
    [Column("product")] public string productId = "";
    /// <summary>What the store sells in its place.</summary>
    [Column("sku")] public string sku = "";
    /// <summary>"30%", as the card shows it.</summary>
    [Column("benefit")] public string benefit = "";
}
