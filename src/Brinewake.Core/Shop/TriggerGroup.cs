/*
 * Keeps the names and values of a row's conditions and builds the trigger objects from them after
 * reading; until then triggers is empty.
 */
namespace Brinewake.Core.Shop;

/// <summary>Conditions that together start a sale.</summary>
public sealed class TriggerGroup : IAfterRead
{
    [Column("id")] public string id = "";
    [Column("triggers")] public string[] names = [];
    [Column("triggers_value")] public string[] values = [];

    public IOfferTrigger[] triggers { get; private set; } = [];

    void IAfterRead.AfterRead() => triggers = ShopSale.CreateTriggers(names, values);
}
