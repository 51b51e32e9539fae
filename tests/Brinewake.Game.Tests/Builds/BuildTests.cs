/*
 * Checks the table of ship builds, both as shipped and with rows written for a test. LoadTables
 * makes the game's data available before each test; several tests then go through the whole list,
 * while others use Build to parse a single row and look at what the parser kept or rejected. The
 * remaining tests cover what works on builds: clearing cells, lookups by id, and packing a
 * player's ships into text.
 */
using Brinewake.Program.Rivals;

namespace Brinewake.Game.Tests.Builds;

public class BuildTests : GameTest
{
    [SetUp]
    public void LoadTables() => GameDataLoader.Instance.CheckDataIsLoaded();

    static EquipmentTemplate Build(string map, string captain = "captain_quill,1", string ship = "ship_sloop_wren", string upgrades = "")
    {
        // Sends the row through the table reader, so the parsing itself is tested. The doubled
        // dollar sign leaves the single braces of the JSON alone. Afterwards First finds this row.
        TestTable.Read<EquipmentTemplateList>($$"""{"id":"b","ship":"{{ship}}","equipment_map":"{{map}}","captain":"{{captain}}","upgrades":"{{upgrades}}"}""");
        return EquipmentTemplateList.First();
    }

    [Test]
    public void Every_build_of_the_game_becomes_a_ship_with_its_items_in_place()
    {
        foreach (var build in EquipmentTemplateList.Iterator)
        {
            var ship = new ShipData(build.shipTemplateId);
            // Each item goes into its own cell and layer. The captain's place is skipped because
            // it marks a position and is no item that could be equipped.
            foreach (var slot in build.equipmentMap)
                for (var layer = 0; layer < slot.LayersCount; layer++)
                    if (slot.Item(layer) is { Length: > 0 } item && item != EquipmentTemplate.CAPTAIN_SLOT)
                        ship.GetSlot(slot.Coords).SetEquipment(ProfileData.GetEquipment(item), layer);
            Assert.That(ship.HasCrew(), build.id);
            // Compares the items with their repetitions but without order, so an item that was
            // refused or pushed out by another shows up as missing.
            Assert.That(ship.slots.Where(slot => slot.HasItems).SelectMany(slot => slot.EquipmentId).OfType<string>(),
                Is.EquivalentTo(build.equipmentMap.SelectMany(slot => slot.itemsTemplateId!)
                    .Where(item => item is not (null or EquipmentTemplate.CAPTAIN_SLOT))), build.id);
        }
    }

    /// <summary>Simulations measure with them how hard opponents are.</summary>
    [Test]
    public void The_usual_players_still_fit_the_tables()
    {
        // ToArray belongs inside the assertion: Select is lazy, and without it no profile would be
        // created and nothing could throw.
        foreach (var player in UsualPlayer.Read().Concat(UsualPlayer.Read(areVeterans: true)))
            Assert.That(() => Enumerable.Range(0, player.Ships).Select(player.Profile).ToArray(), Throws.Nothing, $"{player.Name}, level {player.Level}");
    }

    /// <summary>Otherwise he would hurry gunners on a deck without guns.</summary>
    [Test]
    public void Every_captain_has_a_crew_that_can_use_his_ability()
    {
        foreach (var build in EquipmentTemplateList.Iterator)
        {
            var owner = BuildProfiles.Create(build, "ship");
            var ship = new Ship(owner.ships[0], true, owner);
            // The captain is left out, since his ability has to find someone else to help.
            var crew = ship.Crew.FindAll(sailor => !sailor.IsCaptain);
            // A ship without a captain unit has no abilities to check, and abilities not named in
            // the switch pass.
            foreach (var ability in ship.captainUnit?.battleAbilities ?? [])
                Assert.That(ability switch
                {
                    CannonsReload => ship.Weapons.Count > 0,
                    ItemsPenetration => crew.Exists(sailor => ItemsPenetration.CanApplyBuffTo(sailor, false)),
                    LastChance => crew.Exists(LastChance.CanApplyBuffTo),
                    IceShields => ship.Equipment.Exists(item => item is Shield),
                    _ => true,
                }, $"{ability.TemplateId} of {build.id}");
        }
    }

