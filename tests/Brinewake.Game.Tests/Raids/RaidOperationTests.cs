/*
 * Plays raids without windows by making the client's calls in the order the game needs them. Begin
 * logs in a player with some sloops, SetSail starts or continues the raid, Fight reports the
 * result of a battle and Claim takes the reward; the last three end by comparing both sides. Raid
 * is the client's view and Player the record of the rules service. Other tests send requests
 * straight to Rules to see its refusals. Today decides which raid is on, if any.
 */
namespace Brinewake.Game.Tests.Raids;

/// <summary>A raid in the rules service and in the client. Both must have the same data after every operation.</summary>
public class RaidOperationTests : OperationTest
{
    /// <summary>
    /// Bare JSON properties without braces, so that they can follow the id in each row of
    /// EquipmentTemplateList. All enemies and mercenaries thus have the same ship and crew.
    /// </summary>
    const string Crew = "\"ship\": \"sloop\", \"upgrades\": \"\", \"equipment_map\": \"0-0-sailor-0,0-1-gun-1\"";

    /// <summary>
    /// The ids set the course of the raids. Level 1 has two enemies, raid1_bot1 and the boss
    /// raid1_bot2_boss, and level 2 has only raid2_bot1; there is no level 3. Clearing level 1 pays
    /// prize_default_1 and prize_default_2, so 10 + 200 = 210 coins. The four events raid_1 to
    /// raid_4 each run from the first to the eighth of their month, with a gap until the next.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("ShipTemplateList",
            """{"id": "sloop", "name": "sloop", "slot_array": "s3|s3", "upgrade_cost": [10], "max_weight": 100, "health": "500", "repair_cost_hard": 4}"""),
        ("EquipmentTemplateList", string.Join(", ", new[]
        {
            "raid1_bot1",
            "raid1_bot2_boss",
            "raid2_bot1",
            "raid1_anti_bot1",
            "raid1_anti_bot2",
            "raid2_anti_bot1",
        }.Select(id => $$"""{"id": "{{id}}", {{Crew}}}"""))),
        ("RewardTemplateList", """
            {"id": "r1", "tag": "start_equipment", "type": "ship", "value": "sloop"},
            {"id": "r2", "tag": "prize_default_1", "type": "soft", "count": "10"},
            {"id": "r3", "tag": "prize_default_2", "type": "soft", "count": "200"},
            {"id": "r4", "tag": "prize_2_1", "type": "soft", "count": "5000"}
            """),
        ("AmuletsTemplateList", """{"id": "charm", "price": 1}"""),
        ("ShortEvents", """{"id": "raid", "win_reward_tag": "prize"}"""),
        ("ShortEventsSchedule", string.Join(", ",
            Enumerable.Range(1, 4).Select(month =>
                $$"""{"id": "raid_{{month}}", "event": "raid", "begin": "2027-0{{month}}-01T00:00:00", "end": "2027-0{{month}}-08T00:00:00"}"""))),
    ];

    /// <summary>
    /// Read afresh each time, because the tests replace the manager and a kept reference would show
    /// the old one.
    /// </summary>
    static RaidDataManager Raid => UserProfile.RaidManager!;

    /// <summary>
    /// Day 2 lies within the raid of its month, day 9 just after its end and day 20 in the gap
    /// before the next.
    /// </summary>
    static void Today(int month, int day = 2) => Utils.UpdateTimeDiff(Utils.GetTime(new DateTime(2027, month, day)));

    void Begin(int month = 1, int ships = 2)
    {
        // Prices by place among the ships for hire. The third, raid2_anti_bot1, costs 7.
        RaidSettings.Instance.mercenariesPrice = [3, 5, 7];
        LogIn(player =>
        {
            // The ships get the ids "1", "2" and so on, which the shipyard, the equipment map and
            // the amulets refer to.
            player.ships =
                [.. Enumerable.Range(1, ships).Select(id => new ServerShipData { id = $"{id}", templateId = "sloop", captain = "captain_default" })];
            player.shipyard = [.. player.ships.Select(ship => ship.id)];
            foreach (var ship in player.ships) player.equipmentMap[ship.id!] = [Cell(0, 0, "sailor"), Cell(0, 1, "sailor", "gun")];
            player.amuletsStorage.AddAmulet("charm", 2);
        });
        Today(month);
    }

    void SetSail(int month = 1)
    {
        // A new manager is built from the profile on every call, so what a raid has reached so far
        // must come from the stored data.
        UserProfile.RaidManager = new(UserProfile.Instance, $"raid_{month}");
        // Only an empty fleet is filled. When a lost raid goes on, the ships in it keep their
        // damage and repairs.
        if (Raid.PlayerShips.Count == 0)
            Raid.PlayerShips.AddRange(UserProfile.Instance.ships.Select(ship => new RaidShipData(ship, UserProfile.Instance)));
        Raid.UpdateNextPlayerShip();
        // The next battle is prepared while the type is still Fake. It becomes Raid only
        // afterwards, before the request is sent.
        UserProfile.currentBattleType = BattleType.Fake;
        Raid.PrepareForNextBattle();
        UserProfile.currentBattleType = BattleType.Raid;
        UserProfile.battleParameters = Raid.NextBattleParameters;
        ServerConnection.RaidStart(null);
        // Lets the request finish first, or the comparison could look at a record that has not
        // changed yet.
        Settle();
        AssertBothAgree();
    }

    /// <param name="health">The remaining health of the player's ship, as a ratio.</param>
    void Fight(bool isVictory, float health = 0.5f)
    {
        // CurrentBattleEnded takes no health, so the value has to be in the raid data before the
        // call.
        Raid.CurrentPlayerShipData!.healthRatio = health;
        // After a defeat the enemy stays for the next attempt with a quarter of its health. After
        // a victory there is nothing to keep.
        if (!isVictory) Raid.Data.currentEnemyState = new(EquipmentTemplateList.Get(Raid.CurrentEnemyBuildId)) { healthRatio = 0.25f };
        ServerConnection.CurrentBattleEnded(isVictory, new(), _ => { });
        Settle();
        AssertBothAgree();
    }

    void Claim()
    {
        // The client adds the reward to its own profile in the callback, and the comparison below
        // shows whether the service paid the same.
        Raid.Data.TryClaimReward(true, reward => UserProfile.AddReward(reward, false));
        Settle();
        // Takes the amulets that were not used off the ships, as the service does for its record.
        Raid.MoveAllEquippedAmuletsToStorage();
        AssertBothAgree();
    }

    [Test]
    public void A_raid_is_lost_repaired_continued_and_won()
    {
        Begin();
        SetSail();
        Fight(true);
        Assert.That(UserProfile.battleParameters!.showResultScreen);
        // Health 0 sinks the first ship, so the second, at index 1, takes over. The one victory
        // still counts, and the enemy keeps its 0.25.
        Fight(false, 0);
        Assert.That((Raid.GetPlayerActiveShipIndex(), Raid.EnemiesDefeatedCount, Raid.CurrentEnemyShipData!.healthRatio), Is.EqualTo((1, 1, 0.25f)));
        Fight(false, 0);
        Assert.That((Raid.IsEnded, Raid.HasAliveShips), Is.EqualTo((true, false)));

        var (gems, ship) = (Player.hardCash, Raid.PlayerShips[1]);
        // The client does its own share of the repair in the next lines: it restores the ship and
        // pays 4, the repair_cost_hard of the sloop. The request alone changes only the record.
        ServerConnection.RepairRaidShip(1, null);
        ship.Repair();
        UserProfile.ChargeHardCash(4, "");
        // The first ship is still sunk, so the repaired one must be chosen.
        Raid.UpdateNextPlayerShip();
        Settle();
        AssertBothAgree();
        Assert.That((gems - Player.hardCash, Raid.CurrentPlayerShipData), Is.EqualTo((4, ship)));

        // Continues the same raid. One of its two enemies is already beaten, so a single victory
        // clears it.
        SetSail();
        Fight(true);
        Assert.That((Raid.IsCleared, Raid.IsEnded, Player.raidData!.isCleared), Is.EqualTo((true, true, true)));
        var coins = Player.softCash;
        Claim();
        // The second claim must not add to the 210 coins expected below.
        Claim();
        Assert.That(Player.softCash - coins, Is.EqualTo(210));
        Assert.That(((RaidClaimRewardResponse)Rules.ProcessRequest(new RaidClaimRewardRequest()).Result).reward!.IsEmpty(),
            "a second claim brings nothing, and is no refusal");
    }

    /// <summary>
    /// The result is the index of the active ship and the health of the first one. With 0.75 left
    /// the first ship stays in front; with 0 it is sunk and the second follows.
    /// </summary>
    [TestCase(true, ExpectedResult = "0 0.75")]
    [TestCase(false, ExpectedResult = "1 0")]
    public string Who_gives_up_in_time_keeps_his_ship(bool inTime)
    {
        Begin();
        SetSail();
        Fight(false, inTime ? 0.75f : 0);
        return $"{Raid.GetPlayerActiveShipIndex()} {Player.raidData!.playerShips[0].healthRatio}";
    }

    [Test]
    public void Each_raid_that_was_cleared_brings_a_harder_one_up_to_the_last()
    {
        // Month 1 is cleared, so month 2 has level 2. That is cleared too, but no level 3 exists,
        // so month 3 stays at 2. Month 3 is not fought, and month 4 begins at level 2 with no
        // enemy defeated.
        Begin();
        var levels = new List<int>();
        for (var month = 1; month <= 4; month++)
        {
            Today(month);
            // Hiring creates the raid's record before the start, so the higher level must already
            // be settled at that moment.
            if (month == 2) HireFirst();
            SetSail(month);
            levels.Add(Player.raidData!.raidLevel);
            Assert.That(Player.raidData.enemyDefeatedCount, Is.Zero);
            while (month != 3 && !Raid.IsCleared) Fight(true);
        }
        Assert.That(levels, Is.EqualTo(new[] { 1, 2, 2, 2 }), "nor does hiring before the start cost the step");
    }

    /// <summary>Hires a ship in the same way as the dialog does before the raid begins.</summary>
    void HireFirst()
    {
        UserProfile.RaidManager = new(UserProfile.Instance, "raid_2");
        // Raid is the manager for raid_2 here, so the offer comes from the new raid and not from
        // the one just cleared.
        var ship = Raid.GetMercenariesForHire().First();
        UserProfile.ChargeHardCash(RaidSettings.Instance.GetMercenaryPrice(ship.uniqueId)!.Value, "");
        ServerConnection.HireRaidMercenary(ship, null);
        Settle();
        // The client notes the hired ship itself, after the service has answered.
        Raid.MercenariesId.Add(ship.uniqueId);
        Assert.That(Player.raidData!.raidLevel, Is.EqualTo(Raid.Level));
    }

    /// <summary>
    /// Goes past the client and returns the service's error text, or null if the ship was hired. A
    /// refusal must also have status 0.
    /// </summary>
    string? Hire(string id)
    {
        var answer = Rules.ProcessRequest(new RaidHireMercenaryRequest(new() { uniqueId = id, shipTemplateId = "sloop" })).Result;
        Assert.That(answer.status, Is.Zero, "anything else would start the client anew");
        return answer.error;
    }

    [Test]
    public void A_ship_is_hired_once_at_the_price_of_its_place()
    {
        Begin();
        UserProfile.RaidManager = new(UserProfile.Instance, "raid_1");
        var gems = Player.hardCash;
        // The requests are sent in this order. The first succeeds, the second repeats it, and the
        // third names an enemy that is not for hire.
        string?[] answers = [Hire("raid2_anti_bot1"), Hire("raid2_anti_bot1"), Hire("raid1_bot1")];
        Assert.That(answers, Is.EqualTo(new[] { null, "Mercenary already hired", "Bad price of mercenary raid1_bot1" }));
        // Only the first request was charged, at the third price, 7. The hired ship is noted under
        // mercenaries, while playerShips is still empty.
        Assert.That((gems - Player.hardCash, Player.raidData!.playerShips.Count, Player.raidData.mercenaries),
            Is.EqualTo((7, 0, new[] { "raid2_anti_bot1" })));
    }

    [Test]
    public void Without_a_ship_nobody_sets_sail()
    {
        Begin();
        // The list holds one entry, but it is null. The request must fail without leaving any raid
        // data behind.
        Assert.That(Rules.ProcessRequest(new RaidStartRequest([null!])).Result.status, Is.Not.Zero);
        Assert.That(Player.raidData, Is.Null, "the next login could not read her");
    }

    [Test]
    public void Between_two_raids_nothing_begins()
    {
        Begin();
        // The first raid ended on the eighth and the second has not begun, so starting and hiring
        // are both refused.
        Today(1, 20);
        Assert.That(Rules.ProcessRequest(new RaidStartRequest([])).Result.error, Is.EqualTo("Raid is not started."));
        Assert.That(Hire("raid1_anti_bot1"), Is.EqualTo("Raid is not started."));
        Assert.That(Player.raidData, Is.Null);
    }

    [Test]
    public void What_was_won_until_the_end_of_the_event_is_paid()
    {
        Begin();
        UserProfile.RaidManager = new(UserProfile.Instance, "raid_1");
        // The callback puts the amulet on the ship in the client's data. Both charms of the player
        // are now in use.
        ServerConnection.ApplyAmulet("1", "charm", AmuletStorageType.Raid, () => Raid.ApplyAmuletOnShip("1", "charm"));
        ServerConnection.ApplyAmulet("2", "charm", AmuletStorageType.Raid, () => Raid.ApplyAmuletOnShip("2", "charm"));
        Settle();
        SetSail();
        Assert.That(Raid.GetShipAmulets("1"), Is.EqualTo(new[] { "charm" }));
        // The event ends during the battle. The victory still counts, but no further battle
        // follows.
        Today(1, 9);
        Fight(true);
        Assert.That((Raid.IsEnded, Raid.GetShipAmulets("1").Count), Is.EqualTo((true, 0)), "no further battle, and the charm is used up");
        var coins = Player.softCash;
        Claim();
        // One victory pays only prize_default_1, 10 coins. Ship 1 used up its charm in battle and
        // ship 2 gets its own back, which leaves one of two.
        Assert.That((Player.softCash - coins, Player.amuletsStorage.GetAmuletData("charm")!.count), Is.EqualTo((10, 1)));
    }

    /// <summary>Repairs and battles refer to ships by their position, so both sides need the same order.</summary>
    [TestCase(0, 2, ExpectedResult = "2 3 1"), TestCase(2, 0, ExpectedResult = "3 1 2"), TestCase(0, 9, ExpectedResult = "2 3 1"), TestCase(1, 1, ExpectedResult = "1 2 3")]
    public string The_order_can_be_changed_on_the_way(int ship, int place)
    {
        Begin(ships: 3);
        SetSail();
        // The ship is taken out and put in at the given place while the others close up: moving
        // the first of 1 2 3 to place 2 gives 2 3 1. A place beyond the end, such as 9, means the
        // last.
        Raid.MoveShip(Raid.PlayerShips[ship], place);
        Settle();
        AssertBothAgree();
        return string.Join(' ', Player.raidData!.playerShips.Select(moved => moved.uniqueId));
    }
}
