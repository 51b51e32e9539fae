/*
 * Turns a list of weekday names into a set once, then looks up today's weekday in it.
 */
namespace Brinewake.Core.Shop.Triggers;

/// <summary>Met on certain weekdays: "Saturday;Sunday".</summary>
public struct CurrentDayName : IOfferTrigger
{
    public HashSet<DayOfWeek> activeDays;

    /// <summary>
    /// Names are case-sensitive, and an unknown one throws.
    /// </summary>
    public void Setup(string value) => activeDays = [.. value.Split(';').Select(Enum.Parse<DayOfWeek>)];
    public readonly bool Check() => activeDays.Contains(Utils.GetCurrentDate().DayOfWeek);
    public readonly bool HasPass() => !Check();
}
