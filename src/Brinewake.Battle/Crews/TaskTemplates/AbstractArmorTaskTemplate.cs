/*
 * Offers the task node of a shield to one sailor at a time. The base checks enforce the
 * reservation through SpecificCrew and, through Place, can refuse the node while it burns;
 * subclasses supply the remaining check and can use IsReachable for it.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

/// <summary>Taking cover behind a shield, reserved for one sailor. A new offer for another sailor replaces the reservation.</summary>
public abstract class AbstractArmorTaskTemplate(Shield shield, Crew targetCrew) : AbstractCrewTaskTemplate
{
    public readonly Shield shield = shield;
    public readonly DirectArmorNode.TaskNode taskNode = ((DirectArmorNode)shield.GraphNode!).taskNode;

    public Crew TargetCrew { get; private set; } = targetCrew;
    public override CrewNode? SpecificCrew => TargetCrew.CrewNode;
    protected override GraphNode? Place => taskNode.node;
    protected DirectArmorNode ShieldNode => (DirectArmorNode)shield.GraphNode!;

    public override bool ShouldBeRemoved() => shield.IsDestroyed || TargetCrew.IsDestroyed;
    /// <summary>
    /// The base compares Type first, which guards the cast.
    /// </summary>
    public override bool IsSameOffer(AbstractCrewTaskTemplate other) =>
        base.IsSameOffer(other) && ((AbstractArmorTaskTemplate)other).shield == shield;
    public override void TryUpdate(AbstractCrewTaskTemplate other) => TargetCrew = ((AbstractArmorTaskTemplate)other).TargetCrew;

    protected bool IsReachable(Crew crew) =>
        taskNode.node is { } cover && ShieldNode.graph.NodeReachable(crew.CrewNode.CurrentNode, cover, false, crew.CrewNode.isPlayer);

    /// <summary>
    /// The inverse of the distance makes nearer cover weigh more.
    /// </summary>
    public override float CalcWeight(Crew crew) => 1 / taskNode.ManhattanDistance(crew.CrewNode.CurrentNode);
}
