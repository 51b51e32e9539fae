/*
 * Holds the chance that a hook fails; BoardingHooksAbility reads it from its opponent when it
 * shoots.
 */
namespace Brinewake.Battle.Ships.Abilities;

public sealed class AntiHooksAbility(AbstractBaseAbilityTemplate template) : AbstractShipBattleAbility(template)
{
    public float ReflectChance { get; } = new AbilityValues(template.value1).Float("reflect_hook_chance");
    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(ReflectChance)];
}
