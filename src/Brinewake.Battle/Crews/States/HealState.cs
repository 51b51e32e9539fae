/*
 * Treats one patient until he is fully healed, destroyed or replaced. OnEnter marks him with an
 * icon, and Update heals a little each time or walks after him when the place is no longer right.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class HealState : AbstractCrewState
{
    const ItemStateIcons.Icon shownIcon = ItemStateIcons.Icon.Plus;
    /// <summary>
    /// Kept apart from the task, which may be gone or name somebody else by the time OnExit removes
    /// the icon.
    /// </summary>
    Crew target = null!;

    public override CrewState Type => CrewState.Heal;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        Stand(crew);
        crew.ChangeState(CrewState.Heal);
        var task = (HealTask)crew.currentTask!;
        task.Start();
        target = task.Patient;
        target.Model?.ShowStateIcon(shownIcon);
        crew.GetBattleAbility<HealBuff>()?.Apply();
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        // Another patient ends the state, so that OnEnter can run afresh for him.
        if (crew.currentTask is not HealTask { Patient: { IsDestroyed: false, IsFullyRepaired: false } } task || task.Patient != target)
            return new IdleState();
        if (!task.TargetNodeReached()) return task.TargetNodeReachable() ? new MovingState() : new IdleState();
        task.Perform(deltaTime);
        RotateTo(target.CrewNode, deltaTime);
        return null;
    }

    public override void OnExit(Crew crew) => target.Model?.RemoveStateIcon(shownIcon);
}
