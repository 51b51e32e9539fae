/*
 * Walks a sailor to the edge node chosen by the template and finds him a node to land on. Start
 * takes a boarding rope, and Stop gives it back unless he is aboard the enemy ship. With
 * AssassinsJump no rope is taken or returned.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class JumpToOpponentShipTask : AbstractMovingCrewTask
{
    readonly GraphNode moveTargetNode;
    GraphNode? jumpTargetNode;
    bool isCanceled;

    public JumpToOpponentShipTask(JumpToOpponentShipTaskTemplate template, Crew crew, GraphNode moveTargetNode) : base(template, crew)
    {
        this.moveTargetNode = moveTargetNode;
        Start();
    }

    public override GraphNode TargetNode => moveTargetNode;
    bool NeedsRope => Crew.GetBattleAbility<AssassinsJump>() == null;

    /// <summary>
    /// Standing on the landing node ends the task, but not while he is still moving.
    /// </summary>
    public override bool CanBeExecuted() =>
        !Crew.BattleLogic!.boardingStarted && !isCanceled && base.CanBeExecuted() && (Crew.IsMoving || Node.CurrentNode != jumpTargetNode);

    public override void Start()
    {
        base.Start();
        if (NeedsRope) Crew.BaseSlot!.ship.DecreaseBoardingRopes();
    }

    public override void Stop()
    {
        if (NeedsRope && !Node.IsAboardEnemy) Crew.BaseSlot!.ship.IncreaseBoardingRopes();
        Node.SetLinkedItemNode(null);
    }

    /// <summary>The nearest free node over there. Without one the jump is cancelled.</summary>
    public GraphNode? FindJumpNode()
    {
        // A node once found is kept, so later calls return the same landing place without a new
        // search.
        jumpTargetNode ??= moveTargetNode.Neighbours.Where(next => next.Free && !GraphNode.OnSameShip(next, moveTargetNode))
            .MinBy(moveTargetNode.ManhattanDistance);
        isCanceled = jumpTargetNode == null;
        return jumpTargetNode;
    }
}
