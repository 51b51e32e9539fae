/*
 * Sends skirmish, campaign and armada requests against a few small tables and compares the results
 * with numbers that can be worked out by hand. There are two copies of the player: Player and
 * Document belong to the rules, UserProfile to the client, and AssertBothAgree compares them. A
 * test logs in with a prepared player, then usually calls Start and End, which go through
 * ServerConnection and need Settle before an answer is read. Tests that call Rules.ProcessRequest
 * themselves bypass the client, so its copy does not follow.
 */
namespace Brinewake.Game.Tests.Skirmish;

/// <summary>Skirmishes from the choice of an opponent to the reward.</summary>
public class BattleOperationTests : OperationTest
{
    /// <summary>
    /// The amounts differ so that a result shows which row was paid: 7 soft or 8 hard for the two
    /// predefined opponents, 3 or 1 soft for a later victory or defeat, 2 hard for a chest and 4
    /// hard for the league. Other rows set limits the tests count on: a sloop takes 100 seconds to
    /// repair and the league "cove" ends at a rating of 100. Changing a number here means working
    /// out the expected results again.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("ShipTemplateList", """
            {"id": "sloop", "name": "sloop", "slot_array": "s3|s3|u1,3", "equipment_template": "sloop_build", "upgrade_cost": [10, 20], "max_weight": 100, "health": "500", "repair_time": "00:01:40", "defeat_rating_limit": 1000},
            {"id": "brig", "name": "brig", "slot_array": "s4|s4", "max_weight": 50, "health": "900", "level_required": 3}
            """),
        ("WeaponTemplateList", """{"id": "gun", "shape": "Square", "health": "10", "weight": 10, "settings": "gun_one"}"""),
        ("EquipmentTemplateList", """
            {"id": "sloop_build", "ship": "sloop", "upgrades": "", "equipment_map": "0-0-mast-1,0-1-gun-1,1-1-captain_slot-0"},
            {"id": "SkirmishEnemy0", "ship": "brig", "upgrades": "", "captain": "captain_ann,2", "equipment_map": "0-1-gun-1,1-1-captain_slot-0"},
            {"id": "SkirmishEnemy1", "ship": "sloop", "upgrades": "", "equipment_map": "0-1-gun-1"}
            """),
        ("RewardTemplateList", """
            {"id": "r1", "tag": "start_equipment", "type": "ship", "value": "sloop"},
            {"id": "r2", "tag": "skirmish_enemy_0", "type": "soft", "count": "7"},
            {"id": "r3", "tag": "skirmish_enemy_1", "type": "hard", "count": "8"},
            {"id": "r4", "tag": "skirmish_victory", "type": "soft", "count": "3"},
            {"id": "r5", "tag": "skirmish_defeat", "type": "soft", "count": "1"},
            {"id": "r6", "tag": "box", "type": "hard", "count": "2"},
            {"id": "r7", "tag": "league_cove_reward", "type": "hard", "count": "4"}
            """),
        ("LootBoxTemplateList", """
            {"id": "lootbox_1_skirmishCounter", "rarity": "common", "name": "w", "icon": "w", "reward": "box"},
            {"id": "lootbox_2_skirmishSeries", "rarity": "common", "name": "s", "icon": "s", "reward": "box"}
            """),
        ("BoosterTemplateList", """
            {"id": "map", "name": "m", "icon": "m", "type": "extra_drop", "parameters": "chance:1,bonus:100%", "sorting_order": 1},
            {"id": "divers", "name": "d", "icon": "d", "type": "iron_shell", "parameters": "", "sorting_order": 2}
            """),
        ("SkirmishLeagueTemplateList", """
            {"id": "cove", "from_rating": "0", "to_rating": "100", "leaderboard_id": "cove"},
            {"id": "sea", "from_rating": "100", "to_rating": "0", "leaderboard_id": "sea"}
            """),
        ("CampaignTemplateList", """
            {"id": "c1", "map": "0", "region": "0", "waypoint": "0", "type": "miniboss", "reward_point_lootbox_icon": "", "equipment_template_id": "sloop_build", "reward": "skirmish_victory"},
            {"id": "c2", "map": "0", "region": "0", "waypoint": "1", "type": "boss", "reward_point_lootbox_icon": "", "equipment_template_id": "sloop_build", "reward": "skirmish_victory"},
            {"id": "c3", "map": "0", "region": "1", "waypoint": "0", "type": "enemy", "reward_point_lootbox_icon": "", "equipment_template_id": "sloop_build", "reward": "skirmish_victory"}
            """),
        ("MMGameModeSettings", """{"id": "skirmish", "power_mult": 1, "rating_offset": 30, "rating_offset_streak_mod": 0.1}"""),
        ("ShipRandomGen/BuildsRatio",
            """{"id": "all", "crew_ideal": "40", "crew_dispersion": "0", "cannons_ideal": "40", "cannons_dispersion": "0"}"""),
    ];

    /// <summary>
    /// Without matchmaking the opponents come from the tables or are generated, so the results do
    /// not depend on other players. Settings are made before LogIn, here and in the tests that add
    /// their own.
    /// </summary>
    [SetUp] public void StayAlone() => Set(("skirmish_matchmaking", "false"));

    /// <summary>Marks all predefined opponents as beaten.</summary>
    static void MakeVeteran(ServerProfileData player) => player.skirmishPredefinedEnemiesCompleted = 2;

    /// <summary>
    /// Prepares an opponent free of charge and without an advert, then starts the battle against
    /// him. Settle has to follow both calls: the second one needs the prepared opponent, and the
    /// result is still null until its callback has run.
    /// </summary>
    BattleParameters Start()
    {
        BattleParameters battle = null!;
        ServerConnection.PrepareSkirmishBattle(0, false, null);
        Settle();
        ServerConnection.StartSkirmishBattle(parameters => battle = parameters);
        Settle();
        return battle;
    }

    /// <summary>
    /// Ends the battle that Start has begun and returns what it brought. It reads the opponent from
    /// UserProfile.battleParameters, so it must not be called without a started battle.
    /// </summary>
    Reward End(bool isVictory)
    {
        Reward? reward = null;
        var (player, battle) = (UserProfile.Instance, UserProfile.battleParameters!);
        // Both ships are built anew from the two profiles. The flag is false for the player's own
        // ship and true for the opponent's.
        var stats = new BattleStatisticsData
        {
            gameEndType = "boarding",
            shipLogs = [BattleLog.Of(new Ship(player.GetCurrentShip()!, false, player)),
                BattleLog.Of(new Ship(battle.enemyProfile.GetCurrentShip()!, true, battle.enemyProfile))],
        };
        ServerConnection.CurrentBattleEnded(isVictory, stats, granted => reward = granted);
        Settle();
        // The rules have already paid the reward into their own copy. The client has to add it
        // too, or the two copies would differ in AssertBothAgree.
        UserProfile.AddReward(reward, false);
        return reward!;
    }

    [Test]
    public void The_log_tells_what_a_battle_has_brought()
    {
        LogIn();
        Start();
        var lines = new List<string>();
        // Listening begins only after Start, so the lines about preparing the battle are not
        // collected. Exactly one line may match. Its 7 coins are the reward for the first
        // predefined opponent.
        World.Log.Written += (_, text) => lines.Add(text);
        End(true);
        Assert.That(lines, Has.One.Match("^SkirmishBattleEndedRequest.*victory True.*soft_cash\":7.*skirmishWinCounter 1"));
    }

    [Test]
    public void The_first_opponents_come_one_after_another()
    {
        LogIn();
        var offered = "";
        ServerConnection.PrepareSkirmishBattle(0, false,
            (enemy, isPredefined) => offered = $"{isPredefined} {enemy.GetCurrentShip()!.templateId} {enemy.captains.Single().templateId}");
        // Checked before Settle on purpose: the client must offer a predefined opponent without
        // waiting for an answer.
        Assert.That(offered, Is.EqualTo("True brig captain_ann"), "at once");
        Settle();

        // Start prepares once more and must meet the same brig, since nobody has been beaten yet.
        var battle = Start();
        Assert.That(battle.enemyProfile.GetCurrentShip()!.templateId, Is.EqualTo("brig"));
        // The ship counts as damaged from the start of the battle, for the 100 seconds of the
        // sloop. The range leaves ten seconds for a slow test run.
        Assert.That(Utils.GetTimeLeft(Player.ships[0].repairTime), Is.InRange(90, 100));
        AssertBothAgree();

        var reward = End(true);
        // A victory clears the repair time again. The player began with 50 coins, so 7 more make
        // 57. With one of two predefined opponents beaten there is no league yet.
        Assert.That((reward.softCash, Player.softCash, Player.skirmishPredefinedEnemiesCompleted, Player.ships[0].repairTime,
            UserProfile.leagueChanged), Is.EqualTo((7, 57, 1, 0, false)));
        AssertBothAgree();

        Start();
        // The counter stays at 1 after a defeat, so the next Start meets the second opponent
        // again, and the ship remains damaged.
        Assert.That((End(false).softCash, Player.skirmishPredefinedEnemiesCompleted, Player.ships[0].repairTime > 0), Is.EqualTo((0, 1, true)),
            "a defeat pays nothing yet");
        Start();
        End(true);
        // The second opponent pays 8 gems on top of the first 20. Beating him completes the
        // predefined ones, and this is what brings the player into his first league.
        Assert.That((Player.hardCash, Player.skirmishPredefinedEnemiesCompleted, UserProfile.leagueChanged, Document.leagueData!.templateId),
            Is.EqualTo((28, 2, true, "cove")));
        AssertBothAgree();
    }

    /// <summary>
    /// A victory brings 5 points, 6 more for each win in a row, and half the difference to a stronger opponent. A defeat by a stronger one costs 5
    /// and half of what the difference leaves of the search window, which is 42 here.
    /// </summary>
    [TestCase(true, 100, 90, 0, ExpectedResult = 11)]
    [TestCase(true, 100, 90, 4, ExpectedResult = 29, Description = "the highest count")]
    [TestCase(true, 100, 103, 0, ExpectedResult = 13, Description = "1.5 is 2")]
    [TestCase(true, 100, 105, 0, ExpectedResult = 13, Description = "2.5 is 2")]
    [TestCase(false, 100, 90, 2, ExpectedResult = -5)]
    [TestCase(false, 100, 110, 2, ExpectedResult = -21)]
    [TestCase(false, 100, 111, 2, ExpectedResult = -21, Description = "15.5 is 16")]
    [TestCase(false, 3, 0, 2, ExpectedResult = -3)]
    [TestCase(false, 1001, 0, 2, ExpectedResult = 0, Description = "too high for this ship")]
    public int Rating(bool isVictory, int rating, int enemyRating, int winsInARow)
    {
        LogIn(player =>
        {
            // Predefined opponents pay other rewards and come before the leagues, so they are
            // skipped. The streak counter starts at 1 to show whether a defeat clears it.
            MakeVeteran(player);
            (player.skirmishRating, player.skirmishWinCounter, player.skirmishStreakRewardCounter) = (rating, winsInARow, 1);
        });
        Start();
        // The opponent's rating is replaced between start and end, because the points are worked
        // out at the end from lastEnemy. For 100 against 110 a defeat leaves 42 - 10 = 32 of the
        // window, half of it is 16, and with the fixed 5 this makes -21.
        Document.lastEnemy!.skirmishRating = enemyRating;
        var reward = End(isVictory);
        // Adding the reward to the old rating must give the new one, also where the loss is cut
        // short: a rating of 3 loses 3 and ends at 0, not at -2.
        Assert.That((Player.skirmishRating, Player.softCash), Is.EqualTo((rating + reward.skirmishRating, isVictory ? 53 : 51)));
        // Two counters are at work. The one that raises the points grows with a victory but stops
        // at 4, while the one for the chest stays at 1 here. A defeat sets both to 0.
        Assert.That((Player.skirmishWinCounter, Player.skirmishStreakRewardCounter),
            Is.EqualTo(isVictory ? (Math.Min(4, winsInARow + 1), 1) : (0, 0)));
        AssertBothAgree();
        return reward.skirmishRating;
    }

    /// <summary>
    /// A first win brings 5 + 6 = 11 points: 95 becomes 106 and passes the border at 100, 50
    /// becomes 61 and stays in its league. A defeat costs 5, so 104 falls to 99 and back into
    /// "cove". Null means that the league has not changed.
    /// </summary>
    [TestCase(95, true, ExpectedResult = "sea")]
    [TestCase(50, true, ExpectedResult = null)]
    [TestCase(104, false, ExpectedResult = "cove")]
    public string? The_rating_leads_into_another_league(int rating, bool isVictory)
    {
        LogIn(player => { MakeVeteran(player); player.skirmishRating = rating; });
        Start();
        // Against an opponent rated 0 the difference adds nothing, so a victory is worth exactly
        // 11 and a defeat 5.
        Document.lastEnemy!.skirmishRating = 0;
        End(isVictory);
        return UserProfile.leagueChanged ? Document.leagueData!.templateId : null;
    }

    /// <param name="minutes">Minutes since the last chest was added, or 0 if none was missing.</param>
    [TestCase(5, 0, ExpectedResult = "1 box, 4 left, 0 min")]
    [TestCase(3, 10, ExpectedResult = "1 box, 2 left, 10 min")]
    [TestCase(0, 10, ExpectedResult = "0 box, 0 left, 10 min")]
    public string Every_third_win_opens_a_chest(int stored, int minutes)
    {
        LogIn(player =>
        {
            MakeVeteran(player);
            // Two wins are already counted, so the battle below is the third.
            player.skirmishBasicRewardCounter = 2;
            player.skirmishWinsChestAvailableCount = stored;
            // The time is in seconds, and 0 means that no chest is missing from the store.
            player.skirmishWinsChestAddedLastTime = minutes == 0 ? 0 : Utils.GetCurrentTime() - minutes * 60;
        });
        Start();
        var hard = Player.hardCash;
        End(true);
        // A box holds 2 gems, so half the gain is the number of boxes. Taking a chest from a full
        // store starts the clock now, hence 0 min. If one was already missing, the clock runs on
        // from its 10 minutes, and an empty store gives no box.
        return $"{(Player.hardCash - hard) / 2} box, {Player.skirmishWinsChestAvailableCount} left, {(Utils.GetCurrentTime() - Player.skirmishWinsChestAddedLastTime) / 60} min";
    }

    /// <summary>
    /// The fourth win only raises the counter. The fifth opens a chest and starts again from 0, but
    /// with none in store the counter waits at 4, so the streak is not lost.
    /// </summary>
    [TestCase(3, 1, ExpectedResult = "0 box, 1 left, 4 in a row")]
    [TestCase(4, 1, ExpectedResult = "1 box, 0 left, 0 in a row")]
    [TestCase(4, 0, ExpectedResult = "0 box, 0 left, 4 in a row")]
    public string Five_wins_in_a_row_open_a_chest(int winsBefore, int stored)
    {
        LogIn(player =>
        {
            MakeVeteran(player);
            (player.skirmishStreakRewardCounter, player.skirmishStreakChestAvailableCount) = (winsBefore, stored);
        });
        Start();
        var hard = Player.hardCash;
        End(true);
        return $"{(Player.hardCash - hard) / 2} box, {Player.skirmishStreakChestAvailableCount} left, {Player.skirmishStreakRewardCounter} in a row";
    }

    /// <summary>
    /// The map has a chance of 1 and a bonus of 100%, which doubles the 3 coins of a victory to 6
    /// but leaves the single coin of a defeat alone. The divers add no coins; with them the ship
    /// needs no repair even after a defeat.
    /// </summary>
    [TestCase("map", true, ExpectedResult = "6 coins, ship ready")]
    [TestCase("map", false, ExpectedResult = "1 coins, ship damaged")]
    [TestCase("divers", false, ExpectedResult = "1 coins, ship ready")]
    public string A_booster_works_after_the_battle(string booster, bool isVictory)
    {
        LogIn(player =>
        {
            MakeVeteran(player);
            (player.boosters, player.activeBoosterId) = ([new(booster, 1)], booster);
        });
        Start();
        var reward = End(isVictory);
        AssertBothAgree();
        return $"{reward.softCash} coins, ship {(Player.ships[0].repairTime > 0 ? "damaged" : "ready")}";
    }

    /// <param name="hours">Hours since the last chest was added. There is a new one every hour, up to five.</param>
    [TestCase(3, 3.5, ExpectedResult = "5 chests, full")]
    [TestCase(3, 2.5, ExpectedResult = "5 chests, 0.5 h")]
    [TestCase(3, 1.5, ExpectedResult = "4 chests, 0.5 h")]
    public string Chests_come_back(int stored, double hours)
    {
        // Three chests and 3.5 hours would make six, so the store is cut to five and the clock is
        // set to 0. With 2.5 hours it reaches five exactly and the clock still keeps the remaining
        // half hour.
        LogIn(player => (player.skirmishWinsChestAvailableCount, player.skirmishWinsChestAddedLastTime) =
            (stored, Utils.GetCurrentTime() - (long)(hours * 3600)));
        var answer = (SkirmishChestInfoResponce)Rules.ProcessRequest(new GetSkirmishChestInfoRequest(false, false)).Result;
        var since = answer.winsChestAddedLastTime == 0 ? "full" : $"{(Utils.GetCurrentTime() - answer.winsChestAddedLastTime) / 3600.0} h";
        return $"{answer.winsChestAvailableCount} chests, {since}";
    }

    [Test]
    public void Only_so_many_adverts_fill_a_store()
    {
        LogIn(player => (player.skirmishWinsChestAvailableCount, player.skirmishWinsChestAddedLastTime) = (1, Utils.GetCurrentTime()));
        // Four adverts are watched, but only two of them count: one chest becomes three.
        for (var i = 0; i < 4; i++) _ = Rules.ProcessRequest(new GetSkirmishChestInfoRequest(false, true)).Result;
        Assert.That(Player.skirmishWinsChestAvailableCount, Is.EqualTo(3), "two in six hours");
        // One second more than six hours, so that the earlier adverts no longer count.
        Utils.UpdateTimeDiff(Utils.GetCurrentTime() + 6 * 3600 + 1);
        // The hourly supply would have filled the store in these six hours. Setting its clock to
        // now makes sure that the fourth chest can only come from the advert.
        Player.skirmishWinsChestAddedLastTime = Utils.GetCurrentTime();
        _ = Rules.ProcessRequest(new GetSkirmishChestInfoRequest(false, true)).Result;
        Assert.That(Player.skirmishWinsChestAvailableCount, Is.EqualTo(4));
    }

    /// <summary>
    /// Starting the search anew for nothing sets the streak to 0, while gems or an advert keep it
    /// at 2.
    /// </summary>
    [TestCase(0, false, 0)]
    [TestCase(3, false, 2)]
    [TestCase(0, true, 2)]
    public void Leaving_a_skirmish_costs_the_streak_unless_another_opponent_is_paid_for(int price, bool advert, int kept)
    {
        LogIn(player => { MakeVeteran(player); player.skirmishStreakRewardCounter = 2; });
        // Marks a skirmish as left. The mark must be gone after the next search, whether the
        // streak was kept or not.
        World.Preferences.Set("SkirmishFocusLost", 1);
        // The client takes the gems from its own copy before it sends the request, and both copies
        // must have the same left afterwards.
        if (price > 0) UserProfile.ChargeHardCash(price, "");
        ServerConnection.PrepareSkirmishBattle(price, advert, null);
        Settle();
        Assert.That((Player.skirmishStreakRewardCounter, World.Preferences.Number("SkirmishFocusLost")), Is.EqualTo((kept, 0)));
        AssertBothAgree();
    }

    [Test]
    public void An_advert_too_many_leaves_the_opponent()
    {
        LogIn(MakeVeteran);
        var offered = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            // The first search is free and the next three use an advert. Two of these bring a new
            // ship, the last one is beyond the limit and must offer the same ship again, so there
            // are three different ones.
            ServerConnection.PrepareSkirmishBattle(0, i > 0, (enemy, _) => offered.Add(enemy.GetCurrentShip()!.id));
            Settle();
        }
        Assert.That((offered.Distinct().Count(), offered[3]), Is.EqualTo((3, offered[2])));
    }

    [Test]
    public void Generated_opponents_are_near_the_player()
    {
        LogIn(player => { MakeVeteran(player); (player.skirmishRating, player.level) = (3, 2); });
        // Opponents are drawn at random, so one draw would prove little.
        for (var i = 0; i < 40; i++)
        {
            _ = Rules.ProcessRequest(new SkirmishPrepareBattleRequest(0, false, false)).Result;
            var enemy = Document.skirmishEnemy!;
            // Clamp returns the rating itself only if it lies between 0 and 7, so this comparison
            // is a range check inside the tuple. The level must be one above the player's 2.
            Assert.That((enemy.skirmishRating, enemy.level, enemy.ships[0].templateId),
                Is.EqualTo((Math.Clamp(enemy.skirmishRating, 0, 7), 3, "brig")));
        }
    }

    /// <summary>The search range goes up to 30 points higher, more after victories, but not beyond the league.</summary>
    [TestCase(50, 0, ExpectedResult = "50 +30 -0")]
    [TestCase(90, 0, ExpectedResult = "90 +10 -20")]
    [TestCase(150, 4, ExpectedResult = "150 +42 -0", Description = "the highest league has no end")]
    public string Where_other_players_are_looked_for(int rating, int winsInARow)
    {
        LogIn(player => { MakeVeteran(player); (player.skirmishRating, player.skirmishWinCounter) = (rating, winsInARow); });
        // From 90 there are only 10 points left to the end of the league at 100, so the other 20
        // of the 30 are searched below. Four wins widen the range to 30 * (1 + 4 * 0.1) = 42.
        var (centre, top, bottom) = ServerConnection.CalcRatingForMM(MMGamemode.Skirmish);
        return $"{centre} +{top} -{bottom}";
    }

    /// <summary>The effect of the first defeats must remain after a restart of the game.</summary>
    [TestCase(1, ExpectedResult = "500 20/20")]
    [TestCase(2, ExpectedResult = "100 17/20")]
    [TestCase(6, ExpectedResult = "0 9/20")]
    public string Who_keeps_losing_looks_for_weaker_opponents(int defeats)
    {
        LogIn(player => { MakeVeteran(player); player.skirmishRating = 500; });
        for (var i = 0; i < defeats; i++) UserProfile.CountSkirmish(false);
        // Reading the local data back stands for the restart. If the defeats were not saved, the
        // search would begin again at 500 with full strength.
        UserProfile.LoadLocalData();
        var search = ServerConnection.SearchForSkirmish(false);
        // Strength is given in twentieths of what the player's own build is worth. After two
        // defeats the search drops from 500 to 100 and to 17 twentieths, after six to 0 and 9
        // twentieths.
        return $"{search.baseRating} {MathF.Round(20f * search.power / UserProfile.Instance.CalcBuildPowerForMM(MMGamemode.Skirmish))}/20";
    }

    [Test]
    public void A_ship_on_trial_sails_no_further_than_agreed()
    {
        // Adds an armed second ship, makes it the active one and lends it for a single battle.
        LogIn(player =>
        {
            player.ships = [.. player.ships, new() { id = "2", templateId = "brig", captain = "captain_default" }];
            player.equipmentMap["2"] = [Cell(0, 1, "sailor", "gun")];
            (player.shipyard, player.activeShip) = (["1", "2"], "2");
            player.limitedShipyard.AddSlot("2", 1, "offer");
        });
        Start();
        // The battle is counted at its start, in both copies, so that leaving it does not give it
        // back.
        Assert.That((Player.limitedShipyard.slots[0].battlesLeft, UserProfile.Instance.limitedShipyard.slots[0].battlesLeft), Is.EqualTo((0, 0)));
        End(true);
        // With no battles left the borrowed ship is given up after the end, and the player's own
        // ship becomes active again.
        Assert.That(Player.activeShip, Is.EqualTo("1"));
        AssertBothAgree();
    }

    [Test]
    public void Amulets_last_one_battle()
    {
        LogIn(player => player.amuletsStorage.equippedAmuletsDefault["1"] = ["tooth"]);
        Start();
        End(false);
        // The whole entry for the ship must be gone, not just its list emptied, and a defeat uses
        // the amulet up as well.
        Assert.That(Player.amuletsStorage.equippedAmuletsDefault, Is.Empty);
        AssertBothAgree();
    }

    [Test]
    public void Tasks_hear_of_the_reward_before_the_battle()
    {
        LogIn(player => player.amuletsStorage.equippedAmuletsDefault["1"] = ["tooth"]);
        Start();
        var heard = new List<string>();
        // Common events are told apart by their action, the others by their type. Listening starts
        // after Start, so only events of the ending are in the list, and their order is part of
        // the check.
        ServerEventsManager.onEvent += happened => heard.Add(happened is CommonEvent common ? common.action.ToString() : happened.Type.ToString());
        End(true);
        Assert.That(heard, Is.EqualTo(new[] { "WinAllPredefinedEnemies", "Currency", "Battle", "Amulet" }));
    }

    [Test]
    public void A_streak_is_kept_for_gems()
    {
        Set(("save_skirmish_streak_price", "3"));
        LogIn();
        // Two steps of the streak at 3 gems each cost 6. The client pays first, then the rules
        // must also come down from 20 to 14.
        UserProfile.ChargeHardCash(6, "");
        ServerConnection.BuySaveSkirmishStreak(2, false, null);
        Settle();
        Assert.That((Player.hardCash, Player.skirmishStreakRewardCounter), Is.EqualTo((14, 2)));
        AssertBothAgree();
    }

    [Test]
    public void A_league_is_rewarded_once()
    {
        LogIn(MakeVeteran);
        // ToArray sends both requests here. Without it they would go out only during the
        // comparison, after hardCash had been read. The second answer carries no reward, so 20
        // gems become 24 and not 28.
        var rewards = Enumerable.Range(0, 2)
            .Select(_ => ((LeagueRewardResponse)Rules.ProcessRequest(new SkirmishLeagueRewardRequest("cove")).Result).reward?.hardCash).ToArray();
        Assert.That((rewards, Player.hardCash), Is.EqualTo((new int?[] { 4, null }, 24)));
    }

    [Test]
    public void A_stage_without_a_build_is_guarded_by_chance()
    {
        // Fresh campaign data puts the player at the first stage, c1.
        LogIn(player => player.campaignData = new());
        var answer = (BaseStartBattleResponse)Rules.ProcessRequest(new CampaignStartBattleRequest()).Result;
        Assert.That((answer.enemy!.ships[0].templateId, Document.currentCampaignTemplate, Document.currentBattleType, answer.damagedShips!.Count),
            Is.EqualTo(("sloop", "c1", BattleType.Campaign, 1)));
    }

    [Test]
    public void An_armada_leaves_the_map_with_its_opponent()
    {
        Set(("armada_slots", "1,1"));
        LogIn(player => player.armada.enemies = [new() { data = new() { uid = "x", rating = 9, build = UserPack } }]);
        // An unknown opponent is refused by name. The list must survive this, since the next
        // request still has to find "x" in it.
        Assert.That(Rules.ProcessRequest(new ArmadaStartRequest(["1"], 1, "y")).Result.error,
            Is.EqualTo("Armada start battle: there is no enemy with id: y"));
        ServerConnection.ArmadaStart(["1"], 1, "x", null);
        Settle();
        // The opponent has left the map, his rating of 9 is kept for the battle, and the client
        // begins to look for the next one at once.
        Assert.That((Player.armada.enemies.Count, Document.ArmadaManager!.enemyRating, UserProfile.Instance.armada.findEnemyStartTime),
            Is.EqualTo((0, 9, Utils.GetCurrentTime())));
    }

    /// <summary>
    /// A build in one string: the ship's template first, then its cells written as in
    /// equipment_map.
    /// </summary>
    const string UserPack = "sloop|0-1-gun-1|||";

    [Test]
    public void Only_victories_lead_on_through_the_campaign()
    {
        LogIn(player => player.campaignData = new());
        ServerConnection.LoadCampaignData(() => { });
        var (places, regions) = (new List<string>(), 0);
        // Counts unlocked regions over all three battles, so the number in each line is a running
        // total.
        ServerEventsManager.onEvent += happened => regions += happened is CommonEvent { action: CommonEvent.ActionType.UnlockCampaignRegion } ? 1 : 0;
        foreach (var isVictory in new[] { false, true, true })
        {
            ServerConnection.StartCampaignBattle("", null);
            Settle();
            var coins = End(isVictory).softCash;
            places.Add($"{UserProfile.campaignData!.GetCurrentMapFullName()} {coins} {regions}");
            AssertBothAgree();
        }
        // A defeat pays nothing and leaves the player at his place. The first victory leads to the
        // next waypoint, the second beats the last one of region 0 and opens region 1. Two
        // victories at 3 coins make 56.
        Assert.That(places, Is.EqualTo(new[] { "0_0_0 0 0", "0_0_1 3 0", "0_1_0 3 1" }));
        Assert.That((Player.campaignRegion, Player.softCash), Is.EqualTo((1, 56)));
    }

    [Test]
    public void Treasures_on_the_map_are_paid_out()
    {
        LogIn(player => player.campaignData = new());
        // The treasure is collected inside the callback, because the client needs its campaign
        // data first.
        ServerConnection.LoadCampaignData(() =>
            ServerConnection.CollectCampaingRewardPoint("box", "c2", reward => UserProfile.AddReward(reward, false)));
        Settle();
        Assert.That((Player.hardCash, UserProfile.campaignData!.rawardClaimedId.Single(), Player.campaignData!.rewardClaimedId.Single()),
            Is.EqualTo((22, "c2", "c2")));
        // A second claim for the same place, with another reward, is refused, and the comparison
        // below shows that this changed neither copy.
        Assert.That(Rules.ProcessRequest(new CampaignPointCollectRewardRequest("sand", "c2")).Result.status, Is.EqualTo(-1));
        AssertBothAgree();
    }
}
