/*
 * Runs fleet operations through the client and the rules service and compares what each side has
 * stored. An entry in changes alters the client as a screen would and calls ServerConnection;
 * ChangesOf reports the fields that changed, and AssertBothAgree compares the sides. An entry in
 * refusals sends a request straight to Rules and expects its error and no change. Both lists rest
 * on the small tables declared here and on MakeRich, so a price or amount altered there shifts the
 * expected numbers. Later tests take several steps and call Settle so that answers have arrived
 * before they look.
 */
namespace Brinewake.Game.Tests.Ships;

/// <summary>Each operation changes exactly its own fields on both sides, or it is refused and changes nothing.</summary>
public class FleetOperationTests : OperationTest
{
    /// <summary>
    /// Some rows exist to be out of reach: level 3 of the gun costs 500, and Bob costs 500 of both
    /// currencies. The brig has no rows in ShipUpgrades, so she is at her highest level from the
    /// start.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("ShipTemplateList", """
            {"id": "sloop", "name": "sloop", "slot_array": "s3|s3|u1,3", "equipment_template": "sloop_build", "upgrade_cost": [10, 20], "max_weight": 100, "health": "500", "cost_purchase_soft": 30, "repair_time": "00:01:40", "repair_cost_hard": 5},
            {"id": "brig", "name": "brig", "slot_array": "s4|s4", "cost_unlock_hard": 15, "cost_purchase_soft": 40, "upgrade_cost": [30], "max_weight": 50, "health": "900"}
            """),
        ("ShipUpgrades", """
            {"id": "s1", "template_id": "sloop", "level": 1, "gear_points": 1},
            {"id": "s2", "template_id": "sloop", "level": 2, "soft_price": 12, "fragment_price": 3, "gear_points": 1}
            """),
        ("CaptainUpgradeTemplateList", """
            {"id": "ann1", "template_id": "captain_ann", "level": 1, "soft_price": 20, "medal_price": 5},
            {"id": "ann2", "template_id": "captain_ann", "level": 2, "soft_price": 10, "medal_price": 2, "fragment_price": 4},
            {"id": "bob1", "template_id": "captain_bob", "level": 1, "soft_price": 500, "medal_price": 500}
            """),
        ("ItemUpgradeTemplateList", """
            {"id": "gun2", "item_id": "gun", "level": "2", "cost_soft": "5", "cost_fragment": "10", "ability_1": "a", "ability_2": "b", "reset_cost_hard": "3"},
            {"id": "gun3", "item_id": "gun", "level": "3", "cost_soft": "500"},
            {"id": "long2", "item_id": "long_gun", "level": "2", "ability_1": "a", "ability_2": "b", "reset_cost_hard": "3"}
            """),
        ("EquipmentUpdateTemplateList",
            """{"id": "p", "equipment": "gun", "parameter": "health", "type": "attack", "max_level": "2", "upgrade_step": "1", "base_soft": "5", "soft_cost_step": "1", "base_fragment_cost": "2", "fragment_cost_step": "1", "base_chance": "50", "chance_step": "10"}"""),
        ("ShipGearCommonSettings", """{"id": "keel", "type": "health", "icon": "k", "name": "k"}"""),
        ("ShipGear", """
            {"id": "keel1", "rarity": "common", "common_settings": "keel"},
            {"id": "keel2", "rarity": "uncommon", "common_settings": "keel"}
            """),
        ("AmuletsTemplateList", """{"id": "tooth", "price": 8}"""),
        ("BoosterTemplateList",
            """{"id": "fog", "name": "fog", "icon": "fog", "type": "battle_fog", "sorting_order": "1", "parameters": "ability:fog"}"""),
    ];

    /// <summary>Adds a second ship, gear, fragments and everything else that can be spent.</summary>
    static void MakeRich(ServerProfileData player)
    {
        player.ships = [.. player.ships, new() { id = "2", templateId = "brig", captain = "captain_ann" }];
        // Half of the sloop's 100 seconds are left, so half of the price 5 is due: 2.5, charged as
        // 3.
        player.ships[0].repairTime = Utils.GetCurrentTime() + 50;
        player.equipmentMap["2"] = [];
        player.shipyard = ["1", "2"];
        // Two ships and one empty place make three places, so the next one has the price at index
        // 3 of the list "0,1,2,9", which is 9.
        player.emptyShipSlots = 1;
        player.captainMedals = 7;
        player.captains = [ServerSimulator.CreateCaptain("captain_default", 1), ServerSimulator.CreateCaptain("captain_ann", 1)];
        // Fifteen parts cover the gun's level 2, which takes 10; the sloop's 3 and Ann's 4 are
        // just enough for one level each.
        player.itemFragmentsData.fragments = new() { ["gun"] = 15, ["sloop"] = 3, ["captain_ann"] = 4 };
        // The value 1 leaves slot 0 open and slots such as 1 and 4 locked, and it uses up the one
        // point that level 1 gives.
        player.shipUpgradeData = [new ServerShipUpgradeData("sloop") { gearSlots = 1 }, new ServerShipUpgradeData("brig") { gearSlots = 1 }];
        // Three common pieces can be fused; the fourth has the next rarity and serves to test a
        // mixed set.
        player.shipGear = [new("a", "keel1"), new("b", "keel1"), new("c", "keel1"), new("d", "keel2")];
        // Piece b is worn, so that moving it and fusing it both concern the second ship.
        player.ships[1].gear["health"] = "b";
        player.amuletsStorage.amulets = [new("tooth", 1)];
        player.boosters = [new("fog", 1)];
    }

    static ProfileData Client => UserProfile.Instance;

    /// <summary>Operations as screens perform them: they charge the price or change the fleet, then inform the service.</summary>
    static readonly (string Name, Action Do, string Changes)[] changes =
    [
        ("a place", () => { UserProfile.ChargeHardCash(9, ""); ServerConnection.BuyShipyardSlot(null); }, "hard_cash 11, empty_ship_slots 2"),
        ("a ship into an empty place", () => { UserProfile.ChargeSoftCash(30, ""); ServerConnection.BuyShip("sloop", -1, null); },
            "soft_cash 20, ships, ship_equipment_map, receipts, active_ship ?, shipyard, empty_ship_slots 0, shop"),
        ("a ship in place of another, unlocked with gems", () => { UserProfile.ChargeHardCash(15, ""); ServerConnection.BuyShip("brig", 0, null); },
            "hard_cash 5, ships, ship_equipment_map, unlocked_ships, receipts, active_ship ?, shipyard, shop"),
        ("another order", () => ServerConnection.SwapSlotsRequest(["2", "1"], null), "shipyard"),
        ("another ship", () => { Client.SetActiveShip("2"); ServerConnection.SetCurrentShip("2"); }, "active_ship 2"),
        ("more deck", () =>
        {
            // The first deck upgrade costs the first entry of upgrade_cost, 10 of the 20 gems.
            UserProfile.ChargeHardCash(10, "");
            Client.AddShipUpgrade("sloop", 1);
            ServerConnection.UpgradeShip("sloop", 1, null);
        }, "hard_cash 10, ship_upgrades"),
        ("a ship's level", () =>
        {
            // From level 1 to 2: 50 - 12 leaves 38 soft cash, and the 3 parts are used up.
            UserProfile.ChargeSoftCash(12, "");
            UserProfile.ChargeFragments(3, "sloop", "");
            ServerConnection.UpgradeShipParameters("sloop", null);
        },
            "soft_cash 38, ship_level_upgrades, item_fragments"),
        ("half a repair", () => { UserProfile.ChargeHardCash(3, ""); ServerConnection.InstantRepairShip("1", false, null); }, "hard_cash 17, ships"),
        ("a repair that has just become cheaper", () => { UserProfile.ChargeHardCash(4, ""); ServerConnection.InstantRepairShip("1", false, null, 4); },
            "hard_cash 16, ships"),
        ("a repair for an advert", () => ServerConnection.InstantRepairShip("1", true, null), "ships, ads_data"),
        ("a deck", () =>
        {
            // The client's deck is changed first, because the request carries the whole deck
            // converted from it, not just the cleared cell.
            Client.GetShip("1")!.ClearSlot(0, 1);
            ServerConnection.EquipNewItems("1", Utils.ClientEquipmentMapToServer(Client.GetShip("1")!));
        }, "ship_equipment_map"),
        ("an item's level", () =>
        {
            UserProfile.ChargeSoftCash(5, "");
            UserProfile.ChargeFragments(10, "gun", "");
            ServerConnection.UpgradeItem("gun", 2, false, null);
        }, "soft_cash 45, item_fragments, item_upgrades"),
        ("a recipe", () => { ServerConnection.UnlockEquipment("gun", null); }, "receipts"),
        ("a captain", () =>
        {
            // Ann's level 2 takes three currencies at once: 50 - 10, 7 - 2 and 4 - 4.
            UserProfile.ChargeSoftCash(10, "");
            UserProfile.ChargeCaptainMedals(2, "", "");
            UserProfile.ChargeFragments(4, "captain_ann", "");
            ServerConnection.UpgradeCaptain("captain_ann", null);
        },
            "soft_cash 40, captains_medals 5, captains, item_fragments"),
        ("gear from another ship", () =>
        {
            // Piece b is worn by ship 2 at this point. Both ships are stored in one field, hence
            // the single name in the expected changes.
            UserProfile.SetGearOnShip("1", new Dictionary<GearType, string> { [GearType.Health] = "b" });
            ServerConnection.SetShipGearInSlot("1", new Dictionary<string, string> { ["health"] = "b" });
        }, "ships"),
        ("a gear slot", () =>
        {
            Client.shipParameterUpgrades[0].SetGearSlotValue(4, true);
            // The level is raised on both sides beforehand: level 1 gives one point, already spent
            // on slot 0, and level 2 adds the one that slot 4 needs.
            Client.shipParameterUpgrades[0].level = 2;
            Player.shipUpgradeData[0].level = 2;
            ServerConnection.UnlockShipGearSlot("sloop", 4);
        }, "ship_level_upgrades"),
        ("an amulet", () =>
        {
            UserProfile.ChargeHardCash(8, "");
            Client.amuletsStorage.AddAmulet("tooth", 1);
            ServerConnection.BuyAmulet("tooth", null);
        }, "hard_cash 12, amulets_storage"),
        ("an amulet on a ship", () =>
        {
            Client.amuletsStorage.ApplyAmuletOnShip("2", "tooth", AmuletStorageType.Default);
            ServerConnection.ApplyAmulet("2", "tooth", AmuletStorageType.Default, null);
        }, "amulets_storage"),
    ];

    [TestCaseSource(nameof(Names))]
    public void Both_sides_change_alike(string name)
    {
        Set(("shipyard_slot_prices", "0,1,2,9"));
        LogIn(MakeRich);
        // Single also fails if two entries share a name, since the name is all that the test case
        // carries.
        var (_, change, expected) = changes.Single(entry => entry.Name == name);
        var found = ChangesOf(change);
        // A new ship gets her id only during the change, so the question mark can be filled in
        // only afterwards.
        if (expected.Contains('?')) expected = expected.Replace("?", Client.activeShip);
        Assert.That(found.Split(", ").Order(), Is.EqualTo(expected.Split(", ").Order()));
        AssertBothAgree();
    }

    static IEnumerable<string> Names => changes.Select(change => change.Name);

    static Dictionary<string, string> Health(string id) => new() { ["health"] = id };
    static Dictionary<string, string> Crits(string id) => new() { ["health"] = "", ["crits"] = id };

    /// <summary>
    /// The amounts in these texts follow from the lowered funds of the test: 4 soft cash and 2
    /// gems. Requests are built inside a Func, so each is made only when its case runs. Fusing a, b
    /// and a reports 2 because the same piece counts once.
    /// </summary>
    static readonly (Func<AbstractRequest> Request, string Error)[] refusals =
    [
        (() => new BuyShipyardSlotRequest(), "-1 Not enoung HARD to buy shipyard slot"),
        (() => new SetShipInSlotRequest("sloop", 2), "-1 Ship slot not found"),
        (() => new SetShipInSlotRequest("brig", -1), "-1 Not enoung hard"),
        (() => new SetShipInSlotRequest("sloop", -1), "-1 Not enoung soft"),
        (() => new SwapSlotsRequest(["1", "1"]), "-1 Shipyard ids is not equals"),
        (() => new ChangeCurrentShipsRequest("3"), "-1 Ship with id - 3 not found"),
        (() => new UpgradeShipParametersRequest("brig"), "-1 Maximum ship upgrade level reached with id brig"),
        (() => new UpgradeShipParametersRequest("sloop"), "-1 Not enough soft to upgrade ship with id sloop"),
        (() => new InstantShipRepairRequest("3", true), "-1 Ship not found in profile. Id: 3"),
        (() => new InstantShipRepairRequest("1", false), "-1 Not enough hard cash for repair. Current: 2, Needed: 3"),
        (() => new ShipGearUnlockSlotRequest("sloop", 5), "-1 Attempting to unlock slot: 5. Slot index exceeds maximum"),
        (() => new ShipGearUnlockSlotRequest("sloop", -1), "-1 Attempting to unlock slot: -1. Slot index exceeds maximum"),
        (() => new ShipGearUnlockSlotRequest("sloop", 0), "-1 Attempting to unlock slot: 0. Slot is already unlocked"),
        (() => new ShipGearUnlockSlotRequest("sloop", 4), "-1 No unlock points left. Remaining points: 0"),
        (() => new ShipGearSetRequest("3", Health("a")), "-1 User don't has ship with id: 3"),
        (() => new ShipGearSetRequest("2", Crits("a")), "-1 Attempting to set gear in locked slot: 1"),
        (() => new ShipGearFuseRequest(["a", "b", "a"]), "-1 Wrong fuse items count 2"),
        (() => new ShipGearFuseRequest(["a", "b", "x"]), "-1 Gear with id x not found in profile"),
        (() => new ShipGearFuseRequest(["a", "b", "d"]), "-1 Fuse array has different template id"),
        (() => new ShipGearFuseRequest(["d", "e", "f"]), "-1 There is no better rarity for keel2"),
        (() => new ItemUpgradeRequest("gun", 4, true), "1 Попытка улучшить предмет после полного улучшения."),
        (() => new ItemUpgradeRequest("gun", 3, true), "1 Item gun cannot go from level 1 to 3"),
        (() => new ItemUpgradeRequest("gun", 2, true), "1 Недостаточно ресурсов для улучшения."),
        (() => new ItemAbilityRerollRequest("gun", 2, true), "-1 Попытка сбросить не выбранное улучшение"),
        (() => new ItemAbilityRerollRequest("long_gun", 2, true), "-1 Попытка выбрать уже выбранное улучшение"),
        (() => new ItemAbilityRerollRequest("long_gun", 2, false), "-1 Недостаточно ресурсов для смены абилки."),
        (() => new UpgradeItemParameterRequest("gun", "weight"), "-1 Шаблон с equipmentId = gun и параметром weight не найден"),
        (() => new UpgradeItemParameterRequest("gun", "health"), "-1 Not enough soft for upgrade: userSoft=4, price=5"),
        (() => new UnlockCaptainRequest("captain_ann"), "-1 Captain with id - captain_ann already unlocked"),
        (() => new UnlockCaptainRequest("captain_bob"), "-1 Not enough medals and soft to unlock captain with id captain_bob"),
        (() => new SetCaptainRequest("1", "captain_x"), "-1 No captain captain_x"),
        (() => new UpgradeCaptainRequest("captain_ann"), "-1 Not enough soft to upgrade captain with id captain_ann"),
        (() => new BuyAmuletRequest("x"), "1 Amulet x doesn't exists."),
        (() => new ApplyAmuletRequest("tooth", "1", "x"), "3 Unsupported storage type x."),
        (() => new BoosterSetRequest("x"), "-1 Booster with id x not found in BoosterTemplateList"),
    ];

    [TestCaseSource(nameof(Refused))]
    public void A_refusal_changes_nothing(string error)
    {
        Set(("shipyard_slot_prices", "0,1,2,9"));
        LogIn(player =>
        {
            // Must come before the lines below, which take money away again and add what single
            // refusals need.
            MakeRich(player);
            (player.softCash, player.hardCash) = (4, 2);
            // With d these make three uncommon pieces, enough to fuse, so that the missing better
            // rarity is what fails.
            player.shipGear = [.. player.shipGear, new("e", "keel2"), new("f", "keel2")];
            // Ability 0 of level 2 is chosen already. Asking for it again is refused as such;
            // asking for the other fails on the price, 3 gems against 2.
            player.itemUpgrades["long_gun"] = new() { level = 2, abilities = { [2] = 0 } };
            player.itemUpgrades["gun"] = new();
        });
        BaseResponse answer = null!;
        var change = ChangesOf(() => answer = Rules.ProcessRequest(refusals.Single(refusal => refusal.Error == error).Request()).Result);
        Assert.That(($"{answer.status} {answer.error}", change), Is.EqualTo((error, "")));
    }

    /// <summary>
    /// The first text splits into 1, 1, 2 and an empty place. The second 1 is dropped and a free
    /// place fills the end, so the length stays 4.
    /// </summary>
    [TestCase("1 1 2 ", ExpectedResult = "1 2  ", Description = "no ship appears twice")]
    [TestCase(" 2  1", ExpectedResult = " 2  1")]
    public string An_order_has_each_ship_once(string wanted)
    {
        // Only the shipyard is filled in, since Execute is called directly on the container,
        // without login or client.
        var fleet = new SimulatorProfileContainer { profile = { shipyard = ["1", "2", "", ""] } };
        new SwapSlotsRequest(wanted.Split(' ')).Execute(fleet);
        return string.Join(' ', fleet.profile.shipyard);
    }

    /// <summary>The rules service has a won ship at once, the client only when the player has seen her.</summary>
    [Test]
    public void The_fleet_can_change_while_a_won_ship_is_being_shown()
    {
        LogIn(MakeRich);
        Reward? won = null;
        // The client only keeps the reward in won for now, while the service already counts the
        // ship, so from here on the two fleets differ.
        ServerConnection.GetAdsReward("start_equipment", RewardsWindow.TagCategory.RewardTag, reward => won = reward);
        Settle();
        UserProfile.ChargeSoftCash(30, "");
        ServerConnection.BuyShip("sloop", -1, null);
        Settle();
        UserProfile.ChargeHardCash(15, "");
        ServerConnection.BuyShip("brig", 2, null);
        Settle();
        // The client sends the order it knows, which lacks the won ship; the service has to keep a
        // place for her all the same.
        ServerConnection.SwapSlotsRequest([.. Client.shipyard.Reverse()], null);
        Settle();
        // Now the client gets the ship too, and must put her where the service has her.
        UserProfile.AddReward(won, false);
        Assert.That(Client.shipyard, Is.EqualTo(Player.shipyard));
        // Each ship has one place and each place a ship, on both sides.
        Assert.That(Client.shipyard, Is.EquivalentTo(Client.ships.Select(ship => ship.id)).And.EquivalentTo(Player.ships.Select(ship => ship.id)));
    }

    static IEnumerable<string> Refused => refusals.Select(refusal => refusal.Error);

    [Test]
    public void A_place_too_many_is_refused()
    {
        // Two prices for three places, counting the empty one: there is no price left for a
        // fourth.
        Set(("shipyard_slot_prices", "0,0"));
        LogIn(MakeRich);
        Assert.That(Rules.ProcessRequest(new BuyShipyardSlotRequest()).Result.error, Is.EqualTo("Too many shipyard slots"));
    }

    [Test]
    public void A_deck_without_a_ship_is_not_kept()
    {
        LogIn();
        // No ship has the id sunk, so storing the deck would leave an entry that belongs to
        // nobody.
        Assert.That(ChangesOf(() => ServerConnection.EquipNewItems("sunk", [Cell(0, 1, item: "gun")])), Is.Empty);
    }

    [Test]
    public void Three_pieces_of_gear_become_a_better_one()
    {
        LogIn(MakeRich);
        ShipGearData? piece = null;
        // The client gives up its three pieces first; the better one comes only with the service's
        // answer.
        UserProfile.RemoveGear(["a", "b", "c"]);
        ServerConnection.FuseGearRequests(["a", "b", "c"], fused => piece = fused);
        Settle();
        Assert.That((piece!.templateId, Player.ships[1].gear["health"], Player.shipGear.Length), Is.EqualTo(("keel2", piece.id, 2)),
            "the ship that wore one of them wears it");
    }

    /// <summary>
    /// Ann leaves ship 2 for ship 1. Bob does not take her place there; captain_default does, just
    /// as when he was the one relieved.
    /// </summary>
    [TestCase("captain_ann", "captain_bob", ExpectedResult = "captain_ann captain_default")]
    [TestCase("captain_ann", "captain_default", ExpectedResult = "captain_ann captain_default")]
    public string A_captain_who_is_too_heavy_stays_ashore(string captain, string former)
    {
        LogIn(player =>
        {
            MakeRich(player);
            player.captains = [.. player.captains, ServerSimulator.CreateCaptain("captain_bob", 1)];
            player.ships[0].captain = former;
        });
        UserProfile.SetCaptain("1", captain);
        ServerConnection.SetCaptain("1", captain);
        Settle();
        return string.Join(' ', Player.ships.Select(ship => ship.captain));
    }

    [Test]
    public void Each_failure_makes_the_next_try_surer()
    {
        Set(("item_upgrade_luck_step", "25"));
        LogIn(MakeRich);
        var (tries, succeeded) = (0, false);
        for (; !succeeded; tries++)
        {
            // Refilled before each try, so that each costs the same visible amount: 5 soft cash
            // and 2 parts leave 95 and 98.
            Player.softCash = Player.itemFragmentsData.fragments["gun"] = 100;
            ServerConnection.UpgradeItemParameter("gun", Parameter.Health, won => succeeded = won);
            Settle();
            // The counter has not been raised yet, hence the + 1: the first failure leaves a bonus
            // of 25, the second 50, and success clears it.
            Assert.That((Player.softCash, Player.itemFragmentsData.GetCount("gun"), Player.bonusChance),
                Is.EqualTo((95, 98, succeeded ? 0 : (tries + 1) * 25f)));
        }
        // Luck decides how many tries it takes, so the test only demands that there are at most
        // three.
        Assert.That((tries, UserProfile.Instance.GetItemParamsUpdates("gun")![Parameter.Health]), Is.EqualTo((Math.Min(tries, 3), 1)),
            "50, 75 and 100 percent");
    }

    /// <summary>
    /// The second number counts entries, not pieces: using up a single booster takes its entry
    /// away, using one of two leaves it.
    /// </summary>
    [TestCase(1, "fog", ExpectedResult = "fog 0 1")]
    [TestCase(2, "fog", ExpectedResult = "fog 1 1")]
    [TestCase(0, "fog", ExpectedResult = " 0 0", Description = "none is left")]
    [TestCase(2, "", ExpectedResult = " 1 0")]
    public string A_booster_is_used_up_and_counted_once(int held, string chosen)
    {
        LogIn(player =>
        {
            player.boosters = [new("fog", held)];
            player.activeBoosterId = chosen;
        });
        var counted = 0;
        ServerEventsManager.onEvent += happened => counted += happened is BoosterEvent ? 1 : 0;
        // Client and service each use the booster, but only one BoosterEvent may come of it.
        UserProfile.EnableBooster();
        ServerConnection.EnableBooster();
        Settle();
        return $"{Document.activeBooster} {Player.boosters.Length} {counted}";
    }

    /// <summary>Players prepare for a raid before the rules service has a record of it.</summary>
    [Test]
    public void A_replaced_ship_gives_back_her_amulet_for_the_raid()
    {
        LogIn(MakeRich);
        Client.amuletsStorage.ApplyAmuletOnShip("1", "tooth", AmuletStorageType.Raid);
        ServerConnection.ApplyAmulet("1", "tooth", AmuletStorageType.Raid, null);
        UserProfile.ChargeHardCash(15, "");
        // Ship 1 in place 0 is given up here while she still carries the amulet, which must not go
        // with her.
        ServerConnection.BuyShip("brig", 0, null);
        Settle();
        // The service's profile is converted to the client's form so that one method can count the
        // amulets on both sides; 1 means it is back in the storage.
        Assert.That(new[] { Client, ServerDataConverter.ConvertUserProfile(Player) }.Select(player => player.amuletsStorage.GetAmuletCountInStorage("tooth")),
            Is.EqualTo(new[] { 1, 1 }));
    }
}
