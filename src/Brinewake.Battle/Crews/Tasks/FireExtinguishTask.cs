/*
 * Lets a sailor put out a fire from his own node if that lies within its radius, otherwise from
 * the nearest border node. The constructor adds him to the sailors of the fire and Stop takes him
 * off, so the two have to pair.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class FireExtinguishTask : AbstractMovingCrewTask
{
    public FireExtinguishTask(FireExtinguishTaskTemplate template, Crew crew) : base(template, crew)
    {
        Fire = template.fireNode;
        TargetNode = Fire.InsideRadius(Node.CurrentNode) ? Node.CurrentNode : Fire.GetNearestBorderNode(Node);
        Fire.IncreaseSailors();
    }

    public FireNode Fire { get; }
    public override GraphNode? TargetNode { get; }
    protected override bool TargetCanBeOccupied => true;

    /// <summary>
    /// Standing beside the target is enough, as somebody else may occupy it.
    /// </summary>
    public override bool TargetNodeReached() => TargetNode is { } target && (target == Node.CurrentNode || target.IsNear(Node.CurrentNode));
    public override bool CanBeExecuted() => !Fire.Extinguished && base.CanBeExecuted();
    public override void Stop() => Fire.DecreaseSailors();
    /// <summary>
    /// With a FireExtinguishTime of 4, a deltaTime of 1 passes 0.25 to the fire.
    /// </summary>
    public void Perform(Crew crew, float deltaTime) => Fire.Extinguish(deltaTime / crew.FireExtinguishTime);
}
