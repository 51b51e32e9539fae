/*
 * Checks seasons, events, offers and shop products against chosen dates and small tables. Today
 * shifts the game's clock through Utils.UpdateTimeDiff, and the code under test then reads the
 * time from there. Tests either load the game's own data, read rows of their own with TestTable,
 * or do both, with their own rows last.
 */
namespace Brinewake.Game.Tests.BattlePass;

/// <summary>Everything that depends on the date.</summary>
public class SeasonDateTests : GameTest
{
    /// <summary>
    /// Noon is the default, which keeps a test away from the change of day; pass hour 0 to test
    /// that edge.
    /// </summary>
    static void Today(int year, int month, int day, int hour = 12) => Utils.UpdateTimeDiff(Utils.GetTime(new DateTime(year, month, day, hour, 0, 0)));

    /// <summary>
    /// Takes the remaining fields as bare JSON without braces and returns the product read from
    /// that single row.
    /// </summary>
    static ShopProduct Product(string more)
    {
        TestTable.Read<ShopContentList>($$"""{"id":"p","reward_tag":"","name":"","image":"","description":"","sale_label":"",{{more}}}""");
        return ShopContentList.Get("p");
    }

    /// <summary>
    /// A price of time is free whatever its number, and soft currency only at 0. The types free and
    /// inapp do not count as free even at 0.
    /// </summary>
    [TestCase("soft", "0", true), TestCase("soft", "5", false), TestCase("time", "30", true), TestCase("free", "0", false), TestCase("inapp", "0", false)]
    public void A_gift_is_paid_with_time_or_with_nothing(string type, string price, bool isFree) =>
        Assert.That(Product($"\"category\":\"soft\",\"price_type\":\"{type}\",\"price\":\"{price}\"").IsFree, Is.EqualTo(isFree));

    /// <summary>
    /// The end date stops a hard product on the 10th but not an offer. Days count from Monday as 0,
    /// so Tuesday the 4th is day 1: "0,2" leaves it out, "1" contains it, and an empty list allows
    /// it.
    /// </summary>
    [TestCase("hard", "", 10, false), TestCase("offer", "", 10, true), TestCase("hard", "", 4, true), TestCase("hard", "0,2", 4, false), TestCase("hard", "1", 4, true)]
    public void A_product_is_sold_in_its_time_and_on_its_days(string category, string days, int day, bool sold)
    {
        UserProfile.Instance = new ProfileData();
        Today(2026, 8, day); // the 4th is a Tuesday
        Assert.That(Product($"\"category\":\"{category}\",\"price_type\":\"hard\",\"end_date\":\"05.08.2026\",\"available_in_days\":\"{days}\"")
            .CanBeSellingToday(), Is.EqualTo(sold));
    }

