/*
 * Turns the sailor to his first target while the aim time runs. Once the time is up and the
 * animation has ended, the whole target list goes to the attack state.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class AimState : AbstractAimState
{
    public AbstractItemNode? lookAtTarget;

    public override CrewState Type => CrewState.Aim;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        Reset(crew);
        BeginAiming(crew);
    }

    void Reset(Crew crew)
    {
        targets = crew.CollectRangeAttackTargets();
        lookAtTarget = targets.FirstOrDefault();
        aimTimer = crew.GetAimTime();
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (!CanAim(crew) || lookAtTarget == null) return new IdleState();
        if (lookAtTarget.Item.IsDestroyed)
        {
            // The aim time starts again in full. If no target is left, the next Update goes idle.
            Reset(crew);
            return null;
        }
        RotateTo(lookAtTarget, deltaTime);
        // One second takes 1 / 0.02 = 50 tacts off the timer.
        aimTimer -= deltaTime / Tact;
        return aimTimer <= 0 && aimAnimationDone ? crew.GetRangeAttackState(targets) : null;
    }
}
