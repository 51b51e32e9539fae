/*
 * Runs the shared item repair with the sailor's UtilityRepair, reported as Shield.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class UtilityRepairTask(UtilityRepairTaskTemplate template, Crew crew) : AbstractItemRepairTask(template, crew, crew.UtilityRepair)
{
    protected override RepairType RepairType => RepairType.Shield;
}
