/*
 * Holds one table row of costs, chances and steps for a parameter. Rows may leave out the item, so
 * their order matters: ReadData takes the id from EquipmentUpdateTemplateList, which remembers it
 * from the row added last.
 */
namespace Brinewake.Core.Builds;

/// <summary>One upgradable parameter of an item in the older upgrade scheme.</summary>
public sealed class EquipmentUpdateTemplate : AbstractTemplate
{
    [Needed("equipment")] public string equipmentId = "";
    [Needed("parameter")] public Parameter parameter;
    [Needed("type")] public UpgradeGroup group;
    [Needed("max_level")] public int maxLevel;
    [Needed("upgrade_step")] public float upgradeStep;
    [Needed("base_soft")] public int baseSoft;
    [Needed("soft_cost_step")] public int softCostStep;
    [Needed("base_fragment_cost")] public int baseFragmentCost;
    [Needed("fragment_cost_step")] public int fragmentCostStep;
    [Needed("base_chance")] public float baseChance;
    [Needed("chance_step")] public float chanceStep;

    /// <summary>An empty item column repeats that of the previous row.</summary>
    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        if (string.IsNullOrWhiteSpace(equipmentId)) equipmentId = EquipmentUpdateTemplateList.Instance.LastEquipmentId;
        // Still empty here means that no earlier row had an id to pass on, so loading stops.
        if (equipmentId.Length == 0) throw new BadDataException("The first row names no item in column 'equipment'");
    }
}
