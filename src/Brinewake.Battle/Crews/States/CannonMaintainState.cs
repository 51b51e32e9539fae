/*
 * Keeps a sailor at a gun and turned towards it while his task lasts. OnEnter shows him aiming or
 * reloading, depending on what his node serves, and starts the task.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>Serves a gun. The progress is counted by the gun's own states.</summary>
public sealed class CannonMaintainState : AbstractCrewState
{
    public override CrewState Type => CrewState.CannonReloading;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        Stand(crew);
        // The cast demands that this state is entered only with a WeaponSpecialTask.
        var task = (WeaponSpecialTask)crew.currentTask!;
        crew.ChangeState(task.SpecialNode.param == ItemParam.Accuracy ? CrewState.CannonAiming : CrewState.CannonReloading);
        task.Start();
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        // A changed task, a new place or a missing weapon ends the state.
        if (crew.currentTask is not WeaponSpecialTask task || !task.TargetNodeReached() || task.SpecialNode.GetFirstWeapon() is not { } weapon)
            return new IdleState();
        RotateToPosition(weapon.CurrentNode.Position, deltaTime);
        return null;
    }
}
