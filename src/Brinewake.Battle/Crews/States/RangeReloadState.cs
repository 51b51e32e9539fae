/*
 * Reloads the ranged weapon on the spot until it is ready, and returns to IdleState sooner if the
 * task is no longer a shooting one or the sailor is out of place.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class RangeReloadState : AbstractCrewState
{
    public override CrewState Type => CrewState.ReloadRange;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        Stand(crew);
        crew.ChangeState(CrewState.ReloadRange);
        (crew.currentTask as ShootBehindShieldTask)?.Start();
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (crew.ReadyToRangeAttack || crew.currentTask is not (RangeAttackTask or ShootBehindShieldTask) || !IsInPlace(crew)) return new IdleState();
        crew.ReloadRange(deltaTime / Tact);
        return null;
    }
}
