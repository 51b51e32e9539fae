/*
 * Holds the blast zone of a gun and two checks built on one list, prevent_targets: TryApply judges
 * the item that was hit, AOEBlockFilter a single item node.
 */
namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>Every hit of the gun also damages the surroundings.</summary>
public sealed class AOE : WeaponBattleAbility
{
    readonly string[] preventTargets;

    public AOE(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (Zone, preventTargets) = (values.Zone("zone"), values.List("prevent_targets", isOptional: true));
    }

    public AOEZone Zone { get; }
    /// <summary>
    /// A hit without a target item is always allowed.
    /// </summary>
    public bool TryApply(AbstractEquipment? target) => target == null || !Utils.FiltersCheck(target, preventTargets, false);
    /// <summary>
    /// Compares exact template ids, so an empty list blocks nothing.
    /// </summary>
    public bool AOEBlockFilter(AbstractItemNode itemNode) => preventTargets.Contains(itemNode.Item.TemplateId);
    public override string[] GetValuesForLocalization() => [];
}
