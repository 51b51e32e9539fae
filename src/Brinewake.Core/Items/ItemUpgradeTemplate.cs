/*
 * Holds the price and effects of reaching one level. ItemUpgradeRequest takes the upgrade costs
 * and ability choice from it, and ItemAbilityRerollRequest the price of switching.
 */
using System.Globalization;

namespace Brinewake.Core.Items;

/// <summary>One upgrade level of an item, starting at 2.</summary>
public sealed class ItemUpgradeTemplate : AbstractTemplate
{
    [Needed("item_id")] public string equipmentTemplateId = "";
    [Needed("level")] public int level;
    [Column("ability_1")] public string firstAbilityTemplateId = "";
    [Column("ability_2")] public string secondAbilityTemplateId = "";
    [Column("cost_soft")] public int costSoft;
    [Column("cost_fragment")] public int costFragment;
    /// <summary>Without effect: the upgrade dialog shows all choices in the same way.</summary>
    [Column("abilities_special")] public bool abilitiesSpecial;
    [Column("reset_cost_hard")] public int resetCostHard;
    public Dictionary<Parameter, float> stats = [];

    /// <summary>
    /// Only the first ability is tested, so a row that offers a choice must fill that column.
    /// </summary>
    public bool HasAbilities => firstAbilityTemplateId.Length > 0;

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        var texts = new Dictionary<string, string>();
        Utils.ReadStringDictionary(row, "stats", ref texts, isOptional: true);
        // Parameter names become enumeration members, and the invariant culture reads "0.5" alike
        // under every system language.
        stats = texts.ToDictionary(pair => Utils.ParseEnum<Parameter>(pair.Key), pair => float.Parse(pair.Value, CultureInfo.InvariantCulture));
    }
}
