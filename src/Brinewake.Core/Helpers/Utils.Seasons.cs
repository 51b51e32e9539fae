namespace Brinewake.Core.Helpers;

/// <summary>Seasons that return every year: only month and day count, and the end of February follows leap years.</summary>
public static partial class Utils
{
    const int EndOfFebruary = 229;

    public static bool Is28February(DateTime date) => date is { Month: 2, Day: 28 };

    /// <summary>Both ends are included. A season that ends before it starts runs across the new year.</summary>
    public static bool IsDateInRange(DateTime date, DateTime startDate, DateTime endDate)
    {
        var (day, start, end) = (DayInYear(date), DayInYear(startDate), SeasonEnd(endDate));
        return start <= end ? start <= day && day <= end : start <= day || day <= end;
    }

    /// <summary>The next date on which the season ends, which may be today.</summary>
    public static DateTime ModifyEndDateForBattlePass(DateTime endDate)
    {
        var today = GetCurrentDate();
        var year = SeasonEnd(endDate) < DayInYear(today) ? today.Year + 1 : today.Year;
        var day = SeasonEnd(endDate) == EndOfFebruary ? DateTime.DaysInMonth(year, 2) : endDate.Day;
        return new DateTime(year, endDate.Month, day, endDate.Hour, endDate.Minute, endDate.Second);
    }

    static int DayInYear(DateTime date) => date.Month * 100 + date.Day;
    static int SeasonEnd(DateTime end) => end is { Month: 2, Day: >= 28 } ? EndOfFebruary : DayInYear(end);
}
