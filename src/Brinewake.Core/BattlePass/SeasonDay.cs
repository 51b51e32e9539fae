using System.Globalization;

namespace Brinewake.Core.BattlePass;

/// <summary>A day of every year, written "24.12". 29 February becomes 28 February in years without it.</summary>
public readonly record struct SeasonDay(int Day, int Month)
{
    // A leap year, so that every day exists.
    const int AnyYear = 2000;

    public DateTime Date => new(AnyYear, Month, Day);

    public static SeasonDay Read(string text)
    {
        var date = DateTime.ParseExact($"{text}.{AnyYear}", "dd.MM.yyyy", CultureInfo.InvariantCulture);
        return new(date.Day, date.Month);
    }

    public DateTime In(int year) => new(year, Month, Math.Min(Day, DateTime.DaysInMonth(year, Month)));
    /// <summary>The latest occurrence of this day that is not after the given time.</summary>
    public DateTime Before(DateTime now) => In(now.Year) <= now ? In(now.Year) : In(now.Year - 1);
}
