/*
 * Offers the repair of an item to sailors whose UtilityRepair is above zero. The base gets the
 * crew limit for utilities, and nearer items weigh more, by Manhattan distance.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class UtilityRepairTaskTemplate(AbstractItemNode itemNode)
    : AbstractItemRepairTaskTemplate(itemNode, GameParameters.RepairCrewLimitUtility)
{
    public override CrewTaskType Type => CrewTaskType.UtilityRepair;
    public override AbstractCrewTask GenerateTask(Crew crew) => new UtilityRepairTask(this, crew);
    protected override bool CanRepair(Crew crew) => crew.UtilityRepair > 0;
    public override float CalcWeight(Crew crew) => 1 / itemNode.ManhattanDistance(crew.CrewNode);
}
