/*
 * Moves a crew to the nearest empty node, which is chosen once, when the task is made.
 */
namespace Brinewake.Battle.Crews.CrewTasks;

public sealed class MoveToEmptyNodeTask : AbstractMovingCrewTask
{
    public MoveToEmptyNodeTask(MoveToEmptyNodeTaskTemplate template, Crew crew) : base(template, crew)
    {
        // Set before Start, so the started task knows its goal. Null makes CanBeExecuted false.
        TargetNode = Graph.GetNearestEmptyNode(Node);
        Start();
    }

    public override GraphNode? TargetNode { get; }
    public override bool CanBeExecuted() => TargetNode != null && !TargetNodeReached() && base.CanBeExecuted();
    public override string DebugInfo => $"{base.DebugInfo}({Node.CurrentNode.coords} -> {TargetNode?.coords})";
}
