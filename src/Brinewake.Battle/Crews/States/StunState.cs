/*
 * Shows one of three stun animations, chosen by an index clamped to 0..2, so 5 becomes 2.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class StunState(float stunTime, int animationIndex) : AbstractStunState(stunTime)
{
    public override CrewState Type => CrewState.Stun;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        crew.ChangeState(CrewState.Stun, Math.Clamp(animationIndex, 0, 2));
    }
}
