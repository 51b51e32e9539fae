/*
 * Runs armada requests from the client's ServerConnection against the rules service and compares
 * both profiles afterwards. Begin fixes the settings and logs a player in, Meet finds an opponent,
 * SetSail starts an armada against a new one and Fight reports the result of one battle. No battle
 * is played here; the test decides who wins. Restart passes the stored document through JSON and a
 * new login, which is how cut-off armadas are tried. Calls to ServerConnection need Settle before
 * their results can be read.
 */
using Newtonsoft.Json.Linq;

namespace Brinewake.Game.Tests.Armada;

/// <summary>Armadas in the rules service and in the client. Both must have the same data after every operation.</summary>
public class ArmadaOperationTests : OperationTest
{
    const string Hour = "1:00:00";

    /// <summary>
    /// The small rewards have different counts, so that a sum shows where it came from: 5 for a
    /// win, 10 or 3 for each sunk ship. The road pays 1000 at a rating of 100 and 20000 at 200.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("ShipTemplateList",
            """{"id": "sloop", "name": "sloop", "slot_array": "s3|s3", "upgrade_cost": [10], "max_weight": 100, "health": "500", "mm_min_power": 1000000}"""),
        ("EquipmentTemplateList", string.Join(", ",
            "abc".Select(ship => $$"""{"id": "fleet_bot1_{{ship}}", "ship": "sloop", "upgrades": "", "equipment_map": "0-0-sailor-0,0-1-gun-1"}"""))),
        ("MMGameModeSettings", """{"id": "client", "power_mult": 1}, {"id": "armada", "power_mult": 1}"""),
        ("ArmadaRewards", """{"id": "a", "rating_to_reach": 100, "reward": "first"}, {"id": "b", "rating_to_reach": 200, "reward": "second"}"""),
        ("RewardTemplateList", """
            {"id": "r1", "tag": "start_equipment", "type": "ship", "value": "sloop"},
            {"id": "r2", "tag": "first", "type": "soft", "count": "1000"},
            {"id": "r3", "tag": "second", "type": "soft", "count": "20000"},
            {"id": "r4", "tag": "win", "type": "soft", "count": "5"},
            {"id": "r5", "tag": "win_each", "type": "soft", "count": "10"},
            {"id": "r6", "tag": "lose_each", "type": "soft", "count": "3"}
            """),
    ];

    static ProfileData Client => UserProfile.Instance;
    static ArmadaDataManager Armada => UserProfile.ArmadaManager!;

    /// <summary>
    /// Gives the player three equal sloops, "1" to "3", and three fights. The change runs last, so
    /// a test can override whatever is set here.
    /// </summary>
    void Begin(Action<ServerProfileData>? change = null)
    {
        Set(("armada_slots", "1,1,1"), ("armada_total_fights", "3"), ("armada_fight_cooldown_time", Hour), ("armada_additional_fight_price", "10"),
            ("armada_win_reward_tag_fixed", "win"), ("armada_win_reward_tag_per_won_fight", "win_each"),
            ("armada_lose_reward_tag_per_won_fight", "lose_each"), ("skirmish_rating_increase", "100"),
            ("skirmish_rating_reward_win_counter_increase", "20"), ("skirmish_rating_lose_penalty", "-20"));
        LogIn(player =>
        {
            player.ships =
                [.. Enumerable.Range(1, 3).Select(id => new ServerShipData { id = $"{id}", templateId = "sloop", captain = "captain_default" })];
            player.shipyard = [.. player.ships.Select(ship => ship.id)];
            foreach (var ship in player.ships) player.equipmentMap[ship.id!] = [Cell(0, 0, "sailor"), Cell(0, 1, "sailor", "gun")];
            // Not the first ship, so that a test can tell whether she is chosen again after the
            // armada.
            player.activeShip = "2";
            player.armadaAvailableFights = 3;
            change?.Invoke(player);
        });
    }

    /// <returns>The opponent's id.</returns>
    string Meet(int price = 0)
    {
        ArmadaClientEnemyBuild? met = null;
        // The callback just hands over the opponent, so the test puts it on the client's map
        // itself. If the service refuses, met stays null and the next lines throw.
        ServerConnection.GenerateArmadaEnemy(price, true, long.MaxValue, true, enemy => met = enemy, 1);
        Settle();
        Client.armada.AddEnemy(met!);
        return met!.profile!.internalSkirmishId;
    }

    /// <summary>
    /// Follows the client's steps: find an opponent, prepare the manager, take the opponent off the
    /// map, send the start. The manager must exist before the request, which takes the ships and
    /// the callback from it.
    /// </summary>
    void SetSail(Action? meanwhile = null)
    {
        var enemy = Meet();
        UserProfile.ArmadaManager = new([.. Client.shipyard.OfType<string>()]);
        Armada.SetMMEnemy(Client.armada.GetEnemy(enemy));
        // The client's map has to lose the opponent as the service's does, or the counts compared
        // at the end would differ.
        Client.armada.RemoveEnemy(enemy);
        UserProfile.currentBattleType = BattleType.Armada;
        ServerConnection.ArmadaStart(Armada.ShipsId, Armada.EnemyShipsCount, enemy, Armada.InitForBattle);
        // Runs after the request has been sent but before Settle, as if the player acted while
        // waiting for the answer.
        meanwhile?.Invoke();
        Settle();
        UserProfile.battleParameters = Armada.NextBattleParameters;
        AssertStocksAgree();
    }

    static void AssertStocksAgree() =>
        Assert.That((Client.armadaAvailableFights, Client.armadaAvailableFightsAddedLastTime, Client.armada.findEnemyStartTime,
            Client.armada.armadaClientEnemyBuilds.Count),
            Is.EqualTo((Player.armadaAvailableFights, Player.armadaAvailableFightsAddedLastTime, Player.armada.findEnemyStartTime,
                Player.armada.enemies.Count)));

    /// <summary>
    /// Reports one battle with the active ship in its log. The result is null unless the callback
    /// has brought a reward by the end of Settle.
    /// </summary>
    Reward? Fight(bool isVictory)
    {
        Reward? reward = null;
        ServerConnection.CurrentBattleEnded(isVictory, new() { shipLogs = [new() { id = Client.activeShip }] }, given => reward = given);
        Settle();
        return reward;
    }

    [Test]
    public void The_winner_fights_on_until_one_side_has_no_ship()
    {
        Begin(player => player.armada.rating = 90);
        SetSail();
        var fights = new List<string>();
        foreach (var isVictory in new[] { true, false, true })
        {
            Fight(isVictory);
            // Notes the state after each battle: the player's ship, the next enemy and whether the
            // armada is over.
            fights.Add($"{Client.activeShip} {Armada.NextBattleParameters.enemyProfile.activeShip} {Armada.IsEnded}");
        }
        // A victory brings the next enemy and a defeat the player's next ship, while the winner
        // stays: mm_0 sinks, then ship "1", then mm_1.
        Assert.That(fights, Is.EqualTo(new[] { "1 mm_1 False", "2 mm_1 False", "2 mm_2 False" }));

        var reward = Fight(true)!;
        // 5 for the victory and 3 times 10 for the sunk ships make 35. The rating grows by 100 and
        // by 20 for the first win in a row, from 90 to 210, and so passes 100 and 200.
        Assert.That((reward.softCash, reward.armadaRating, Armada.TrophyRoadReward!.softCash), Is.EqualTo((35, 120, 21000)),
            "both steps of the road that lie between 90 and 210");
        Assert.That((Armada.IsEnded, UserProfile.battleParameters!.showResultScreen, Client.activeShip), Is.EqualTo((true, true, "2")));
        // The service has already booked 35 + 21000, while the client's soft cash has not received
        // them yet, hence the difference of 21035.
        Assert.That((Player.armada.rating, Player.softCash - Client.softCash, Player.armadaNextPredefinedEnemyIndex,
            Client.armadaNextPredefinedEnemyIndex), Is.EqualTo((210, 21035, 2, 2)));
    }

    [Test]
    public void A_lost_armada_pays_for_what_it_has_sunk()
    {
        // A penalty of 20 on a rating of 5 has to stop at zero, so the expected change is -5.
        Begin(player => (player.armada.rating, player.armada.winCounter) = (5, 2));
        var wins = 0;
        ServerEventsManager.onEvent += happened => wins += happened is BattleEvent { armadaSequenceResult: true } ? 1 : 0;
        SetSail();
        foreach (var isVictory in new[] { true, true, false, false }) Fight(isVictory);
        var reward = Fight(false)!;
        // Two sunk ships at 3 each make 6, without the fixed part that a victory pays. The counter
        // of wins falls back to 0 and no event may report a won armada.
        Assert.That((reward.softCash, reward.armadaRating, Player.armada.rating, Player.armada.winCounter, Player.armadaNextPredefinedEnemyIndex,
            wins), Is.EqualTo((6, -5, 0, 0, 1, 0)));
    }

    /// <summary>Simulates closing and restarting the game at any moment.</summary>
    void Restart(Action<JObject>? change = null, bool crashes = false)
    {
        // An orderly exit tells the service that the armada is given up. A crash sends nothing,
        // and the service has to work it out from the document.
        if (!crashes) ServerConnection.LeaveArmada();
        Settle();
        // Goes through text, so a value that is not written to the document is lost as in a real
        // restart. The change can make the document look older.
        var document = JObject.Parse(ServerDataConverter.Serialize(Document));
        change?.Invoke(document);
        UserProfile.SetProfile(ServerDataConverter.ConvertUserProfile(Rules.InitProfile(document.ToString())));
        Settle();
        AssertBothAgree();
    }

    /// <summary>
    /// Adds the reward to the client by hand, as the service books its own copy, and then checks
    /// that they agree. Returns what the client has gained, 0 if nothing was left.
    /// </summary>
    int CollectWhatWasLeft()
    {
        var before = Client.softCash;
        ServerConnection.GetLeftArmadaReward(reward => UserProfile.AddReward(reward, false));
        Settle();
        AssertBothAgree();
        return Client.softCash - before;
    }

    [Test]
    public void An_armada_that_a_closed_game_cuts_off_is_lost_once_and_pays_once()
    {
        Begin(player => (player.armada.rating, player.armada.winCounter) = (50, 2));
        SetSail();
        Fight(true);
        // The first restart takes the penalty, 50 - 20 = 30, and one of the three fights. The
        // second must take nothing more.
        for (var i = 0; i < 2; i++)
        {
            Restart();
            Assert.That((Client.armada.rating, Player.armada.winCounter, Client.armadaAvailableFights, Client.activeShip,
                Client.armada.hasLeftReward), Is.EqualTo((30, 0, 2, "2", true)));
        }
        SetSail();
        foreach (var isVictory in new[] { false, true, true }) Fight(isVictory);
        Restart();
        // The second defeat lowers 30 to 10. The first armada sank one ship and this one two,
        // which at 3 each makes 9.
        Assert.That((Client.armada.rating, CollectWhatWasLeft()), Is.EqualTo((10, 9)), "one ship and two more, before he has come home");
        Restart();
        // The flag is read before the call that collects, because tuple values are evaluated from
        // left to right.
        Assert.That((Client.armada.rating, Client.armada.hasLeftReward, CollectWhatWasLeft()), Is.EqualTo((10, false, 0)));
    }

    /// <summary>Older documents do not know what the armada has cost, and count every broken one as lost.</summary>
    [TestCase(false), TestCase(true)]
    public void An_armada_cut_off_by_a_crash_has_never_begun(bool isOld)
    {
        Begin(player => (player.armada.rating, player.armada.winCounter, player.amuletsStorage.equippedAmuletsDefault["1"]) = (50, 2, ["shell"]));
        // Two opponents here and the one that SetSail finds fill the three slots.
        for (var i = 0; i < 2; i++) Meet();
        SetSail();
        Fight(false);
        Restart(document => { if (isOld) document.Remove("battleStake"); }, crashes: true);
        // With the stake the fight, the opponent, the rating and the amulet all come back. Without
        // it the armada counts as lost: 50 - 20 = 30, two fights, two opponents and no amulet.
        Assert.That((Client.armada.rating, Client.armadaAvailableFights, Client.armada.armadaClientEnemyBuilds.Count,
            Client.amuletsStorage.GetShipAmulets("1", AmuletStorageType.Default).Count), Is.EqualTo(isOld ? (30, 2, 2, 0) : (50, 3, 3, 1)));
        Assert.That(Client.armada.findEnemyStartTime > 0, Is.EqualTo(isOld), "nobody else comes while the map is full");
    }

    /// <summary>
    /// From a rating of 50, a defeat gives 50 - 20 = 30, an armada that is not stored changes
    /// nothing, and a victory gives 50 + 100 + 20 = 170.
    /// </summary>
    [TestCase(0, true, ExpectedResult = 30, Description = "nothing sunk")]
    [TestCase(1, false, ExpectedResult = 50, Description = "a document from before armadas were stored")]
    [TestCase(3, true, ExpectedResult = 170, Description = "it was over")]
    public int Nothing_is_left_of_other_armadas(int sunk, bool isStored)
    {
        Begin(player => player.armada.rating = 50);
        SetSail();
        for (var i = 0; i < sunk; i++) Fight(true);
        Restart(document =>
        {
            if (isStored) return;
            document.Remove("armada");
            document.Remove("battleStake");
        }, crashes: !isStored);
        // The flag is set just for the defeat with nothing sunk, and even there the payment is 0.
        Assert.That((Client.armada.hasLeftReward, CollectWhatWasLeft()), Is.EqualTo((sunk == 0, 0)), "he is only told of the defeat");
        return Client.armada.rating;
    }

    /// <summary>The ship on trial has no battles left after the start of the armada, but fights until its end.</summary>
    [Test]
    public void A_ship_on_trial_stays_with_its_armada()
    {
        Begin(player => player.limitedShipyard.slots = [new() { shipId = "1", battlesLeft = 1 }]);
        SetSail();
        Fight(true);
        Assert.That(Client.activeShip, Is.EqualTo("1"));
    }

    [Test]
    public void Who_chooses_another_ship_while_the_armada_sets_off_keeps_her()
    {
        Begin();
        SetSail(meanwhile: () =>
        {
            // The choice is made on both sides. Without it the end of the armada would bring back
            // ship "2".
            Client.SetActiveShip("3");
            ServerConnection.SetCurrentShip("3");
        });
        while (!Armada.IsEnded) Fight(true);
        Assert.That((Client.activeShip, Player.activeShip), Is.EqualTo(("3", "3")));
    }

    [Test]
    public void Three_armadas_a_day_then_one_an_hour_or_for_gems()
    {
        Begin();
        // A new armada may start although the last one was not fought out, so three starts use up
        // the three fights.
        for (var i = 0; i < 3; i++) SetSail();
        var enemy = Meet();
        // Asks the service directly, because the test needs the error text of the answer.
        Assert.That(Rules.ProcessRequest(new ArmadaStartRequest(["1"], 3, enemy)).Result.error, Does.EndWith("no fights left"));
        Assert.That(Player.armada.GetEnemy(enemy), Is.Not.Null, "a refusal changes nothing");

        var gems = Player.hardCash;
        ServerConnection.BuyArmadaFights(false, null);
        Settle();
        AssertStocksAgree();
        Assert.That((gems - Player.hardCash, Player.armadaAvailableFights), Is.EqualTo((10, 1)));
        // One gem short of the price, so neither the gems nor the fights may change.
        Player.hardCash = 9;
        ServerConnection.BuyArmadaFights(false, null);
        Settle();
        Assert.That((Player.hardCash, Player.armadaAvailableFights), Is.EqualTo((9, 1)));
    }

    /// <summary>
    /// A fight comes back each hour, up to three. After 1.5 hours the third has come and the clock
    /// has run on for 0.5. After 2.5 hours another full hour has found the stock full, and the
    /// clock stops.
    /// </summary>
    [TestCase(2, 2.5, ExpectedResult = "3 stopped")]
    [TestCase(2, 1.5, ExpectedResult = "3 0.5")]
    [TestCase(0, 0.5, ExpectedResult = "0 0.5")]
    [TestCase(0, 9, ExpectedResult = "3 stopped")]
    public string Fights_come_back_with_time(int fights, double hours)
    {
        Begin(player => (player.armadaAvailableFights, player.armadaAvailableFightsAddedLastTime) =
            (fights, Utils.GetCurrentTime() - (long)(hours * 3600)));
        ServerConnection.GetArmadaInfo(null);
        Settle();
        AssertStocksAgree();
        var running = Player.armadaAvailableFightsAddedLastTime;
        // A start time of 0 means that the clock stands still. Rounding to tenths of an hour hides
        // the seconds that the test itself takes.
        return $"{Player.armadaAvailableFights} {(running == 0 ? "stopped" : FormattableString.Invariant($"{(Utils.GetCurrentTime() - running) / 3600d:0.#}"))}";
    }

    [Test]
    public void Rivals_fill_the_map_and_leave_it()
    {
        // Three hours of searching have been saved up, and each free opponent uses up one of them
        // by moving the start forward by 3600 seconds.
        Begin(player => player.armada.findEnemyStartTime = Utils.GetCurrentTime() - 3 * 3600);
        var started = Player.armada.findEnemyStartTime;
        var first = Meet();
        Assert.That(Player.armada.findEnemyStartTime - started, Is.EqualTo(3600));
        var gems = Player.hardCash;
        Meet(price: 10);
        Assert.That((Player.armada.findEnemyStartTime - started, gems - Player.hardCash), Is.EqualTo((3600, 10)),
            "a bought one does not use up the time");
        // The third opponent takes the last slot, so the search stops with a start time of 0
        // although saved time was left.
        Meet();
        Assert.That((Player.armada.findEnemyStartTime, Player.armada.enemies.Select(enemy => enemy.slotIndex).Distinct().Count()),
            Is.EqualTo((0L, 3)));
        // Puts a running search back beside a full map, a state that the login has to clear.
        Player.armada.findEnemyStartTime = started;
        Restart();
        Assert.That(Player.armada.findEnemyStartTime, Is.Zero, "a crash of an earlier version had left it");
        Player.hardCash = 9;
        Assert.That(Rules.ProcessRequest(new ArmadaGenerateEnemyRequest(10, true, 1, 0, false)).Result.status, Is.EqualTo(-1));
        ServerConnection.RemoveArmadaEnemies([first]);
        Settle();
        Assert.That((Player.armada.enemies.Count, Player.armada.GetEnemy(first)), Is.EqualTo((2, (ServerArmadaEnemyBuild?)null)));
    }
}
