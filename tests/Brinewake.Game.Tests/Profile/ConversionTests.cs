/*
 * Covers ServerDataConverter, which turns the server's record into the client's ProfileData, and
 * MMBuildsPacker, which writes ships as text for matchmaking. Decks are compared through Deck,
 * which prints the filled places of a ship. The first half converts records and single decks; the
 * second packs a fleet, reads it back as an enemy and tries builds that must be refused. The last
 * tests cover the names the server uses for enum values.
 */
namespace Brinewake.Game.Tests.Profile;

public class ConversionTests : ProfileTest
{
    /// <summary>
    /// Writes each filled place as xy:id, layer 0 before layer 1. Crew prints before an item in the
    /// same cell, as in 02:sailor 02:long_gun, and empty layers are left out.
    /// </summary>
    static string Deck(ShipData ship) => string.Join(' ', ship.slots.SelectMany(slot =>
        Enumerable.Range(0, 2).Where(layer => slot.Item(layer) != null).Select(layer => $"{slot.coords.x}{slot.coords.y}:{slot.Item(layer)}")));

    [Test]
    public void The_client_shows_what_the_document_holds()
    {
        // captain_slot only marks the place; the captain himself comes from the ship's captain
        // field, so the deck shows 22:ann.
        var record = NewRecord(Cell(0, 0, item: "gun"), Cell(2, 2, crew: "captain_slot"), Cell(0, 2, "sailor", "long_gun"));
        record.captains = [new() { templateId = "captain_ann", upgradeLevel = 2 }];
        record.ships[0].captain = "captain_ann";
        // The record keys gear and stats by server names, here damage and health, which the
        // converter maps to GearType.Damage and Parameter.Health.
        record.ships[0].gear["damage"] = "g1";
        record.itemUpgrades["gun"] = new() { level = 2, stats = new() { ["health"] = 3 } };
        // An empty reward must arrive as null in the client's profile.
        record.previousBattlePassReward = new();

        var profile = ServerDataConverter.ConvertUserProfile(record);

        var ship = profile.GetCurrentShip()!;
        Assert.Multiple(() =>
        {
            Assert.That((profile.softCash, profile.hardCash, profile.level, profile.name), Is.EqualTo((50, 20, 1, "Jim")));
            Assert.That(Deck(ship), Is.EqualTo("00:gun 02:sailor 02:long_gun 22:ann"));
            Assert.That(profile.GetShipByCaptain("captain_ann"), Is.SameAs(ship));
            Assert.That(ship.gear[GearType.Damage], Is.EqualTo("g1"));
            Assert.That(profile.GetItemParamsUpdates("gun")![Parameter.Health], Is.EqualTo(3));
            Assert.That(profile.previousBattlePassReward, Is.Null);
            Assert.That(profile.battlePass, Is.Null);
            Assert.That(profile.armada, Is.Not.Null);
        });
    }

    [Test]
    public void A_test_group_can_be_forced()
    {
        ServerDataConverter.ForceABTestGroup = 2;
        Assert.That(ServerDataConverter.ConvertUserProfile(NewRecord()).abTestGroup, Is.EqualTo(2));
    }

    /// <summary>
    /// Each case gives the stored cells, the deck that must remain, and whether CheckEquipmentMap
    /// finds the cells sound.
    /// </summary>
    static IEnumerable<TestCaseData> Decks()
    {
        yield return new TestCaseData(new[] { Cell(0, 0, item: "gun"), Cell(0, 1, crew: "sailor", item: "gun") }, "00:gun 01:sailor 01:gun", true)
            .SetName("all fits");
        // long_gun at 0,0 also covers 1,0, where the gun wants to stand. The earlier entry wins.
        yield return new TestCaseData(new[] { Cell(0, 0, item: "long_gun"), Cell(1, 0, item: "gun") }, "00:long_gun", false)
            .SetName("the later of two that meet goes");
        // long_gun at 0,1 reaches 1,1, already held by the first gun, and goes. It must free 0,1
        // again, or the last gun could not stand there.
        yield return new TestCaseData(new[] { Cell(1, 1, item: "gun"), Cell(0, 1, item: "long_gun"), Cell(0, 1, item: "gun") },
            "01:gun 11:gun", false)
            .SetName("what met another gives its cells back");
        // long_gun at 2,0 reaches past the edge and goes, yet 2,0 stays taken, so the gun is
        // refused too. This differs from the case above, where the cells come back.
        yield return new TestCaseData(new[] { Cell(2, 0, item: "long_gun"), Cell(2, 0, item: "gun") }, "", false)
            .SetName("what leaves the deck keeps its cells taken");
        // An unknown id and a captain given as an item are both dropped, and the rest of the deck
        // is still read.
        yield return new TestCaseData(new[] { Cell(0, 0, item: "lost"), Cell(0, 1, item: "captain_ann") }, "", false)
            .SetName("only items stand on decks");
        yield return new TestCaseData(new[] { Cell(0, 0, crew: "ann") }, "", false)
            .SetName("a captain is stored by his place only");
        yield return new TestCaseData(new[] { Cell(9, 9, crew: "captain_slot") }, "", false)
            .SetName("a captain cannot stand beside the deck");
    }

