/*
 * Parses two dates separated by a dash and compares the current time with them.
 */
namespace Brinewake.Core.Shop.Triggers;

/// <summary>Met within a period: "24.12.26-02.01.27". The last day is not included.</summary>
public struct DateRange : IOfferTrigger
{
    public const string DATE_TIME_FORMAT = "dd.MM.yy";

    public DateTime startDate, endDate;

    public void Setup(string value)
    {
        var days = value.Split('-');
        Utils.ParseDateTime(days[0], ref startDate, "", DATE_TIME_FORMAT);
        Utils.ParseDateTime(days.ElementAtOrDefault(1), ref endDate, "", DATE_TIME_FORMAT);
    }

    /// <summary>
    /// The end date stands for its midnight, so with 02.01.27 the period closes at 00:00 on that
    /// day.
    /// </summary>
    public readonly bool Check() => Utils.GetCurrentDate() is var now && now >= startDate && now <= endDate;
    public readonly bool HasPass() => !Check();
}
