using System.Text.Json;

namespace Brinewake.Core.Shop.Sales;

/// <summary>A discount or a bonus for a while, begun by one of its groups of conditions.</summary>
public sealed class ShopSale : AbstractTemplate
{
    [Column("type")] public SaleType type;
    /// <summary>Read by the kind of sale: an object for a bonus, a list for discounts.</summary>
    [Column("value")] public JsonElement value;
    [Column("trigger_groups")] public TriggerGroup[] triggerGroups = [];
    /// <summary>Zero: the group that started it tells the end.</summary>
    [Column("duration")] public TimeSpan duration;
    [Column("single_use")] public bool singleUse;
    [Column("timer_key")] public string timerKey = "";
    [Column("announcement_id")] public string announcementId = "";
    [Column("repeatable")] public bool isReapatable;
    [Column("tag")] public string tag = "";

    public override void OnDeserialized()
    {
        if (Array.Exists(triggerGroups, group => group.names.Length != group.values.Length))
            throw new BadDataException($"[SHOP SALE] id: {id} - количество триггеров не совпадает с количеством значений для триггеров.");
    }

    /// <param name="triggerGroupId">The group of conditions that starts it.</param>
    public ISale Create(string triggerGroupId) =>
        type == SaleType.Bonus ? new BonusSale(this, triggerGroupId) : new DiscountSale(this, triggerGroupId);

    public static IOfferTrigger[] CreateTriggers(string[] triggerNames,
        string[] triggerValues) => [.. triggerNames.Zip(triggerValues, (name, value) =>
    {
        var trigger = TriggerTexts.Make<IOfferTrigger>(name);
        trigger.Setup(value);
        return trigger;
    })];
}
