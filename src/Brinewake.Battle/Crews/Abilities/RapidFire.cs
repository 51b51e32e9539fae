/*
 * Passes both template values to a RepeatedFire, which works out the chance, the number of repeats
 * and the damage of each; the members here only forward to it.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class RapidFire(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    readonly RepeatedFire fire = new(template.value1, template.value2);

    public int RepeatCount => fire.RepeatCount;
    public bool TryApply() => fire.TryApply();
    public float RepeatDamageMultCalc(int repeatIndex) => fire.DamageAt(repeatIndex);

    public override string[] GetValuesForLocalization() =>
        [AbilityValues.WholePercent(fire.Chance), AbilityValues.Shown(fire.RepeatCount), AbilityValues.Shown(fire.DamageMult)];
}