    [TestCaseSource(nameof(Decks))]
    public void Only_what_fits_stays(ShipSlotInfo[] cells, string expected, bool isSound)
    {
        var profile = new ProfileData();
        // captain_default prints nothing in Deck, so the expected text holds the cells under test
        // alone.
        var ship = new ShipData("sloop") { captain = "captain_default" };
        List<ShipSlotInfo> entries = [.. cells];
        // Both calls get the same list, so the ship is filled from the entries as the check leaves
        // them.
        Assert.That(ServerDataConverter.CheckEquipmentMap(ship, entries), Is.EqualTo(isSound));
        ServerDataConverter.PopulateClientShipWithItems(ship, entries, profile);
        Assert.That(Deck(ship), Is.EqualTo(expected));
    }

    /// <summary>
    /// Without a captain_slot entry the converter picks the place, 1,1 on the sloop and 1,3 on the
    /// brig; an entry overrides it.
    /// </summary>
    [TestCase("sloop", null, ExpectedResult = "11:ann", Description = "the place of the ship's first build")]
    [TestCase("sloop", "2-1", ExpectedResult = "21:ann")]
    [TestCase("brig", null, ExpectedResult = "13:ann", Description = "the last free place")]
    public string The_captain_stands(string shipId, string? seat)
    {
        var ship = new ShipData(shipId) { captain = "captain_ann" };
        // The seat is one digit, a separator and one digit: 2-1 gives x 2 and y 1.
        List<ShipSlotInfo> entries = seat == null ? [] : [Cell(seat[0] - '0', seat[2] - '0', crew: "captain_slot")];
        ServerDataConverter.PopulateClientShipWithItems(ship, entries, new ProfileData());
        return Deck(ship);
    }

    [Test]
    public void A_part_of_the_ship_locks_its_cell()
    {
        var ship = new ShipData("sloop") { captain = "captain_default" };
        ServerDataConverter.PopulateClientShipWithItems(ship, [Cell(0, 0, item: "mast")], new ProfileData());
        Assert.That(ship.GetSlot(0, 0).LockedForEquip && !ship.GetSlot(0, 1).LockedForEquip);
    }

    /// <summary>
    /// Two ships with a captain, a hull upgrade and an item ability, so that packing has something
    /// of each kind to carry.
    /// </summary>
    static ProfileData PackedPlayer()
    {
        var record = NewRecord(Cell(0, 0, item: "gun"), Cell(1, 1, "captain_slot"), Cell(2, 2, "sailor"));
        // The map is keyed by ship id, so this key must match the id of the brig added below.
        record.equipmentMap["2"] = [Cell(0, 0, "sailor")];
        record.ships = [.. record.ships, new() { id = "2", templateId = "brig", captain = "captain_default" }];
        record.ships[0].captain = "captain_ann";
        record.captains = [new() { templateId = "captain_ann", upgradeLevel = 2 }, new() { templateId = "captain_default", upgradeLevel = 1 }];
        record.shipUpgrades["sloop"] = [1];
        record.itemUpgrades["gun"] = new() { level = 2, abilities = new() { [2] = 1 } };
        return ServerDataConverter.ConvertUserProfile(record);
    }

