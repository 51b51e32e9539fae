/*
 * Pushes a sailor over the grid, one edge at a time. OnEnter fixes the direction, and Update
 * starts an edge whenever the timer is out and slides the model while it runs. The graph is ahead
 * of the picture: the sailor belongs to the next node from the start of the edge, and his model
 * catches up.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>The sailor slides away from the force, node by node, until something is in his way.</summary>
public sealed class KnockBackState(GraphNode forceOrigin, int distance, Action<Crew>? onExit) : AbstractCrewState
{
    int remainingDistance = distance;
    Vector2 direction;
    float knockBackTimer;
    GraphNode prevNode = null!;
    Vector3 prevNodeOffset;

    static float KnockBackTime => GameParameters.KnockBackEdgeTime;
    public override CrewState Type => CrewState.KnockBack;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        var way = crewNode.CurrentNode.coords - forceOrigin.coords;
        // Only the signs count: an offset of (3, -1) gives a diagonal push along (1, -1). At the
        // origin itself the direction is zero, and the first Update ends the state.
        direction = new Vector2(MathF.Sign(way.X), MathF.Sign(way.Y)) * BattleGraph.Step;
        crew.model?.SetAnimationState(CrewBattleModel.CrewAnimationState.Idle);
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (direction == default || knockBackTimer <= 0 && !TryStartEdge()) return new IdleState();
        knockBackTimer -= deltaTime;
        if (crewNode.ModelObject is { } model)
        {
            var goal = crewNode.CurrentNode.Position;
            // The timer runs down, so the goal comes first: a full timer gives the start and 0 the
            // goal.
            model.WorldPosition = Vector3.Lerp(goal, prevNode.Position + prevNodeOffset, Math.Clamp(knockBackTimer / KnockBackTime, 0, 1));
        }
        if (knockBackTimer <= 0) crewNode.DoneMoving();
        return null;
    }

    bool TryStartEdge()
    {
        if (remainingDistance == 0 || FindNextNode() is not { } next) return false;
        prevNode = crewNode.CurrentNode;
        // The model may stand beside its node, and the offset lets the slide begin where it is
        // seen.
        prevNodeOffset = crewNode.ModelObject is { } model ? model.WorldPosition - prevNode.Position : default;
        knockBackTimer = KnockBackTime;
        prevNode.RemoveCrew(crewNode);
        crewNode.MoveTo(next);
        next.AddMovingCrew(crewNode);
        remainingDistance--;
        return true;
    }

    /// <summary>Before boarding, nobody can be pushed onto the other ship.</summary>
    GraphNode? FindNextNode()
    {
        var here = crewNode.CurrentNode;
        // The pattern also rejects null, so the edge of the graph stops him like a sink or an
        // occupied node.
        if (Graph.GetNode(here.coords + direction) is not { isSink: false } next || Graph.GetItemInNodeAccurate(next) != null) return null;
        return Graph.boardingStarted || GraphNode.OnSameShip(here, next) ? next : null;
    }

    public override void OnExit(Crew crew)
    {
        // TryStartEdge entered him as moving. He is entered again as standing, even if the slide
        // was cut short.
        crewNode.CurrentNode.RemoveCrew(crewNode);
        crewNode.CurrentNode.AddStandingCrew(crewNode);
        onExit?.Invoke(crew);
    }
}
