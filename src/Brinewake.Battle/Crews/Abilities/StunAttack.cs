/*
 * Replaces the ordinary melee blow with a stunning one when the inherited counter allows it.
 * Otherwise MeleeAttack returns null, and Crew.GetMeleeAttackState goes on to the next skill or
 * its default.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class StunAttack(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    public float StunTime { get; private set; }
    public int AnimationIndex { get; private set; }
    public override int Precedence => 2;
    public override AbstractCrewState? MeleeAttack() => TryApply() ? new States.StunMeleeAttackState(this) : null;
    protected override void Read(AbilityValues values) => (StunTime, AnimationIndex) = (values.Float("stun_time"), values.Int("animation_index", 0));
    public override string[] GetValuesForLocalization() => [CooldownText, AbilityValues.Shown(StunTime)];
}
