/*
 * Lets the sailor dodge supported damage types by a pattern that OnInit resets.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class Evasion : CrewBattleAbility
{
    readonly DamageType[] supportedDamages;
    readonly DodgePattern pattern;

    public Evasion(AbstractBaseAbilityTemplate template) : base(template) =>
        (supportedDamages, pattern) = (new AbilityValues(template.value1).Enums<DamageType>("damage_type"), new(template.value1));

    protected override void OnInit() => pattern.Reset();
    public override int Precedence => 1;
    public override bool Evades(DamageType type) => TryApply(type);
    /// <summary>
    /// The type is tested first, so unsupported damage does not consult the pattern or use up a
    /// dodge.
    /// </summary>
    public bool TryApply(DamageType damageType) => supportedDamages.Contains(damageType) && pattern.Dodges();
    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(pattern.DodgeShare)];
}
