/*
 * Creates triggers by name through TriggerTexts.Make and asks them about the static state they
 * read: the player's profile, the last battle, the campaign and the game's clock. A test first
 * puts that state in place, then calls Check for one answer or State for the pair of "holds now"
 * and "has passed". Many tests walk through a row of states and join the answers into one string,
 * so that a single expected text shows where a condition begins and ends. The prompts for a rating
 * come from the same factory under another interface.
 */
namespace Brinewake.Game.Tests.Shop;

/// <summary>The conditions of offers, sales and requests for ratings, created by the names used in the tables.</summary>
public class TriggerTests : LobbyTest
{
    /// <summary>
    /// The guard stands at waypoint 0 and the boss at waypoint 1 of the same map, which makes the
    /// boss the last one there. The dialog row is the one that Maps_of_the_campaign marks as seen.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("CampaignTemplateList", """
            {"id": "guard", "map": "0", "region": "0", "waypoint": "0", "type": "boss", "reward_point_lootbox_icon": "", "equipment_template_id": "", "reward": ""},
            {"id": "boss", "map": "0", "region": "0", "waypoint": "1", "type": "superboss", "reward_point_lootbox_icon": "", "equipment_template_id": "", "reward": ""}
            """),
        ("DialogsTemplateList", """{"id": "1", "dialog_id": "campaign_2_0_region", "character_id": "", "text_id": ""}"""),
    ];

    /// <summary>
    /// A new trigger is made for each call, so an answer depends on the static state at that moment
    /// and not on an earlier question. An exception may come from the making as well as from the
    /// asking.
    /// </summary>
    static bool Check(string name, string value, bool passed = false)
    {
        var trigger = TriggerTexts.Make<IOfferTrigger>(name, value);
        return passed ? trigger.HasPass() : trigger.Check();
    }

    /// <summary>Whether the condition holds now, and whether it can no longer hold.</summary>
    static (bool, bool) State(string name, string value) => (Check(name, value), Check(name, value, passed: true));

    /// <summary>
    /// Each case gives the first level from 1 to 9 at which the condition holds and the first at
    /// which it has passed. With "5", level_exact holds at 5 and has passed at 6, while
    /// level_greater does both at 6.
    /// </summary>
    [TestCase("level_exact", "5", ExpectedResult = "level 5, past 6")]
    [TestCase("level_greater", "5", ExpectedResult = "level 6, past 6")]
    public string Levels(string name, string value)
    {
        UserProfile.Instance = new ProfileData();
        int First(bool passed) => Enumerable.Range(1, 9).First(level =>
        {
            UserProfile.Instance.level = level;
            return Check(name, value, passed);
        });
        // The report has to be complete before the level-up flag is set, because that flag makes
        // the condition fail. The level is then put back to one that was just found to fit, 5 or
        // 6, so only the flag can explain the refusal.
        var report = $"level {First(false)}, past {First(true)}";
        (UserProfile.Instance.level, UserProfile.isPlayerLevelUp) = (name == "level_exact" ? 5 : 6, true);
        Assert.That(Check(name, value), Is.False, "the player has yet to see his new level");
        return report;
    }

    /// <summary>
    /// The condition holds at multiples of the value, without zero: of the streaks 0 to 7, "3"
    /// accepts 3 and 6. A value of "0" accepts none, not even a streak of 0, and must not end in a
    /// division by zero.
    /// </summary>
    [TestCase("3", ExpectedResult = "3 6")]
    [TestCase("0", ExpectedResult = "")]
    public string Lost_skirmishes(string value)
    {
        // A streak of 3 would satisfy the value "3", so in that case the refusal can only come
        // from the lobby not being open yet.
        UserProfile.skirmishLostStreak = 3;
        Assert.That(Check("skirmish_lost_streak", value), Is.False, "outside the lobby");
        OpenLobby();
        return string.Join(' ', Enumerable.Range(0, 8).Where(streak =>
        {
            UserProfile.skirmishLostStreak = streak;
            return Check("skirmish_lost_streak", value);
        }));
    }

    /// <summary>
    /// Map, kind of battle and victory must all fit. The cases after the first spoil one thing at a
    /// time: an enemy who is not the last, an id missing from the table (which gives false, not an
    /// exception), a skirmish, and a defeat.
    /// </summary>
    [TestCase("boss", BattleType.Campaign, true, ExpectedResult = true)]
    [TestCase("guard", BattleType.Campaign, true, ExpectedResult = false)]
    [TestCase("gone", BattleType.Campaign, true, ExpectedResult = false)]
    [TestCase("boss", BattleType.Skirmish, true, ExpectedResult = false)]
    [TestCase("boss", BattleType.Campaign, false, ExpectedResult = false)]
    public bool The_last_of_a_map(string beaten, BattleType type, bool isWon)
    {
        OpenLobby();
        (UserProfile.lastCampaignBattleTemplateId, UserProfile.currentBattleType, UserProfile.isWinLastBattle) = (beaten, type, isWon);
        // Both rows of the table belong to map 0, so the value "1" must be refused even after a
        // victory over the boss.
        Assert.That(Check("campaign_super_boss_win", "1"), Is.False);
        return Check("campaign_super_boss_win", "0");
    }

    /// <summary>
    /// The value is a sign followed by a limit, and both signs exclude the limit itself: a sum of 0
    /// is not "&lt;0", and 4.99 is not "&gt;4.99".
    /// </summary>
    [TestCase("<0", 0, ExpectedResult = false)]
    [TestCase("<5", 4.99f, ExpectedResult = true)]
    [TestCase(">0", 0.99f, ExpectedResult = true)]
    [TestCase(">4.99", 4.99f, ExpectedResult = false)]
    public bool Purchases(string value, float sum)
    {
        UserProfile.Instance = new ProfileData { purchasesSum = sum };
        return Check("sum_purchase", value);
    }

    [Test]
    public void A_wrong_value_is_reported()
    {
        // This message is compared in full, so a change to its wording in the game breaks the
        // test. The cases below accept any exception: a range without an end, an end that is no
        // full date, a day name that is not English, and unknown names of a function and of a
        // trigger.
        Assert.That(() => Check("sum_purchase", "=5"), Throws.Exception.Message.EqualTo("У тригрера неверно указан знак"));
        Assert.That(() => Check("date_range", "01.06.26"), Throws.Exception);
        Assert.That(() => Check("date_range", "01.06.26-2026"), Throws.Exception);
        Assert.That(() => Check("current_day_name", "Sonntag"), Throws.Exception);
        Assert.That(() => Check("function_opened", "casino"), Throws.Exception);
        Assert.That(() => Check("moon_phase", ""), Throws.Exception);
    }

    // The 1st of June 2026 is a Monday.
    [TestCase("date_range", "01.06.26-03.06.26", "2026-05-31T23:59:59", false)]
    [TestCase("date_range", "01.06.26-03.06.26", "2026-06-01T00:00:00", true)]
    [TestCase("date_range", "01.06.26-03.06.26", "2026-06-02T23:59:59", true)]
    [TestCase("date_range", "01.06.26-03.06.26", "2026-06-03T00:00:01", false)]
    [TestCase("current_day_name", "Saturday;Sunday", "2026-06-07T23:59:59", true)]
    [TestCase("current_day_name", "Saturday;Sunday", "2026-06-08T00:00:00", false)]
    public void Dates(string name, string value, string now, bool holds)
    {
        // Moves the game's clock, which the date conditions read. The invariant culture keeps the
        // parsing independent of the machine's settings.
        Utils.UpdateTimeDiff(Utils.GetTime(DateTime.Parse(now, System.Globalization.CultureInfo.InvariantCulture)));
        // For dates, "passed" is the plain opposite of "holds", even before the range has begun:
        // on the 31st of May the answer is already (false, true). The end date is excluded, since
        // the last second of the 2nd of June still counts and the first second of the 3rd does
        // not.
        Assert.That(State(name, value), Is.EqualTo((holds, !holds)));
    }

    /// <summary>
    /// The value "2" means map 2. Map 1 is too early whatever its region, and region 1 of map 2 or
    /// any region of map 3 is too late. In region 0 of map 2 nothing is true until the dialog has
    /// been seen, and then both answers are true at once.
    /// </summary>
    [TestCase(1, 5, ExpectedResult = "-, -")]
    [TestCase(2, 0, ExpectedResult = "-, - | told: holds, passed")]
    [TestCase(2, 1, ExpectedResult = "-, passed")]
    [TestCase(3, 0, ExpectedResult = "-, passed")]
    public string Maps_of_the_campaign(int map, int region)
    {
        UserProfile.Instance = new ProfileData();
        // Without campaign data the trigger has to answer false to both questions instead of
        // failing.
        Assert.That(State("open_campaign_map", "2"), Is.EqualTo((false, false)), "before the campaign has arrived");
        UserProfile.campaignData = new() { map = map, region = region };
        // The pattern with var matches whatever State returns and only serves to name the two
        // answers, so the empty string at the end is never used.
        string Report() => State("open_campaign_map", "2") is var (holds, passed) ? $"{(holds ? "holds" : "-")}, {(passed ? "passed" : "-")}" : "";
        var before = Report();
        UserProfile.AddSeenDialog("campaign_2_0_region");
        // The second answer is added only if seeing the dialog changed something. The cases
        // without "told" therefore also prove that the dialog makes no difference there.
        return Report() is var after && after == before ? before : $"{before} | told: {after}";
    }

    [Test]
    public void An_offer_has_its_time_and_then_a_last_chance()
    {
        UserProfile.Instance = new ProfileData();
        string States() => $"{State("offer_timer_active", "chest")} {State("offer_extra_timer_active", "chest")}";
        var report = new List<string> { States() };
        // The four timers are the stages of one offer: running, run out, last chance running, last
        // chance run out. The ends are seconds from now.
        foreach (var (end, isLast) in new[] { (60, false), (-60, false), (60, true), (-60, true) })
        {
            UserProfile.Instance.offersTimers["chest"] = new(Utils.GetCurrentTime() + end, isLast);
            report.Add(States());
        }
        // The first line is the offer without a timer, which neither holds nor has passed. The
        // ordinary condition stays passed during the last chance, so the two never hold together.
        Assert.That(report, Is.EqualTo(new[]
        {
            "(False, False) (False, False)",
            "(True, False) (False, False)",
            "(False, True) (False, False)",
            "(False, True) (True, False)",
            "(False, True) (False, True)",
        }));
    }

    [Test]
    public void Time_away_and_time_here()
    {
        // The additional second puts both times just beyond their limits: two days and one second
        // is enough for "2" but not for "3". The session of 601 seconds is compared in minutes,
        // enough for "10" but not for "11".
        UserProfile.Instance = new ProfileData { lastLoginTime = Utils.GetCurrentTime() - 2 * Utils.SECONDS_IN_DAY - 1 };
        UserProfile.sessionStartTime = Utils.GetCurrentTime() - 601;
        Assert.That((Check("days_pass", "2"), Check("days_pass", "3"), Check("session_length_greater", "10"), Check("session_length_greater", "11")),
            Is.EqualTo((true, false, true, false)));
    }

    [Test]
    public void Prompts_hear_of_purchases()
    {
        // Both triggers exist before the purchase is noted, so they must look at the flag when
        // asked and not when made. Buying an offer must not count as buying a product of the shop.
        var (offer, product) = (TriggerTexts.Make<IRateTrigger>("bought_offer", ""), TriggerTexts.Make<IRateTrigger>("bought_shop_product", ""));
        RateMeController.PlayerBoughtOffer = true;
        Assert.That((offer.Check(), product.Check()), Is.EqualTo((true, false)));
    }
}
