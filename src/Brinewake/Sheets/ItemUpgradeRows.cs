/*
 * Generates the upgrade rows of guns, crew and utility items. Make reads the three sheets and
 * gives each its own list of growing parameters; Levels skips items that players cannot own, and
 * Level calculates one row from the item's values at level 1.
 */
using System.Globalization;

namespace Brinewake.Program.Sheets;

/// <summary>Levels 2 to 10 of every item that players can own. Every third level offers a choice of two abilities.</summary>
sealed class ItemUpgradeRows : IRows
{
    /// <summary>
    /// Each level adds 7% of the value at level 1, but at least 0.5: 40 gives 2.8, and 5 gives 0.5
    /// instead of 0.35.
    /// </summary>
    const float Gain = 0.07f, LeastGain = 0.5f;
    const int LowestPrice = 400;

    /// <summary>
    /// Both arrays begin with level 2, hence the index level - 2. The length of prices also sets
    /// the highest level, so fragments needs as many entries.
    /// </summary>
    static readonly double[] prices = [0.3, 0.45, 0.65, 0.9, 1.2, 1.6, 2.1, 2.7, 3.4];
    static readonly int[] fragments = [3, 5, 8, 12, 18, 26, 36, 48, 62];

    // The parameters that improve, and the columns with their values at level 1.
    static readonly (string Parameter, string Column)[] weapon =
    [
        ("damage_ship", "damage_ship"), ("damage_crew", "damage_crew"), ("damage_weapon", "damage_weapon"),
        ("damage_direct_armor", "damage_armor_direct"), ("damage_above_armor", "damage_armor_above"), ("health", "health"),
    ];
    static readonly (string, string)[] crew = [("health", "health"), ("melee_damage", "attack_melee_dmg"),
        ("range_damage_crew", "range_damage_crew")];
    static readonly (string, string)[] utility = [("health", "health"), ("damage_bonus", "effect"), ("force_field_hp", "shield_health")];

    public string File => "ItemUpgradeTemplateList";

    public IEnumerable<Row> Make(Workbook book) =>
    [
        .. book.Each("WeaponTemplateList", item => Levels(item, weapon)),
        .. book.Each("CrewTemplateList", item => Levels(item, crew)),
        .. book.Each("UtilityEquipmentTemplateList", item => Levels(item, utility)),
    ];

    static IEnumerable<Row> Levels(Row item, (string, string)[] growing) =>
        item.Get("is_unavailable_for_user") == "true" ? [] : Enumerable.Range(2, prices.Length).Select(level => Level(item, level, growing));

    static Row Level(Row item, int level, (string Parameter, string Column)[] growing)
    {
        // Levels 3, 6 and 9 take the first, second and third pair of a cell such as "a/b; c/d;
        // e/f". Other levels have two empty abilities.
        var choice = level % 3 == 0 ? item.Get("*pairs").Split("; ")[level / 3 - 1].Split('/') : ["", ""];
        // Values of 0 are left out, or the least gain would give an item a strength that it does
        // not have.
        var stats = growing.Where(stat => item.Fraction(stat.Column) > 0)
            .Select(stat => (stat.Parameter, Value: MathF.Max(LeastGain, item.Fraction(stat.Column) * Gain)));
        if (item.Get("*like") == "fixer") stats = stats.Append(("ship_repair", 0.2f));
        // Cheap items count as 400 coins, so a price of 100 makes level 2 cost 120.
        return new Row(item)
            .With("id", $"{item.Id}_{level}")
            .With("item_id", item.Id)
            .With("level", level)
            .With("ability_1", choice[0], "*pairs")
            .With("ability_2", choice[1], "*pairs")
            .With("cost_soft", Math.Round(Math.Max(LowestPrice, item.Number("price_soft")) * prices[level - 2]))
            .With("cost_fragment", fragments[level - 2])
            .With("reset_cost_hard", 10 + 5 * level)
            .With("stats", string.Join(',', stats.Select(stat => $"{stat.Parameter}:{stat.Value.ToString("0.##", CultureInfo.InvariantCulture)}")));
    }
}
