namespace Brinewake.Core.Shop;

/// <summary>Conditions that together start a sale.</summary>
public sealed class TriggerGroup
{
    [Column("id")] public string id = "";
    [Column("triggers")] public string[] names = [];
    [Column("triggers_value")] public string[] values = [];

    IOfferTrigger[]? made;
    public IOfferTrigger[] triggers => made ??= ShopSale.CreateTriggers(names, values);
}
