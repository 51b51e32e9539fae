namespace Brinewake.Battle.Crews.Tasks;

public sealed class MoveToEmptyNodeTask : AbstractMovingCrewTask
{
    GraphNode? targetNode;

    public MoveToEmptyNodeTask(MoveToEmptyNodeTaskTemplate template, Crew crew) : base(template, crew)
    {
        targetNode = Graph.GetNearestEmptyNode(Node);
        Start();
    }

    public override GraphNode? TargetNode => targetNode;
    public override bool CanBeExecuted() => targetNode != null && !TargetNodeReached() && base.CanBeExecuted();
    public override string DebugInfo => $"{base.DebugInfo}({Node.CurrentNode.coords} -> {targetNode?.coords})";

    /// <summary>Sailors on the same node all look for the same free one; those who are too late take the next.</summary>
    public override bool TargetNodeReachable()
    {
        if (base.TargetNodeReachable()) return true;
        targetNode = Graph.GetNearestEmptyNode(Node);
        return targetNode != null;
    }
}