    [Test]
    public void Every_build_is_the_same_after_writing_and_reading()
    {
        foreach (var build in EquipmentTemplateList.Iterator)
        {
            // The written text is split at its commas and parsed again, with isBroken telling
            // whether an entry was refused.
            var map = EquipmentTemplate.ParseEquipmentString(build.shipTemplateId, build.id, build.SerializeEquipment().Split(','), out var isBroken);
            Assert.That(isBroken, Is.False);
            Assert.That(Entries(map), Is.EquivalentTo(Entries(build.equipmentMap)), build.id);
            Assert.That(EquipmentTemplate.ParseItemUpgrades(build.SerializeEquipmentUpgrades(), out _).Select(Upgrade),
                Is.EqualTo(build.itemUpgrades.Select(Upgrade)));
        }

        // Empty layers are listed too, so an item that changed its layer is noticed. The order of
        // the cells does not matter, whereas upgrades are compared in order.
        static IEnumerable<string> Entries(IEnumerable<ShipSlotInfo> map) =>
            map.SelectMany(slot => slot.itemsTemplateId!.Select((item, layer) => $"{slot.Coords} {item} {layer}"));
        static string Upgrade(KeyValuePair<string, ItemUpgradeInfo> item) => item.Key + item.Value.SerializeForTable();
    }

    /// <summary>
    /// Every entry stands beside a valid deckhand. The bad one, for example the third, which lacks
    /// its layer, marks the build as broken but leaves the deckhand, so one cell remains.
    /// </summary>
    [TestCase("9-9-crew_deckhand-0"), TestCase("0-0-weapon_iron_cannon-1"), TestCase("0-1-crew_deckhand"), TestCase("0-3-weapon_twin_cannon-1")]
    public void What_does_not_fit_the_deck_is_left_out(string entry)
    {
        var build = Build($"0-1-crew_deckhand-0,{entry}");
        Assert.That((build.isBrokenTemplate, build.equipmentMap.Count), Is.EqualTo((true, 1)));
    }

    [Test]
    public void The_captains_place_counts_as_his_sailor()
    {
        var build = Build("0-1-crew_deckhand-0,2-2-captain_slot-0");
        var sailor = CrewTemplateList.Get("crew_captain_quill");
        Assert.That((build.captainSlotCoords, build.HasErrors(), build.SerializeEquipment()),
            Is.EqualTo((new Vector2Int(2, 2), false, "0-1-crew_deckhand-0,2-2-captain_slot-0")));
        // The captain's place brings no upgrade entry of its own.
        Assert.That(build.itemUpgrades.Keys, Is.EqualTo(new[] { "crew_deckhand" }));
        // The same deck with the captain's sailor put at 2-2 by hand. Equal power shows that the
        // marker is counted as that sailor, not as an empty cell.
        var placed = MMUtils.CalcBuildPower(build.shipTemplateId, [], build.captain,
            [new ShipSlotInfo(0, 1, ["crew_deckhand", null]), new ShipSlotInfo(2, 2, [sailor.id, null])], null, MMGamemode.Client);
        Assert.That(build.CalcMMPower(MMGamemode.Client), Is.EqualTo(placed), "the written build is as strong as the ship made from it");
    }

    /// <summary>
    /// The cases are an empty deck, a missing captain, a cannon without crew, and an item that is
    /// not allowed.
    /// </summary>
    [TestCase("", "captain_quill,1"), TestCase("0-1-crew_deckhand-0,2-2-captain_slot-0", ""), TestCase("0-1-weapon_iron_cannon-1", "captain_quill,1"), TestCase("0-1-crew_bone_boarder-0", "captain_quill,1")]
    public void A_build_without_crew_captain_or_allowed_items_has_errors(string map, string captain) => Assert.That(Build(map, captain).HasErrors());

    /// <summary>
    /// Neither of the two places wins: the coordinates become the error value, so callers must not
    /// take them for a cell.
    /// </summary>
    [Test]
    public void A_second_captains_place_leaves_the_build_without_one() =>
        Assert.That(Build("1-1-captain_slot-0,1-2-captain_slot-0").captainSlotCoords, Is.EqualTo(EquipmentTemplate.CAPTAIN_ERROR_COORDS));

    /// <summary>
    /// A captain is written as id and level. An unknown id, a missing level and a level out of
    /// range each leave him null and report their own message.
    /// </summary>
    [TestCase("captain_nobody,1", "Wrong captain id captain_nobody"), TestCase("captain_quill", "The captain captain_quill has no level."), TestCase("captain_quill,99", "Wrong captain level captain_quill. Level: 99")]
    public void A_wrong_captain_is_told_and_left_out(string captain, string message)
    {
        Assert.That(Build("0-1-crew_deckhand-0", captain).captain, Is.Null);
        Assert.That(Game.TakeErrors(), Is.EqualTo(new[] { message }));
    }

