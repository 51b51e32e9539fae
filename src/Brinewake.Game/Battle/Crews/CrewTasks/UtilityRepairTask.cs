/*
 * Hands the crew's UtilityRepair to the shared repair task, as a repair of type Shield.
 */
namespace Brinewake.Battle.Crews.CrewTasks;

public sealed class UtilityRepairTask(UtilityRepairTaskTemplate template, Crew crew) : AbstractItemRepairTask(template, crew, crew.UtilityRepair)
{
    protected override RepairType RepairType => RepairType.Shield;
}
