/*
 * Checks the clock and calendar helpers in Utils. Set reports a chosen moment as the server's
 * time, and the helpers that depend on the present then count from it. The season and format tests
 * that take their moment or seconds as an argument need no such report.
 */
using System.Globalization;

namespace Brinewake.Game.Tests.Helpers;

public class ClockTests : GameTest
{
    static DateTime Day(string text) => DateTime.ParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture);
    static void Set(string time) =>
        Utils.UpdateTimeDiff(Utils.GetTime(DateTime.ParseExact(time, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)));

    [Test]
    public void Server_time_runs_on_from_its_last_report()
    {
        // Before a first report the time is zero, so this must stand ahead of UpdateTimeDiff.
        Assert.That(Utils.GetCurrentTime(), Is.Zero);
        Utils.UpdateTimeDiff(1000);
        // 29 frames of 0.1 make 2.9 seconds, and the expected 1002 shows that the fraction is cut
        // off, not rounded.
        for (var frame = 0; frame < 29; frame++) World.Frame(0.1f);
        Assert.That(Utils.GetCurrentTime(), Is.EqualTo(1002));
        // A later report may also set the clock back. 499 has then passed by one second, and the
        // time left stops at 0 instead of turning negative.
        Utils.UpdateTimeDiff(500);
        Assert.That((Utils.GetCurrentTime(), Utils.GetTimeLeft(499), Utils.GetTimeLeft(510)), Is.EqualTo((500, 0, 10)));
    }

    /// <summary>
    /// The week's index starts with Monday as 0, so this Sunday is 6. At midnight itself a full day
    /// is left, not zero.
    /// </summary>
    [TestCase("2026-12-27 23:59:59", 1, 6, 0)]
    [TestCase("2026-12-28 00:00:00", 86400, 0, 1)]
    public void Days_change_at_midnight(string now, int left, int weekday, int next)
    {
        Set(now);
        Assert.That((Utils.GetNextDayTimeLeft(), Utils.GetCurrentDayOfWeekIndex(), Utils.GetNextDayOfWeekIndex()), Is.EqualTo((left, weekday, next)));
    }

    /// <summary>
    /// Only month and day count. When the end comes earlier in the year than the start, the season
    /// runs over the new year: 5 January is inside, 5 June is not.
    /// </summary>
    [TestCase("2026-03-01", "2026-03-01", "2026-05-31", true)]
    [TestCase("2026-05-31", "2026-03-01", "2026-05-31", true)]
    [TestCase("2026-02-28", "2026-03-01", "2026-05-31", false)]
    [TestCase("2028-02-29", "2026-01-10", "2026-02-28", true, Description = "the end of February moves with the leap year")]
    [TestCase("2028-03-01", "2026-01-10", "2026-02-28", false)]
    [TestCase("2027-01-05", "2026-12-20", "2026-01-10", true, Description = "across the new year")]
    [TestCase("2026-06-05", "2026-12-20", "2026-01-10", false)]
    public void A_season_returns_every_year(string date, string start, string end, bool inside) =>
        Assert.That(Utils.IsDateInRange(Day(date), Day(start), Day(end)), Is.EqualTo(inside));

    /// <summary>
    /// The last day still belongs to the season, so its own date comes back at ten in the morning;
    /// a day later it is next year's.
    /// </summary>
    [TestCase("2026-05-31 10:00:00", "2020-05-31", "2026-05-31")]
    [TestCase("2026-06-01 10:00:00", "2020-05-31", "2027-05-31")]
    [TestCase("2028-02-29 10:00:00", "2026-02-28", "2028-02-29")]
    [TestCase("2028-03-01 10:00:00", "2028-02-29", "2029-02-28")]
    public void A_season_ends_next_on(string now, string end, string expected)
    {
        Set(now);
        Assert.That(Utils.ModifyEndDateForBattlePass(Day(end)), Is.EqualTo(Day(expected)));
    }

    /// <summary>
    /// 7260 is two hours and one minute, 90061 one day, one hour, one minute and one second. For
    /// whole units such as 60 or 7200 the fixed variant leaves out the smaller unit that the other
    /// two keep.
    /// </summary>
    [TestCase(59, "s", "s", "s")]
    [TestCase(60, "ms", "m", "ms")]
    [TestCase(3599, "ms", "ms", "ms")]
    [TestCase(7200, "hms", "h", "hm")]
    [TestCase(7260, "hms", "hm", "hm")]
    [TestCase(86400, "d", "d", "d")]
    [TestCase(90000, "dh", "dh", "dh")]
    [TestCase(90061, "dhm", "dhhm", "dh")]
    public void Units_shown_follow_the_time_left(int seconds, string shop, string fixedShop, string twoMeasure) => Assert.That(
        (Utils.GetTimeFormatSuffixForShopProduct(seconds), Utils.GetFixedTimeFormatSuffixForShopProduct(seconds),
            Utils.GetTimeFormatSuffixTwoMeasure(seconds)),
        Is.EqualTo((shop, fixedShop, twoMeasure)));

    [Test] public void Without_a_pattern_days_are_dropped() => Assert.That(Utils.FormatTime(90061), Is.EqualTo("01:01:01"));
}