    [Test]
    public void Clearing_a_cell_takes_every_item_that_reaches_over_it_and_the_captain_only_from_his_own()
    {
        // The twin cannon stands at 0-1 but also covers 0-2. Clearing 0-2 therefore removes the
        // rifleman and the cannon next door, while the deckhand beneath the cannon stays.
        ShipSlotInfo[] slots = [new(0, 1, ["crew_deckhand", "weapon_twin_cannon"]), new(0, 2, ["crew_rifleman", null]),
            new(0, 3, ["captain_slot", null])];
        Utils.ClearSlot(slots, slots[1]);
        Assert.That(slots.Select(slot => slot.Item(0) + slot.Item(1)), Is.EqualTo(new[] { "crew_deckhand", "", "captain_slot" }));
        // The captain's marker survived the clearing of the neighbouring cell and goes when its
        // own is cleared.
        Utils.ClearSlot(slots, slots[2]);
        Assert.That(slots[2].IsEmpty);
    }

    [Test]
    public void Builds_are_found_by_what_their_ids_say()
    {
        var builds = EquipmentTemplateList.Instance;
        Assert.That((EquipmentTemplateList.GetSkirmishPredefinedEnemiesCount(), builds.GetArmadaPredefinedEnemiesCount(),
            builds.GetArmadaPredefinedEnemyData(1).Count), Is.EqualTo((12, 6, 3)));
        // Raid levels end at 9. Asking for mercenaries of level 10 still returns two builds, but
        // reports the levels that exist.
        Assert.That((builds.MaxRaidLevel, builds.GetRaidBuilds(1).Count, builds.GetRaidMercenariesBuilds(10).Count), Is.EqualTo((9, 4, 2)));
        Assert.That(Game.TakeErrors(), Is.EqualTo(new[] { "No raid mercenaries with requested level. Level: 10. Available levels: 1/2/3/4/5/6/7/8/9" }));
    }

    [Test]
    public void The_deck_for_each_rival_is_one_that_a_player_can_have()
    {
        for (var rival = 0; rival < EquipmentTemplateList.GetSkirmishPredefinedEnemiesCount(); rival++)
        {
            // The ids run from ramp_0 to ramp_11, as there are twelve rivals. A gap in the
            // numbering would leave a rival without his deck.
            var build = EquipmentTemplateList.Get($"ramp_{rival}");
            Assert.That(build.HasErrors(), Is.False, build.id);
            // Players are at most level 6 when they meet the last predefined opponent.
            Assert.That(build.itemUpgrades.Keys.Append(build.shipTemplateId).Select(Utils.GetTemplateById).All(row => row.IsAvailableForUser(6)),
                build.id);
        }
    }

    [Test]
    public void Ships_are_packed_into_one_text()
    {
        // This ship has a captain, whose sailor is placed after the deckhand; the other has none.
        // Both cases are needed for the text below.
        var wren = new ShipData("ship_sloop_wren", "1");
        wren.Init();
        wren.captain = "captain_quill";
        wren.GetSlot(2, 3).SetEquipment(new CrewData("crew_deckhand"), 0);
        wren.GetSlot(2, 2).SetEquipment(new CrewData("crew_captain_quill"), 0);
        var gull = new ShipData("ship_sloop_gull", "2");
        gull.Init();
        gull.GetSlot(1, 0).SetEquipment(new CrewData("crew_deckhand"), 0);
        var player = new ProfileData { ships = [wren, gull], captains = [new CaptainData("captain_quill", 4)] };
        // Bars separate the sections and ampersands the ships within them. The captain's sailor at
        // 2-2 is written as captain_slot and comes before 2-3, although it was placed later. The
        // deckhand is on both ships but appears once in the upgrades, and the second ship's
        // captain stays empty.
        Assert.That(MMBuildsPacker.Pack(player, ["1", "2"]), Is.EqualTo(
            "ship_sloop_wren&ship_sloop_gull|2-2-captain_slot-0,2-3-crew_deckhand-0&1-0-crew_deckhand-0|&|crew_deckhand:1|captain_quill,4&|1&1|&"));
        // The conversion for the server replaces the captain's sailor by the same marker.
        Assert.That(Utils.ClientEquipmentMapToServer(wren).Select(slot => slot.Item(0)), Is.EquivalentTo(new[] { "captain_slot", "crew_deckhand" }));
    }
}
