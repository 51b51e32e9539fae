namespace Brinewake.Battle.Crews.States;

/// <summary>The jump to the enemy's deck. It takes as long as a single step, whatever the distance.</summary>
public sealed class JumpState : AbstractCrewState
{
    GraphNode? targetNode;
    GraphNode prevNode = null!;
    float moveTimer, moveTime;

    public override CrewState Type => CrewState.Jump;
    internal override bool IsCrossing => moveTimer > 0;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        targetNode = (crew.currentTask as JumpToOpponentShipTask)?.FindJumpNode();
        if (targetNode == null) return;
        Stand(crew);
        crew.ChangeState(CrewState.Jump);
        crew.model?.SetAnimationState(CrewBattleModel.CrewAnimationState.Jump);
        moveTimer = moveTime = 1 / crew.GraphMovementSpeed;
        prevNode = crewNode.CurrentNode;
        prevNode.RemoveCrew(crewNode);
        crewNode.MoveTo(targetNode);
        targetNode.AddStandingCrew(crewNode);
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (targetNode == null || moveTimer <= 0) return new IdleState();
        moveTimer -= deltaTime;
        if (crewNode.ModelObject is { } model)
        {
            model.WorldPosition = Vector3.Lerp(prevNode.Position, targetNode.Position, Math.Clamp(1 - moveTimer / moveTime, 0, 1));
            RotateAlong(model.WorldPosition - prevNode.Position, deltaTime);
        }
        if (moveTimer <= 0) crewNode.DoneMoving();
        return null;
    }

    /// <summary>If the sailor is interrupted in the air, he is put on his landing node.</summary>
    public override void OnExit(Crew crew)
    {
        if (moveTimer > 0) crewNode.PlaceModel(crewNode.CurrentNode.Position);
    }
}