    /// <summary>
    /// On the first day of a season the nearest start is already the next one, and after December
    /// the year goes up.
    /// </summary>
    [TestCase(2026, 3, 2, "2026-04-01"), TestCase(2026, 7, 1, "2026-08-01"), TestCase(2026, 12, 31, "2027-01-01")]
    public void The_next_season_begins_on_its_day(int year, int month, int day, string start)
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Today(year, month, day);
        Assert.That(BattlePassTemplateList.GetNearestSeasonStartDate(Utils.GetCurrentTime()).ToString("yyyy-MM-dd"), Is.EqualTo(start));
    }

    [Test]
    public void A_season_from_the_last_of_february_begins_in_every_year()
    {
        TestTable.Read<BattlePassTemplateList>("""{"id":"s","start_date":"29.02","end_date":"31.03","additional_milestones_data":[{"level":3,"repeats_free":2}]}""");
        Today(2026, 1, 5);
        // 2026 has no 29 February, so the start moves to the 28th.
        Assert.That(BattlePassTemplateList.GetNearestSeasonStartDate(Utils.GetCurrentTime()), Is.EqualTo(new DateTime(2026, 2, 28)));
        var season = BattlePassTemplateList.First();
        // Level 3 takes its number from the row, level 4 has no entry and falls back to 1, and the
        // season lasts into the final hour of its end date.
        Assert.That((season.GetAdditionalDataForLevel(3).repeatsFree, season.GetAdditionalDataForLevel(4).repeatsPremium, season.endDate.Hour),
            Is.EqualTo((2, 1, 23)));
    }

    [Test]
    public void Events_run_by_their_schedule()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        TestTable.Read<ShortEventsScheduleTemplateList>(
            """{"id":"1","event":"fog","begin":"2026-08-03T00:00:00","end":"2026-08-10T00:00:00"}""",
            """{"id":"2","event":"raid","begin":"2026-08-10T00:00:00","end":"2026-08-17T00:00:00"}""",
            """{"id":"3","event":"rain","begin":"2026-08-17T00:00:00","end":"2026-08-24T00:00:00"}""");
        // Midnight on the 10th is both the end of fog and the begin of raid. Only raid is current,
        // so the begin belongs to an event and the end does not; no booster runs at that moment.
        Today(2026, 8, 10, 0);
        Assert.That((ShortEventsScheduleTemplateList.GetCurrentEvents().Single().id, ShortEventsScheduleTemplateList.GetNearestEvent()?.id,
            ShortEventsScheduleTemplateList.GetFirstActiveEvent(EventType.Booster)), Is.EqualTo(("2", "3", (ShortEventsScheduleRecord?)null)));
        // During fog the raid is the next event, but it counts as special, so the nearest ordinary
        // one is the rain after it.
        Today(2026, 8, 5);
        Assert.That((ShortEventsScheduleTemplateList.GetNearestRaidEvent()?.id, ShortEventsScheduleTemplateList.GetNearestNonSpecialEvent()?.id),
            Is.EqualTo(("2", "3")));
    }

    [Test]
    public void Every_day_for_twenty_years_has_its_event()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        // One entry for each week, fourteen in all. Day 100 lies in week 14, and 14 % 14 = 0
        // brings back the first fog.
        string[] round = ["fog", "factions_revenge", "rain", "fog", "frost", "dafault", "rain", "fog", "factions_pets", "rain", "fog",
            "frost", "dafault", "rain"];
        var first = new DateTime(2025, 12, 29);
        for (var day = 0; day < 365 * 20; day++)
        {
            Utils.UpdateTimeDiff(Utils.GetTime(first.AddDays(day)));
            // The raid runs beside each week's event and comes second, so the order of the current
            // events matters here too.
            Assert.That(string.Join(" ", ShortEventsScheduleTemplateList.GetCurrentEvents().Select(record => record.eventId)),
                Is.EqualTo(round[day / 7 % round.Length] + " raid"), $"{first.AddDays(day)}");
        }
    }

    /// <summary>Players who joined it before the event was replaced still receive their reward.</summary>
    [Test]
    public void A_week_keeps_its_name()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        // The record's id stays while its eventId names the replacement, so look a week up by id
        // and not by its event.
        Assert.That(ShortEventsScheduleTemplateList.Get("factions_pets_2026_2").eventId, Is.EqualTo("factions_revenge"));
    }

    /// <summary>Three days with 50, 60 and 40 percent.</summary>
    [TestCase(-1, ExpectedResult = 50), TestCase(0, ExpectedResult = 50), TestCase(12, ExpectedResult = 55), TestCase(24, ExpectedResult = 50)]
    [TestCase(36, ExpectedResult = 50), TestCase(48, ExpectedResult = 60), TestCase(60, ExpectedResult = 60), TestCase(73, ExpectedResult = 40)]
    public float The_lead_changes(int hours)
    {
        var begin = new DateTime(2026, 8, 3);
        // Before the begin the first percentage holds, and after the end, as at hour 73 of 72, the
        // last one.
        return new FactionEventsSettings { percentage = [50, 60, 40] }.GetShare(new() { begin = begin, end = begin.AddDays(3) },
            begin.AddHours(hours));
    }

    /// <summary>
    /// The numbers fit milestones every 100 points: from 150 to 420 come 200, 300 and 400. Standing
    /// still or falling passes none, and 7000 is cut at the maximum of 5000, which gives 50.
    /// </summary>
    [TestCase(150, 420, 3), TestCase(420, 420, 0), TestCase(500, 100, 0), TestCase(0, 7000, 50)]
    public void Points_pass_milestones(int from, int to, int passed)
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        var fog = ShortEventTemplateList.Get("fog");
        Assert.That((fog.GetMilestonesRewardsTags(from, to).Count, fog.Type, fog.MaxPoints), Is.EqualTo((passed, EventType.Booster, 5000)));
        Assert.That(ShortEventTemplateList.Get("factions_pets").GetMilestonesRewardsTags(from, to), Is.Empty, "no step, no milestone");
        var raid = ShortEventTemplateList.GetRaidEvent()!;
        // Rank tags exist for some first arguments only: 3 has a tag of its own, while 1 gets the
        // default.
        Assert.That((raid.GetRaidRewardTag(1, 1), raid.GetRaidRewardTag(3, 1)), Is.EqualTo(("raid_prize_default_1", "raid_prize_3_1")));
    }

    [Test]
    public void Conditions_need_a_value_each()
    {
        const string rule = "\"offer_id\":\"o\",\"priority\":\"1\"";
        // Two triggers with one value must stop the reading, and the error has to name the rule's
        // id.
        Assert.That(() => TestTable.Read<OffersShowRulesTemplateList>($$"""{"id":"r",{{rule}},"triggers":"a,b","triggers_value":"1"}"""),
            Throws.Exception.With.Message.Contains("[OFFER] id: r - количество триггеров не совпадает"));
        // A single param without a value is accepted, and a rule that names no trigger still ends
        // up with one entry in triggers.
        TestTable.Read<OffersShowRulesTemplateList>($$"""{"id":"r",{{rule}},"params":"seen","set_param":"tmp_x","set_param_values":"1"}""");
        var shown = OffersShowRulesTemplateList.Get("r");
        Assert.That((shown.triggers.Length, shown.CanTriggerOnlyOnce(), OffersShowRulesTemplateList.GetRulesForOffer("o").Count),
            Is.EqualTo((1, false, 1)));
        TestTable.Read<RateMeTemplateList>("""{"id":"q","dialog_types":"rate_me,social","reward_tag":"","triggers":"bought_offer","show_rate_limit":"3"}""");
        Assert.That(RateMeTemplateList.Get("q").socialTriggers, Has.Exactly(1).Items, "one condition may stand without a value");
    }
}
