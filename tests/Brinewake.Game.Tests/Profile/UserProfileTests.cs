/*
 * Checks the client's static UserProfile together with the analytics reports, global events and
 * saved preferences that its operations leave behind. Start converts a fresh server record into
 * the client's profile, after an optional change to that record. Listen then collects global
 * events, and Pass moves the server's clock and runs a frame so that timers can fire. UserProfile
 * is shared state, so a test that needs a new session on the same device calls Reset and then
 * Start again. Preferences and listeners must be in place before the step they are meant to
 * affect.
 */
namespace Brinewake.Game.Tests.Profile;

public class UserProfileTests : ProfileTest
{
    /// <summary>
    /// Unix seconds at which the tests' clock starts. It lies 43200 seconds after a UTC midnight,
    /// so the day has exactly 12 hours left.
    /// </summary>
    const long Noon = 1780315200;

    readonly List<GlobalEvents> events = [];

    /// <summary>
    /// Small replacements for the game's tables, whose numbers the tests below calculate with:
    /// waiting times of 60 minutes and 30 days, an offer of 60 minutes, and 100 points for a battle
    /// pass milestone.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("ShopContentList", Product("hourly", 60) + "," + Product("monthly", 30 * 24 * 60)),
        ("OffersExtraList", """{"id": "chest", "offer_type": "resources", "stay_in_shop_time": "60"}"""),
        ("BattlePassTemplateList", """{"id": "spring", "points_per_milestone": 100, "milestones": 3, "start_date": "01.01", "end_date": "31.12"}"""),
        ("BoosterTemplateList", """{"id": "rain", "name": "", "icon": "", "type": "battle_rain", "parameters": "", "sorting_order": "1"}"""),
    ];

    /// <summary>
    /// With the price type "time" the price is a waiting time in minutes, after which the product
    /// is free again.
    /// </summary>
    static string Product(string id, int minutes) =>
        $$"""{"id": "{{id}}", "reward_tag": "", "name": "", "image": "", "description": "", "category": "set", "sale_label": "", "price_type": "time", "price": "{{minutes}}"}""";

    /// <summary>
    /// The change is applied to the server record before the conversion, so it reaches the client
    /// the way stored data does. The returned object is the shared instance, and later UserProfile
    /// calls alter what the test sees through it.
    /// </summary>
    static ProfileData Start(Action<ServerProfileData>? change = null)
    {
        var record = NewRecord();
        change?.Invoke(record);
        UserProfile.SetProfile(ServerDataConverter.ConvertUserProfile(record));
        return UserProfile.Instance;
    }

    /// <summary>
    /// Events are kept in the order they are raised, whatever their kind, so a test can compare
    /// sequences. Subscriptions add up: hearing the same event through two calls would record it
    /// twice.
    /// </summary>
    void Listen(params GlobalEvents[] heard)
    {
        events.Clear();
        foreach (var one in heard) GlobalEventManager.Subscribe(one, () => events.Add(one));
    }

    /// <summary>Moves the server's clock without running every frame.</summary>
    void Pass(long seconds)
    {
        // UpdateTimeDiff takes the new server time, not the difference. The one frame that follows
        // has to handle whatever fell due during the whole jump.
        Utils.UpdateTimeDiff(Utils.GetCurrentTime() + seconds);
        Game.Frames(1);
    }

    /// <summary>
    /// Evaluated when it is enumerated, so it shows the reports queued up to that moment, in the
    /// order of sending.
    /// </summary>
    IEnumerable<object> Reports(string name, string parameter) =>
        AnalyticsUtils.Instance.DeferredEvents.Where(sent => sent.Name == name).Select(sent => sent.Parameters![parameter]);

    [Test]
    public void The_first_login_of_a_day_is_known()
    {
        Start();
        Assert.That((UserProfile.IsFirstSessionToday, UserProfile.GetTriggerParam("offer_first_login_of_day")), Is.EqualTo((true, "1")));
        // Reset followed by Start is a second session on the same day. What tells the sessions
        // apart must therefore survive Reset.
        UserProfile.Reset();
        Start();
        Assert.That((UserProfile.IsFirstSessionToday, UserProfile.GetTriggerParam("rate_first_login_of_day")), Is.EqualTo((false, "0")));
        Pass(Utils.SECONDS_IN_DAY);
        Start();
        Assert.That(UserProfile.IsFirstSessionToday);
    }

    [Test]
    public void A_new_player_gets_his_first_session()
    {
        var profile = Start();
        // No creation time or session count is given, so the player counts as new: created now,
        // session 1, last login cut down to midnight. The hints are split at "/", and the empty
        // part between two slashes is kept.
        UserProfile.OnEssentialDataRecieved(new Dictionary<string, string> { ["viewed_hints"] = "Campaign//Skirmish" });
        Assert.That((profile.creationTime, profile.sessionsNum, profile.lastLoginTime), Is.EqualTo((Noon, 1, Noon - Noon % Utils.SECONDS_IN_DAY)));
        Assert.That(UserProfile.TutorialViewedHints, Is.EqualTo(new[] { "Campaign", "", "Skirmish" }));
    }

    [Test]
    public void Unreadable_essential_data_leaves_the_player_as_old_as_he_is()
    {
        var profile = Start(record => record.creationTime = 5);
        // The unreadable time leaves the 5 from the record untouched, and the readable count still
        // goes from 7 to 8. The two broken values account for the two errors; neither stops the
        // rest from being read.
        UserProfile.OnEssentialDataRecieved(new Dictionary<string, string>
        {
            ["creation_time"] = "long ago",
            ["sessions_num"] = "7",
            ["offers_show_time"] = "{",
        });
        Assert.That((profile.creationTime, profile.sessionsNum, Game.TakeErrors().Count), Is.EqualTo((5, 8, 2)));
    }

    [Test]
    public void An_offer_ends_in_time_after_the_clock_was_ahead()
    {
        Start();
        // The stored end lies far beyond what the offer's 60 minutes allow. It is cut to now plus
        // 60 minutes instead of being believed.
        UserProfile.OnEssentialDataRecieved(new Dictionary<string, string> { ["offers_show_time"] = """{"chest": {"end_timestamp": 9999999999}}""" });
        Assert.That(UserProfile.GetOfferEndShowTimer("chest")!.timerEnds, Is.EqualTo(Noon + 60 * Utils.SECONDS_IN_MINUTE));
    }

    [Test]
    public void A_ship_is_told_and_money_is_not()
    {
        Start();
        Listen(GlobalEvents.ShipsReceivedChanged, GlobalEvents.RewardReceived, GlobalEvents.CashChanged);
        // Coins raise nothing but CashChanged. RewardReceived comes with the ship, after
        // ShipsReceivedChanged.
        UserProfile.AddReward(new Reward { softCash = 5 }, false);
        UserProfile.AddReward(new Reward { ships = [new ShipData("brig")] }, false);
        Assert.That(events, Is.EqualTo(new[] { GlobalEvents.CashChanged, GlobalEvents.ShipsReceivedChanged, GlobalEvents.RewardReceived }));
        Assert.That(UserProfile.IsShipUnlocked("brig"));
    }

    [Test]
    public void What_still_flies_is_not_yet_held()
    {
        var profile = Start(record => record.skirmishRating = 20);
        // The last argument defers the reward: the profile keeps its 50 coins, and the new 50 wait
        // in DeferredRecourcesReward until their animation is done.
        UserProfile.AddReward(new Reward { softCash = 50, source = Reward.Source.Shop, skirmishRating = -30, shortEventPoints = new() { ["e"] = 2 } },
            true);
        Assert.Multiple(() =>
        {
            Assert.That((profile.softCash, UserProfile.DeferredRecourcesReward.softCash, UserProfile.DeferredRecourcesReward.shortEventPoints!["e"]),
                Is.EqualTo((50, 50, 2)));
            // Reports already count deferred amounts: 50 held and 50 in flight make 100. For the
            // rating, 20 - 30 is cut off at 0, and the 2 is the balance of the event points.
            Assert.That(Reports("resource_earn", "balance"), Is.EqualTo(new object[] { 100 }));
            Assert.That(Reports("rating_change", "balance"), Is.EqualTo(new object[] { 0, 2 }));
        });
        UserProfile.ModifySkirmishRating(-30, true);
        Assert.That(profile.skirmishRating, Is.Zero);
    }

    [TestCaseSource(typeof(Amounts), nameof(Amounts.Kinds))]
    public void Every_currency_reaches_screens_and_rules(RewardItemType kind)
    {
        var (record, reward) = (NewRecord(), new ServerReward());
        record.battlePass = new() { id = "spring" };
        // Must be converted before the record changes. A second conversion feeds the client, so
        // this one stays as the state to compare with.
        var before = ServerDataConverter.ConvertUserProfile(record);
        UserProfile.SetProfile(ServerDataConverter.ConvertUserProfile(record));
        reward[kind] = 3;
        record.AddReward(reward);
        // The battle itself has already changed the rating before the reward is granted.
        if (kind == RewardItemType.SkirmishRating) record.ModifySkirmishRaiting(3);
        UserProfile.AddReward(ServerDataConverter.ConvertReward(reward), false);
        var after = ServerDataConverter.ConvertUserProfile(record);
        // The first value guards against a vacuous pass: the reward must have changed something.
        // The second demands that the client, having added the reward on its own, ends up equal to
        // the converted record.
        Assert.That((ProfileState.Differences(before, after).Any(), ProfileState.Differences(UserProfile.Instance, after).Any()),
            Is.EqualTo((true, false)));
    }

    [Test]
    public void Experience_fills_levels_up_to_the_last()
    {
        var profile = Start();
        // The first level needs 100 and the second 200: 120 leaves 20 of 200, and 200 more leaves
        // 20 at level 3, the last one. The received level count is then 1, although two levels
        // have been gained since Start. Experience after the last level is discarded.
        Assert.That(UserProfile.AddExperience(120), Is.EqualTo(new AddExperienceInfo((0, 100), (20, 200), true, false)));
        Assert.That(UserProfile.AddExperience(200).IsMaxLevel);
        Assert.That((profile.level, profile.experience, UserProfile.numberOfLevelsReceived), Is.EqualTo((3, 20, 1)));
        UserProfile.AddExperience(50);
        Assert.That(profile.experience, Is.EqualTo(20));
    }

    [Test]
    public void Nobody_spends_more_than_he_has()
    {
        var profile = Start();
        Listen(GlobalEvents.CashChanged);
        // One coin more than the 50 held. The refused charges must neither change the balance nor
        // raise CashChanged.
        Assert.That(() => UserProfile.ChargeSoftCash(51, "test"),
            Throws.InvalidOperationException.With.Message.EqualTo("Попытка снять больше денег чем есть в наличии"));
        Assert.That(() => UserProfile.ChargeFragments(1, "gun", "test"), Throws.InvalidOperationException);
        Assert.That((profile.softCash, events.Count), Is.EqualTo((50, 0)));
        // A charge of zero still raises CashChanged but sends no spending report.
        UserProfile.ChargeSoftCash(0, "test");
        Assert.That((events.Count, Reports("resource_spend", "amount").Count()), Is.EqualTo((1, 0)));
    }

    [Test]
    public void The_last_booster_is_used_up()
    {
        var profile = Start(record => record.boosters = [new("rain", 1)]);
        // SetBooster selects and EnableBooster consumes. The last one leaves no entry with a count
        // of 0, and the selection is cleared. Selecting it again with none left must enable
        // nothing.
        UserProfile.SetBooster("rain");
        UserProfile.EnableBooster();
        Assert.That((UserProfile.enabledBooster, profile.activeBooster, profile.boosters.Length), Is.EqualTo(("rain", "", 0)));
        UserProfile.SetBooster("rain");
        UserProfile.EnableBooster();
        Assert.That(UserProfile.enabledBooster, Is.Empty);
    }

    [TestCase("sloop", ExpectedResult = "captain_ann captain_bob")]
    [TestCase("brig", ExpectedResult = "captain_ann captain_default", Description = "too small for so heavy a man")]
    public string Captains_change_places(string otherShip)
    {
        var profile = Start(record =>
        {
            record.ships = [new() { id = "1", templateId = "sloop", captain = "captain_bob" },
                new() { id = "2", templateId = otherShip, captain = "captain_ann" }];
            // The second ship is added by hand, so it needs its own, empty, equipment entry.
            record.equipmentMap["2"] = [];
            record.captains = [new() { templateId = "captain_ann", upgradeLevel = 1 }, new() { templateId = "captain_bob", upgradeLevel = 1 }];
        });
        // Ann is taken from ship 2, whose place then goes to Bob if he fits there; otherwise ship
        // 2 gets the default captain. No ship may be left without one.
        UserProfile.SetCaptain("1", "captain_ann");
        // Bob's item has to leave the slots together with him, so that Ann's is the sole one on
        // board.
        Assert.That(profile.ships[0].slots.Select(slot => slot.Item(0)).OfType<string>(), Is.EqualTo(new[] { "ann" }));
        return string.Join(' ', profile.ships.Select(ship => ship.captain));
    }

    [Test]
    public void The_day_ends_at_midnight_every_day()
    {
        Start();
        Listen(GlobalEvents.EndOfDay);
        // Stops one second short of midnight, and the next second must raise the event. A further
        // day must raise it again, which shows that the timer is set anew after firing.
        Pass(12 * Utils.SECONDS_IN_HOUR - 1);
        Assert.That(events, Is.Empty);
        Pass(1);
        Pass(Utils.SECONDS_IN_DAY);
        Assert.That((events.Count, UserProfile.IsNewDailyProductsViewed), Is.EqualTo((2, false)));
    }

    [Test]
    public void Temporary_triggers_run_out_minute_by_minute()
    {
        Start();
        // Names and values are matched by position. For names with "offer_tmp_" the value is a
        // number of minutes: "2" becomes "1" and is then removed, while the unreadable "many" goes
        // at the first tick. The plain "offer_c" is not counted down.
        UserProfile.SetTriggerParams(["offer_tmp_a", "offer_tmp_b", "offer_c"], ["2", "many", "1"]);
        Pass(60);
        Assert.That((UserProfile.GetTriggerParam("offer_tmp_a"), UserProfile.HasTriggerParam("offer_tmp_b")), Is.EqualTo(("1", false)));
        Pass(60);
        Assert.That((UserProfile.HasTriggerParam("offer_tmp_a"), UserProfile.HasTriggerParam("offer_c")), Is.EqualTo((false, true)));
    }

    [Test]
    public void Free_products_are_announced_one_after_the_other()
    {
        Start();
        var announced = new List<object?>();
        GlobalEventManager.Subscribe(GlobalEvents.FreeProductAvailable, announced.Add);
        Assert.That(UserProfile.CanGetProductForFree("hourly"), "never taken");
        // The later date is set first, so the nearest product has to be found by time and not by
        // the order of the calls.
        UserProfile.SetFreeProductTimer("monthly");
        UserProfile.SetFreeProductTimer("hourly");
        Assert.That(UserProfile.CanGetProductForFree("hourly"), Is.False);
        Pass(Utils.SECONDS_IN_HOUR);
        Assert.That((announced, UserProfile.nearestFreeProductId), Is.EqualTo((new object[] { "hourly" }, "monthly")));
        // Leads to one second before the 30 days are over, counted from the moment the timer was
        // set. The hourly product, free all this time, must not be announced again.
        Pass(30 * Utils.SECONDS_IN_DAY - Utils.SECONDS_IN_HOUR - 1);
        Assert.That(announced, Has.Count.EqualTo(1));
        Pass(1);
        Assert.That(announced, Is.EqualTo(new[] { "hourly", "monthly" }));
    }

    [Test]
    public void A_report_is_sent_once_per_device()
    {
        Start();
        // The second round is a new session on the same device and must add no report, so the
        // marks of what was sent have to outlive Reset.
        for (var i = 0; i < 2; i++)
        {
            UserProfile.SendUniqueSequenceEvent("stage", "1");
            // A number before the first dot stands for the whole step, which gives "4_2". A step
            // without such a number is used in full, as in "4_Board.them".
            UserProfile.SendUniqueTutorialProgressEvent("4", "First fight", "2.Aim");
            UserProfile.SendUniqueTutorialProgressEvent("4", "First fight", "Board.them");
            UserProfile.Reset();
            Start();
        }
        Assert.That(Reports("stage", "id"), Is.EqualTo(new[] { "1" }));
        Assert.That(Reports("tutorial_step", "sequence_step"), Is.EqualTo(new[] { "4_2", "4_Board.them" }));
    }

    [Test]
    public void The_tutorial_is_reported_when_it_begins_and_when_it_ends()
    {
        Start();
        foreach (var sequence in new[] { 1, 2, 8 }) UserProfile.UpdateTutorialProgress(new TutorialStep { saveSequenceIndex = sequence });
        // Looks at the last two reports alone, so earlier ones do not matter, but any report
        // between the beginning and the end would fail the test.
        Assert.That(AnalyticsUtils.Instance.DeferredEvents.Select(report => report.Name).TakeLast(2),
            Is.EqualTo(new[] { "tutorial_start", "tutorial_end" }));
    }

    [TestCase(0, false, ExpectedResult = 1, Description = "reached from the start")]
    [TestCase(2, false, ExpectedResult = 0)]
    public int Rewards_of_a_battle_pass(int level, bool isPremium)
    {
        // 120 points at 100 per milestone pass the first milestone and not the second, so level 2
        // has no reward yet, while level 0 needs no points.
        var pass = Start(record => record.battlePass = new("spring") { points = 120 }).battlePass!;
        Assert.That(pass.IsAnyRewardAvailable());
        return pass.CalculateRewardCount(level, isPremium);
    }

    [Test]
    public void New_things_are_forgotten_with_their_templates()
    {
        // The lists have to be stored before Start, which cleans them: repeated and empty names
        // go, and so does "lost", for which no equipment template exists. The cleaned list is
        // written back to the preferences.
        World.Preferences.Set("newItems", "gun,lost,gun");
        World.Preferences.Set("NotificationTemplates_GameMode", "a,,b,a");
        Start();
        Assert.That(NewEntitiesService.GetEntitityList(TemplateNotificationType.Equipment), Is.EqualTo(new[] { "gun" }));
        Assert.That(World.Preferences.Text("newItems"), Is.EqualTo("gun"));
        Assert.That(World.Preferences.Text("NotificationTemplates_GameMode"), Is.EqualTo("a,b"));
        NewEntitiesService.RemoveUnseenTemplate("gun", TemplateNotificationType.Equipment);
        Assert.That(NewEntitiesService.HasNewTemplates(TemplateNotificationType.Equipment), Is.False);
    }
}
