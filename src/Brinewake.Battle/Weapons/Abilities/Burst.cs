/*
 * Wraps a RepeatedFire built from value1 and value2: TryApply decides whether the burst happens,
 * and the other members give its repeats and their damage.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class Burst(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    readonly RepeatedFire fire = new(template.value1, template.value2);

    public int RepeatCount => fire.RepeatCount;
    public bool TryApply() => fire.TryApply();
    /// <summary>
    /// The index goes on unchecked, so its valid range is set by RepeatedFire.
    /// </summary>
    public float RepeatDamageMultCalc(int repeatIndex) => fire.DamageAt(repeatIndex);

    public override string[] GetValuesForLocalization() =>
        [AbilityValues.WholePercent(fire.Chance), AbilityValues.Shown(fire.RepeatCount), AbilityValues.WholePercent(fire.DamageMult)];
}
