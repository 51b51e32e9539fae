/*
 * Offers RoundMeleeAttackState for a melee attack when the count in CountedCrewAbility allows it,
 * and null otherwise. The state receives this ability and, with it, the settings from Read.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class RoundAttack(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    public float DamageMult { get; private set; }
    public bool AttackersOnly { get; private set; }
    public override int Precedence => 1;
    public override AbstractCrewState? MeleeAttack() => TryApply() ? new States.RoundMeleeAttackState(this) : null;
    protected override void Read(AbilityValues values) =>
        (DamageMult, AttackersOnly) = (values.Float("damage_mult"), values.Bool("attackers_only", false));
    /// <summary>
    /// A DamageMult of 0.7 is shown both as a 30% loss and as 70%.
    /// </summary>
    public override string[] GetValuesForLocalization() =>
        [CooldownText, AbilityValues.WholePercent(1 - DamageMult), AbilityValues.WholePercent(DamageMult)];
}
