/*
 * Multiplies the damage of every n-th attack whose type is supported.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class Crit : CrewBattleAbility
{
    readonly ApplyEachCounter counter;
    readonly DamageType[] supportedDamage;

    public Crit(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (counter, DamageMultiplier, supportedDamage) =
            (new(values.Int("apply_each")), values.Float("damage_mult"), values.Enums<DamageType>("supported_damage"));
    }

    public float DamageMultiplier { get; }
    public void ResetCooldown() => counter.Reset();
    /// <summary>
    /// The type is tested first, so other attacks do not advance the counter.
    /// </summary>
    public bool TryApply(DamageType damageType) => supportedDamage.Contains(damageType) && counter.TryApply();

    /// <summary>
    /// Multiplying keeps any factor already on the attack: 1.5 with a crit of 2 becomes 3.
    /// </summary>
    public override void OnAttack(AbstractAttack attack) { if (TryApply(attack.damageType)) attack.damageMultiplier *= DamageMultiplier; }
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(counter.ApplyEach), AbilityValues.Shown(DamageMultiplier)];
}
