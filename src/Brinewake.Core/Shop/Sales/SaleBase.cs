/*
 * Works out once, at creation, when a sale ends. A running sale keeps its saved end; a new one
 * uses its duration or, without one, the triggers of the group that started it. An end of 0 means
 * that it doesn't run out.
 */
using Brinewake.Core.Shop.Triggers;

namespace Brinewake.Core.Shop.Sales;

public abstract class SaleBase(ShopSale shopSale, string triggerGroupId)
{
    public ShopSale Template => shopSale;
    public long EndTime { get; } = FindEnd(shopSale, triggerGroupId);
    public bool IsEnded() => EndTime != 0 && Utils.GetTimeLeft(EndTime) == 0;

    /// <summary>A sale that is already running keeps its end when it is recreated after a login.</summary>
    static long FindEnd(ShopSale sale, string triggerGroupId) =>
        UserProfile.GetSaleData(sale.id) is { activeTrigger.Length: > 0 } running ? running.timerEnds : EndFromNow(sale, triggerGroupId);

    /// <summary>The end of a sale that begins now; 0 if it has none.</summary>
    internal static long EndFromNow(ShopSale sale, string triggerGroupId)
    {
        if (sale.duration != TimeSpan.Zero) return Utils.GetCurrentTime() + (long)sale.duration.TotalSeconds;
        var group = Array.Find(sale.triggerGroups, group => group.id == triggerGroupId);
        // Takes the first trigger with an end, in table order. An unknown group gives 0.
        return group?.triggers.Select(EndOf).FirstOrDefault(end => end != 0) ?? 0;
    }

    /// <summary>
    /// Seven active days have no end, and leaving them out here also keeps the loop in EndOfDays
    /// from running forever.
    /// </summary>
    static long EndOf(IOfferTrigger trigger) => trigger switch
    {
        CurrentDayName { activeDays.Count: < 7 } days => EndOfDays(days.activeDays),
        DateRange range => Utils.GetTime(range.endDate),
        _ => 0,
    };

    static long EndOfDays(HashSet<DayOfWeek> days)
    {
        // Extends today over the active days that follow without a gap. With Saturday and Sunday
        // active, a sale started on Saturday ends one second before Monday begins.
        var last = Utils.GetCurrentDate().Date;
        while (days.Contains(last.AddDays(1).DayOfWeek)) last = last.AddDays(1);
        return Utils.GetTime(last.AddDays(1)) - 1;
    }
}
