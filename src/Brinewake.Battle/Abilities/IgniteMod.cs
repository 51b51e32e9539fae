/*
 * Takes the ids in its "non-targets" list out of the spared items of an equipment's igniting
 * ability. That ability must already be present, otherwise nothing happens. RemoveFrom is empty,
 * so the ids stay removed.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Lets a gun's fires burn items that they would normally spare.</summary>
public sealed class IgniteMod(AbstractBaseAbilityTemplate template) : AbstractInstantAbility(template)
{
    readonly string[] nonTargets = new AbilityValues(template.value1).List("non-targets");

    public override void ApplyTo(Ship ship) { }
    public override void ApplyTo(AbstractEquipment equipment) => equipment.GetBattleAbility<IIgniteAbility>()?.Data.RemoveBlockItems(nonTargets);
    public override void RemoveFrom(Ship ship) { }
    public override void RemoveFrom(AbstractEquipment equipment) { }
    public override string[] GetValuesForLocalization() => [ItemNames.Join(nonTargets)];
}
