namespace Brinewake.Battle.Shields;

/// <summary>Cancels every n-th hit of certain damage types and may repair the shield.</summary>
public sealed class DamageNull : ShieldBattleAbility
{
    readonly ShotCounter counter;
    readonly DamageType[] damageTypes;
    readonly DataParameter? healValue;
    bool healing;

    public DamageNull(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (counter, damageTypes) = (new(values.Int("cooldown")), values.Enums<DamageType>("damage_type"));
        if (values.Has("heal")) healValue = values.Parameter("heal");
    }

    public void Reset() => counter.Reset();
    protected override void OnInit() => Reset();
    public override bool Absorbs(ref DamageInfo info) => TryApply(info);

    /// <summary>
    /// If healing is one of the types, the ability's own healing is counted but never triggers it, which would cause an endless loop.
    /// </summary>
    public bool TryApply(DamageInfo damage)
    {
        if (!damageTypes.Contains(damage.type) || !counter.TryApply() || healing) return false;
        if (healValue != null)
        {
            healing = true;
            shield.ApplyDamage(new DamageInfo(-healValue.ShareOf(shield.TotalHp), DamageType.Heal, shield));
            healing = false;
        }
        return true;
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(counter.Cooldown), healValue?.GetString() ?? "0"];
}