    [Test]
    public void A_packed_fleet_is_unpacked_as_it_was()
    {
        var packed = MMBuildsPacker.Pack(PackedPlayer(), ["1", "2"]);
        var enemy = ServerDataConverter.CreateEnemyFromMatchMakingData("77", "Bo", "a1", packed, 300, MMGamemode.Armada)!;
        Assert.Multiple(() =>
        {
            // Unpacked ships get new ids by position, which is why the second Pack asks for mm_0
            // and mm_1.
            Assert.That(enemy.shipyard, Is.EqualTo(new[] { "mm_0", "mm_1" }));
            Assert.That(Deck(enemy.GetCurrentShip()!), Is.EqualTo("00:gun 11:ann 22:sailor"));
            // The rating of 300 goes to the mode that was asked for; in Armada the skirmish rating
            // stays 0.
            Assert.That((enemy.armada.rating, enemy.skirmishRating, enemy.GetCaptain("captain_ann")!.upgradeLevel), Is.EqualTo((300, 0, 2)));
            Assert.That(enemy.GetShipUpgrades("sloop"), Is.EqualTo(new[] { 1 }));
            // Packing the unpacked enemy must give the same text, which shows that nothing Pack
            // writes is lost on the way.
            Assert.That(MMBuildsPacker.Pack(enemy, ["mm_0", "mm_1"]), Is.EqualTo(packed));
        });
    }

    [Test]
    public void Opponents_stored_for_everybody_have_names_in_each_language()
    {
        // A name made of two numbers is looked up in Localization: 1,2 becomes GetEnemyName(1, 2).
        var packed = MMBuildsPacker.Pack(PackedPlayer(), ["1", "2"]);
        Assert.That(ServerDataConverter.CreateEnemyFromMatchMakingData("77", "1,2", "a1", packed, 300, MMGamemode.Armada)!.name,
            Is.EqualTo(Localization.Instance.GetEnemyName(1, 2)));
    }

    /// <summary>
    /// The five arguments are joined with bars, so the first case reads sloop|0-0-gun-1|||. A deck
    /// entry needs four parts, x, y, item and a number: 0-0-gun lacks the last and is refused. One
    /// bad part refuses the whole build, unlike a stored deck, which only loses the entry.
    /// </summary>
    [TestCase("sloop", "0-0-gun-1", "", "", "", ExpectedResult = true)]
    [TestCase("sloop", "0-0-long_gun-1,1-0-gun-1", "", "", "", ExpectedResult = false, Description = "one item on another")]
    [TestCase("sloop", "0-0-gun", "", "", "", ExpectedResult = false)]
    [TestCase("sloop", "x-0-gun-1", "", "", "", ExpectedResult = false)]
    [TestCase("sloop", "0-0-gun-1", "3", "", "", ExpectedResult = false, Description = "a hull upgrade there is not")]
    [TestCase("sloop", "0-0-gun-1", "one", "", "", ExpectedResult = false)]
    [TestCase("sloop", "0-0-gun-1", "", "gun:3", "", ExpectedResult = false, Description = "better than any gun")]
    [TestCase("sloop", "0-0-gun-1", "", "gun:2-7/1", "", ExpectedResult = false)]
    [TestCase("sloop", "0-0-gun-1", "", "gun:2-2/1", "captain_ann,2", ExpectedResult = true)]
    [TestCase("sloop&sloop", "0-0-gun-1", "", "", "", ExpectedResult = false)]
    [TestCase("raft", "0-0-gun-1", "", "", "", ExpectedResult = false)]
    public bool A_strangers_build_is_read_or_refused(string ships, string deck, string hull, string items, string captain) =>
        ServerDataConverter.CreateEnemyFromMatchMakingData("1", "x", "", string.Join('|', ships, deck, hull, items, captain), 0,
            MMGamemode.Skirmish) != null;

    /// <summary>
    /// Too few fields and an unknown gear id must both end in null, not in an exception.
    /// </summary>
    [TestCase("")]
    [TestCase("a|b")]
    [TestCase("sloop|0-0-gun-1||||1|lost_gear")]
    public void Malformed_builds_harm_nobody(string build) =>
        Assert.That(ServerDataConverter.CreateEnemyFromMatchMakingData("1", "x", "", build, 0, MMGamemode.Skirmish), Is.Null);

    [TestCase("weapon", ExpectedResult = CreateItemType.Weapon)]
    public CreateItemType Server_names(string name) => ServerDataConverter.ParseServerEnum<CreateItemType>(name);

    [Test]
    public void Unknown_server_names_are_refused()
    {
        // Names are matched exactly as the server writes them: weapon is known, the C# spelling
        // Weapon is not.
        Assert.That(() => ServerDataConverter.ParseServerEnum<CreateItemType>("Weapon"),
            Throws.Exception.With.Message.EqualTo("Invalid CreateItemType: data=Weapon"));
        // None exists only on the client, so writing it throws instead of sending a name the
        // server could not read.
        Assert.That(() => ServerDataConverter.WriteServerEnum(CreateItemType.None),
            Throws.Exception.With.Message.EqualTo("Enum value CreateItemType.None has no name"));
    }
}
