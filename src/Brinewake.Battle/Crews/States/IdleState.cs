/*
 * Links tasks to states: other states come back here when their work ends or cannot go on, and
 * Update picks the next one from the current task. Begin sorts by the type of task, and its
 * helpers check place, path, reload and targets. A null result means waiting, and the same check
 * is made at the next Update.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>Chooses the state that carries out the sailor's task.</summary>
public sealed class IdleState : AbstractCrewState
{
    public override CrewState Type => CrewState.Standing;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        Stand(crew);
        crew.ChangeState(CrewState.Standing);
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (crew.currentTask is { } task) return Begin(crew, task);
        if (!crew.BattleLogic.boardingStarted) RotateToOpponentShip(deltaTime);
        return null;
    }

    /// <summary>
    /// The first matching arm wins, so special tasks must stay above the general moving ones. A
    /// repair task that needs no new place falls through to the later arms.
    /// </summary>
    static AbstractCrewState? Begin(Crew crew, AbstractCrewTask task) => task switch
    {
        HideTask => new HideState(),
        RangeAttackTask => Shoot(crew),
        MeleeAttackTask => crew.ReadyToMeleeAttack ? crew.GetMeleeAttackState() : null,
        AbstractRepairTask { NeedChangeTargetNode: true } repair => ChangePlace(repair),
        FearAndHorrorTask fear => Flee(fear),
        AbstractArmorTask cover when !cover.TargetNodeReached() => new MovingState(),
        AbstractMovingCrewTask move when move.TargetNodeReached() => Arrive(crew, move),
        AbstractMovingCrewTask move => WalkOrWait(move),
        _ => null,
    };

    /// <summary>If there is a new place, the walk looks for the path itself.</summary>
    static AbstractCrewState? ChangePlace(AbstractRepairTask repair)
    {
        if (!repair.TryChangeTargetNode()) return null;
        return repair.TargetNodeReached() ? new RepairState() : new MovingState();
    }

    static AbstractCrewState? WalkOrWait(AbstractMovingCrewTask move) => move.TargetNodeReachable() ? new MovingState() : null;

    /// <summary>Somebody may have taken the place he was running to.</summary>
    static AbstractCrewState? Flee(FearAndHorrorTask fear)
    {
        // A reached place also needs replacing, so that he keeps running. If the new one is where
        // he already stands, he waits.
        if (fear.TargetNodeReached() || !fear.TargetNodeReachable()) fear.UpdateTargetNode();
        return fear.TargetNodeReached() ? null : WalkOrWait(fear);
    }

    /// <summary>
    /// Shooting from cover goes through Shoot, so that reload and targets are checked first.
    /// </summary>
    static AbstractCrewState? Arrive(Crew crew, AbstractMovingCrewTask task) =>
        task is ShootBehindShieldTask ? Shoot(crew) : MovingState.StateAtTarget(task);

    static AbstractCrewState? Shoot(Crew crew)
    {
        // Reloading comes before the search for targets, so he reloads even with nobody to shoot
        // at.
        if (!crew.ReadyToRangeAttack) return new RangeReloadState();
        return crew.HasRangeAttackTargets() ? crew.AimState() : null;
    }
}
