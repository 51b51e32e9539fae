/*
 * Offers a wide melee attack when the counter allows it, and null otherwise so that other skills
 * get their turn. The state receives this ability and can read its multipliers.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class WideAttack(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    public float[] DamageMults { get; private set; } = [];
    public bool UseChecbyshev { get; private set; }
    public override int Precedence => 3;
    public override AbstractCrewState? MeleeAttack() => TryApply() ? new States.WideMeleeAttackState(this) : null;
    protected override void Read(AbilityValues values) =>
        (DamageMults, UseChecbyshev) = (values.Floats("damage_mult"), values.Bool("chebyshev", true));
}
