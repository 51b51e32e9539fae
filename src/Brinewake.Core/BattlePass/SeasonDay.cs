using System.Globalization;

namespace Brinewake.Core.BattlePass;

/// <summary>"24.12": a day of every year. 29 February is the last of February in the others.</summary>
public readonly record struct SeasonDay(int Day, int Month)
{
    // A leap year holds every day there is.
    const int AnyYear = 2000;

    public DateTime Date => new(AnyYear, Month, Day);

    public static SeasonDay Read(string text)
    {
        var date = DateTime.ParseExact($"{text}.{AnyYear}", "dd.MM.yyyy", CultureInfo.InvariantCulture);
        return new(date.Day, date.Month);
    }

    public DateTime In(int year) => new(year, Month, Math.Min(Day, DateTime.DaysInMonth(year, Month)));
}
