/*
 * Checks how the deck generator chooses places, from single steps to a whole deck. RowsRange turns
 * a line into rows, TemperatureMap gives each cell a value that placed guns lower, and
 * ShipPowerGenerator builds complete equipment. The small tables below replace the real ones, so
 * the expected numbers depend on these rows alone. The map tests use bare grids from Deck, while
 * the last test uses the raft from the tables.
 */
using Line = Brinewake.Core.Builds.Generator.Line;

namespace Brinewake.Game.Tests.Builds;

/// <summary>The positions of items on a generated deck.</summary>
public class PlacementTests : ProfileTest
{
    /// <summary>One gun, a few sailors and one wall reach the maximum power of a raft.</summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("ShipTemplateList", """{"id": "raft", "slot_array": "s5|s5|s5", "max_weight": 1000}"""),
        ("WeaponTemplateList",
            """{"id": "gun", "shape": "Square", "health": "1", "power": 100, "attack_pattern": "straight_bullet"}, {"id": "hook", "shape": "Square", "health": "1"}"""),
        ("CrewTemplateList",
            """{"id": "sailor", "shape": "Square", "health": "5", "heal": "10%", "power": 100, "tasks_priority": [], "range_targets_filters": []}"""),
        ("UtilityEquipmentTemplateList", """{"id": "wall", "type": "shield", "shape": "Square", "health": "5", "power": 100}"""),
        ("EquipmentTemplateList", """{"id": "raft_build", "ship": "raft", "upgrades": "", "equipment_map": ""}"""),
        ("ShipRandomGen/BuildsRatio",
            """{"id": "all", "crew_ideal": "80", "crew_dispersion": "0", "cannons_ideal": "10", "cannons_dispersion": "0"}"""),
        ("ShipRandomGen/AllowedElements", """{"id": "gun", "all": "1"}, {"id": "sailor", "all": "1"}, {"id": "wall", "all": "1"}"""),
        ("ShipRandomGen/TempMapBasic", string.Join(",", new[]
        {
            "gun",
            "sailor",
            "wall",
        }.Select(id => $$"""{"id": "{{id}}", "main_line_pos": "First", "main_line_temp": "1", "other_lines_action": "Same"}"""))),
        ("ShipRandomGen/TempMapChange",
            """{"id": "gun", "number": "1", "change": "Decrease"}, {"id": "hook", "number": "1", "change": "Decrease"}"""),
        ("ShipRandomGen/PowerTempMap",
            """{"id": "wall", "cannons_map_number": "1000000", "crew_map_number": "0", "shields_map_number": "0", "crew_map_directions": "All", "crew_map_change": "Increase"}"""),
    ];

    /// <summary>
    /// The slot list stays empty, as the maps under test need only the size. Rows come first, so x
    /// is the row and y the column.
    /// </summary>
    static ShipTemplate Deck(int rows, int columns) => new() { grid = new([], new(rows, columns)) };

    /// <summary>
    /// The second number is exclusive: "5-6" is only row 5, the last of six. With an even number of
    /// rows the middle is two rows wide, so four rows give "1-3". A zone larger than the deck is
    /// cut to it: a zone of 4 on 3 rows gives "0-3".
    /// </summary>
    [TestCase(Line.First, 6, ExpectedResult = "0-1")]
    [TestCase(Line.Middle, 5, ExpectedResult = "2-3")]
    [TestCase(Line.Middle, 4, ExpectedResult = "1-3")]
    [TestCase(Line.Last, 6, ExpectedResult = "5-6")]
    [TestCase(Line.First, 6, 2, ExpectedResult = "0-2")]
    [TestCase(Line.Middle, 5, 1, ExpectedResult = "2-3")]
    [TestCase(Line.Middle, 6, 4, ExpectedResult = "1-5")]
    [TestCase(Line.Last, 3, 4, ExpectedResult = "0-3")]
    public string Lines(Line line, int rows, int zone = 0)
    {
        // Zero stands for "no zone" and picks the overload that finds the width by itself.
        var range = zone == 0 ? RowsRange.Of(line, new(rows, 1)) : RowsRange.Of(line, new(rows, 1), zone);
        return $"{range.minRow}-{range.maxRow}";
    }

    /// <summary>
    /// Temperatures stay between 1 and 5. In the first case the last row has 5 and each row before
    /// it one less, which would make 0 in row 0, but it is held at 1. In the second case the values
    /// climb from 1 and stop at 5.
    /// </summary>
    [TestCase(Line.Last, MainLineTemperatureStrategy.Max, OtherLinesTemperatureStrategy.DecreaseByNumber, 6, ExpectedResult = "1 1 2 3 4 5")]
    [TestCase(Line.First, MainLineTemperatureStrategy.Min, OtherLinesTemperatureStrategy.IncreaseByNumber, 7, ExpectedResult = "1 2 3 4 5 5 5")]
    [TestCase(Line.First, MainLineTemperatureStrategy.MaxDivSize, OtherLinesTemperatureStrategy.Same, 2, ExpectedResult = "2 2")]
    [TestCase(Line.Middle, MainLineTemperatureStrategy.Custom, OtherLinesTemperatureStrategy.DecreaseBySize, 4, ExpectedResult = "3 4 4 3")]
    [TestCase(Line.First, MainLineTemperatureStrategy.Custom, OtherLinesTemperatureStrategy.DecreaseByZone, 4, ExpectedResult = "4 2 1 1")]
    public string Temperatures(Line line, MainLineTemperatureStrategy main, OtherLinesTemperatureStrategy others, int rows)
    {
        // The 4 is the main line's temperature and counts only with the Custom strategy. The 1
        // after it is the step by which the other lines change.
        var map = new TemperatureMap(new(line, main, 4, others, 1, Line.First, 2), Deck(rows, 1));
        return string.Join(' ', Enumerable.Range(0, rows).Select(row => map.GetTemperature(row, 0)));
    }

    /// <summary>
    /// The item's own cell falls to 1 and cooled neighbours from 5 to 4, while diagonal ones keep
    /// 5. The gun, which shoots straight, also cools the cells beside it in its row; the hook cools
    /// only those in the rows before and after.
    /// </summary>
    [TestCase("gun", ExpectedResult = "5 4 5|4 1 4|5 4 5")]
    [TestCase("hook", ExpectedResult = "5 4 5|5 1 5|5 4 5")]
    public string A_gun_cools_the_cells_around(string gun)
    {
        var map =
            new TemperatureMap(new(Line.First, MainLineTemperatureStrategy.Max, 0, OtherLinesTemperatureStrategy.Same, 0, Line.None, 0), Deck(3, 3));
        map.SetItem(WeaponTemplateList.Get(gun), new(1, 1));
        return string.Join('|', Enumerable.Range(0,
            3).Select(row => string.Join(' ', Enumerable.Range(0, 3).Select(column => map.GetTemperature(row, column)))));
    }

    [Test]
    public void A_shield_stands_where_it_is_worth_most()
    {
        // Generation involves chance, so a single good deck would prove little.
        for (var i = 0; i < 20; i++)
        {
            // The limit of 1000 is used up exactly by one gun, one wall and eight sailors at 100
            // each, as the raft's row gives no power of its own.
            var deck = new ShipPowerGenerator().Generate(new(ShipTemplateList.Get("raft"), 1, 1000));
            var (gun, wall) = (deck.Single(slot => slot.Item(1) == "gun").Coords, deck.Single(slot => slot.Item(1) == "wall").Coords);
            // The larger of the two differences is the distance in steps, diagonals included, so 1
            // means that the wall touches the gun. Position 0 of a slot holds the sailor, position
            // 1 the equipment.
            Assert.That((deck.Count(slot => slot.Item(0) == "sailor"), Math.Max(Math.Abs(gun.x - wall.x), Math.Abs(gun.y - wall.y))),
                Is.EqualTo((8, 1)));
        }
    }
}
