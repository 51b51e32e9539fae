/*
 * Offers one fire on one ship to be put out, until it is extinguished. Since CanBeExecutedInFire
 * is true, the base checks skip their tests for burning nodes; an enemy beside the sailor can
 * still rule him out.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class FireExtinguishTaskTemplate(Ship ship, FireNode fireNode) : AbstractCrewTaskTemplate
{
    readonly Ship ship = ship;
    public readonly FireNode fireNode = fireNode;

    public override CrewTaskType Type => CrewTaskType.FireExtinguish;
    public override bool CanBeExecutedInBoarding => true;
    public override bool CanBeExecutedInFire => true;
    public override bool ShouldBeRemoved() => fireNode.Extinguished;
    public override AbstractCrewTask GenerateTask(Crew crew) => new FireExtinguishTask(this, crew);
    public override bool IsSameOffer(AbstractCrewTaskTemplate other) =>
        other is FireExtinguishTaskTemplate its && its.fireNode == fireNode && its.ship == ship;
    public override float CalcWeight(Crew crew) => 1 / fireNode.node.ManhattanDistance(crew.CrewNode.CurrentNode);

    protected override bool ExecuteAdditionalCheck(Crew crew)
    {
        if (crew.currentTask is FireExtinguishTask task && task.Fire == fireNode) return true;
        // The comparison keeps sailors to their own side: a player's sailor passes where IsEnemy
        // is false, an enemy's where it is true.
        return crew.FireExtinguishTime > 0 && crew.CrewNode.isPlayer != ship.IsEnemy && fireNode.CanBeRepairedBy(crew.CrewNode);
    }
}
