using System.Text.Json;

namespace Brinewake.Core.Shop.Sales;

/// <summary>A temporary discount or bonus, started by one of its trigger groups.</summary>
public sealed class ShopSale : AbstractTemplate
{
    [Column("type")] public SaleType type;
    /// <summary>Its format depends on the type: an object for a bonus, a list for discounts.</summary>
    [Column("value")] public JsonElement value;
    public BonusData bonus = new();
    public DiscountData[] discounts = [];
    [Column("trigger_groups")] public TriggerGroup[] triggerGroups = [];
    /// <summary>If zero, the end depends on the trigger group that started the sale.</summary>
    [Column("duration")] public TimeSpan duration;
    [Column("single_use")] public bool singleUse;
    [Column("timer_key")] public string timerKey = "";
    [Column("announcement_id")] public string announcementId = "";
    [Column("repeatable")] public bool isReapatable;
    [Column("tag")] public string tag = "";

    public override void OnDeserialized()
    {
        if (Array.Exists(triggerGroups, group => group.names.Length != group.values.Length))
            throw new BadDataException($"[SHOP SALE] id: {id} - количество триггеров не совпадает с количеством значений для триггеров.")
            {
                Column = "trigger_groups",
            };
        try
        {
            if (type == SaleType.Bonus) bonus = (BonusData)JsonCells.Read(value, typeof(BonusData))!;
            else discounts = (DiscountData[])JsonCells.Read(value, typeof(DiscountData[]))!;
        }
        catch (Exception fault) { throw new BadDataException($"{fault.Message} in column 'value'", fault) { Column = "value" }; }
    }

    /// <param name="triggerGroupId">The trigger group that starts it.</param>
    public ISale Create(string triggerGroupId) =>
        type == SaleType.Bonus ? new BonusSale(this, triggerGroupId) : new DiscountSale(this, triggerGroupId);

    public static IOfferTrigger[] CreateTriggers(string[] triggerNames, string[] triggerValues) =>
        [.. triggerNames.Zip(triggerValues, TriggerTexts.Make<IOfferTrigger>)];
}
