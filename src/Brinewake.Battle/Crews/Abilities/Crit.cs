namespace Brinewake.Battle.Crews.Abilities;

public sealed class Crit : CrewBattleAbility
{
    readonly ApplyEachCounter counter;
    readonly DamageType[] supportedDamage;

    public Crit(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (counter, DamageMultiplier, supportedDamage) = (new(values.Int("apply_each")), values.Float("damage_mult"), values.Enums<DamageType>("supported_damage"));
    }

    public float DamageMultiplier { get; }
    public void ResetCooldown() => counter.Reset();
    public bool TryApply(DamageType damageType) => supportedDamage.Contains(damageType) && counter.TryApply();

    internal static void ApplyTo(AbstractAttack attack, Crew attacker, DamageType damageType)
    {
        if (attacker.GetBattleAbility<Crit>() is { } crit && crit.TryApply(damageType)) attack.damageMultiplier *= crit.DamageMultiplier;
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(counter.ApplyEach), AbilityValues.Shown(DamageMultiplier)];
}
