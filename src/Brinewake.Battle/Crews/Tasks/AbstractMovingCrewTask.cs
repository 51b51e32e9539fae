namespace Brinewake.Battle.Crews.Tasks;

/// <summary>A task at a certain place. If the place becomes unreachable on the way, the sailor tries once more.</summary>
public abstract class AbstractMovingCrewTask(AbstractCrewTaskTemplate template, Crew crew) : AbstractCrewTask(template, crew)
{
    const int NodeCheckLimit = 2;
    int targetNodeCheckLimit;

    public abstract GraphNode? TargetNode { get; }
    /// <summary>Whether somebody may stand on the target, in which case the path ends beside it.</summary>
    protected virtual bool TargetCanBeOccupied => false;
    public void ResetCheckLimit() => targetNodeCheckLimit = NodeCheckLimit;

    public virtual bool TargetNodeReached() => Node.CurrentNode == TargetNode;

    public virtual bool TargetNodeReachable() =>
        TargetNode is { } target && Graph.NodeReachable(Node.CurrentNode, target, TargetCanBeOccupied, Node.isPlayer);

    public GraphNode[] GetPath() => Graph.FindPath(Node.CurrentNode, TargetNode!, TargetCanBeOccupied, Node.isPlayer);

    public override bool CanBeExecuted() => base.CanBeExecuted() && CanGetThere();

    protected bool CanGetThere() => TargetNodeReached() || Crew.IsMoving || TargetNodeReachable() || --targetNodeCheckLimit >= 1;
}
