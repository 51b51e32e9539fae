namespace Brinewake.Battle.Crews.States;

/// <summary>Walks edge by edge and searches for the path again at every node, so that it adapts to changes on deck.</summary>
public sealed class MovingState : AbstractCrewState
{
    GraphNode prevNode = null!;
    /// <summary>The place at a gun where the current edge began: sailors do not stand in the middle of those nodes.</summary>
    WeaponSpecialNode? prevSpecialNode;
    float moveTimer, moveTimerTime;

    public override CrewState Type => CrewState.Moving;
    internal override bool IsCrossing => moveTimer > 0 && !GraphNode.OnSameShip(prevNode, crewNode.CurrentNode);

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        Stand(crew);
        crew.ChangeState(CrewState.Moving);
        crew.model?.SetAnimationState(CrewBattleModel.CrewAnimationState.Run);
    }

    /// <summary>The state for the task at the end of the walk; null if there is none.</summary>
    internal static AbstractCrewState? StateAtTarget(AbstractMovingCrewTask task) => task switch
    {
        WeaponSpecialTask => new CannonMaintainState(),
        AbstractRepairTask or FireExtinguishTask or ShieldRebuildTask => new RepairState(),
        HideBehindShieldTask => new HideState(),
        JumpToOpponentShipTask => new JumpState(),
        HealTask => new HealState(),
        _ => null,
    };

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (crew.IsDestroyed) return new IdleState();
        if (moveTimer > 0)
        {
            Walk(crew, deltaTime);
            return null;
        }
        if (crew.currentTask is not AbstractMovingCrewTask task) return new IdleState();
        if (!task.TargetNodeReached() && !task.TargetNodeReachable()) return new IdleState();
        // If his place was taken, the next one can be where he stands.
        if (task.TargetNodeReached()) return Arrive(crew, task);
        task.ResetCheckLimit();
        StartMoveTo(crew, task.GetPath()[1]);
        return null;
    }

    static AbstractCrewState? Arrive(Crew crew, AbstractMovingCrewTask task)
    {
        switch (task)
        {
            case ShootBehindShieldTask: return crew.ReadyToRangeAttack ? crew.AimState() : new RangeReloadState();
            case FearAndHorrorTask fear:
                fear.UpdateTargetNode();
                return fear.TargetNodeReached() ? new IdleState() : null;
            default: return StateAtTarget(task) ?? new IdleState();
        }
    }

    void StartMoveTo(Crew crew, GraphNode target)
    {
        prevNode = crewNode.CurrentNode;
        prevSpecialNode = crewNode.ModelObject is { } model && Vector3.DistanceSquared(model.WorldPosition, prevNode.Position) >= 1e-10f
            ? Graph.GetWeaponSpecialNode(prevNode) : null;
        moveTimer = moveTimerTime = 1 / crew.GraphMovementSpeed;
        crewNode.MoveTo(target);
        prevNode.RemoveCrew(crewNode);
        target.AddMovingCrew(crewNode);
        crew.model?.SetAnimationState(GraphNode.OnSameShip(prevNode, target)
            ? CrewBattleModel.CrewAnimationState.Run : CrewBattleModel.CrewAnimationState.Jump);
    }

    void Walk(Crew crew, float deltaTime)
    {
        moveTimer -= deltaTime;
        var moveTime = 1 / crew.GraphMovementSpeed;
        if (moveTime != moveTimerTime)
        {
            moveTimer *= moveTime / moveTimerTime;
            moveTimerTime = moveTime;
        }
        if (crewNode.ModelObject is { } model)
        {
            var from = prevSpecialNode?.AllWeaponsDestroyed() == false ? prevSpecialNode.CalcPosition() : prevNode.Position;
            model.WorldPosition = Vector3.Lerp(from, FindTargetNodePosition(crew, crewNode.CurrentNode), Math.Clamp(1 - moveTimer / moveTime, 0, 1));
            RotateAlong(model.WorldPosition - from, deltaTime);
        }
        if (moveTimer <= 0) crewNode.DoneMoving();
    }

    static Vector3 FindTargetNodePosition(Crew crew, GraphNode node) => crew.currentTask switch
    {
        WeaponSpecialTask { SpecialNode: var place } task when place.node == node && !place.AllWeaponsDestroyed()
            && task.TargetNodeReachable() => place.CalcPosition(),
        AbstractArmorTask { TaskNode: var cover } when cover.node == node => cover.WorldPosition,
        _ => node.Position,
    };

    /// <summary>An interrupted sailor is put on the node he was walking to, so that he does not hang between two ships.</summary>
    public override void OnExit(Crew crew)
    {
        if (crew.IsDestroyed) return;
        if (moveTimer > 0) crewNode.PlaceModel(FindTargetNodePosition(crew, crewNode.CurrentNode));
        crewNode.CurrentNode.RemoveCrew(crewNode);
        crewNode.CurrentNode.AddStandingCrew(crewNode);
    }
}
