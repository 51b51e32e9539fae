/*
 * Carries the chance and damage multiplier of explosive bullets; the roll and the damage are left
 * to its users.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class ExplosiveBullets(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public float ApplyChance { get; } = Utils.ParseFloat(template.value1);
    public float DamageMult { get; } = Utils.ParseFloat(template.value2);
    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(ApplyChance), AbilityValues.Shown(DamageMult)];
}
