/*
 * Walks a sailor to the place that belongs to a shield. Shield, place and sailor are read from the
 * template on each use, so the task stops being executable when the template names another
 * TargetCrew.
 */
namespace Brinewake.Battle.Crews.Tasks;

public abstract class AbstractArmorTask(AbstractArmorTaskTemplate armorTemplate, Crew crew) : AbstractMovingCrewTask(armorTemplate, crew)
{
    public Shield Shield => armorTemplate.shield;
    public DirectArmorNode.TaskNode TaskNode => armorTemplate.taskNode;
    public override GraphNode? TargetNode => TaskNode.node;

    public override bool CanBeExecuted() =>
        !Shield.IsDestroyed && armorTemplate.TargetCrew == Crew && !Graph.HasEnemyCrewInNeighbourNodes(Node) && base.CanBeExecuted();

    public override string DebugInfo => $"{base.DebugInfo} {TargetNode?.coords}";
}
