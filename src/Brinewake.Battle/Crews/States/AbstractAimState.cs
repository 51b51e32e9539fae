/*
 * Holds what the aiming states share: the countdown, the targets and the flag for the finished
 * animation.
 */
namespace Brinewake.Battle.Crews.States;

public abstract class AbstractAimState : AbstractCrewState
{
    protected bool aimAnimationDone;
    protected float aimTimer;
    protected List<AbstractItemNode> targets = [];

    public void OnEndAimAnimation() => aimAnimationDone = true;

    /// <summary>
    /// The pattern's "or" binds tighter than &amp;&amp;, so being in place is required for both
    /// tasks.
    /// </summary>
    protected static bool CanAim(Crew crew) =>
        crew.ReadyToRangeAttack && crew.currentTask is RangeAttackTask or ShootBehindShieldTask && IsInPlace(crew);

    protected void BeginAiming(Crew crew)
    {
        Stand(crew);
        crew.ChangeState(Type);
        (crew.currentTask as ShootBehindShieldTask)?.Start();
    }
}
