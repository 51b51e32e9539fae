/*
 * Offers the repair of a gun. A WeaponRepair above zero is not enough, as CanRepairCannons has to
 * agree too. Nearer guns weigh more, by Chebyshev distance.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class WeaponRepairTaskTemplate(WeaponNode weaponNode) : AbstractItemRepairTaskTemplate(weaponNode, GameParameters.RepairCrewLimitWeapon)
{
    public override CrewTaskType Type => CrewTaskType.WeaponRepair;
    public override AbstractCrewTask GenerateTask(Crew crew) => new WeaponRepairTask(this, crew);
    protected override bool CanRepair(Crew crew) => crew.WeaponRepair > 0 && crew.CanRepairCannons;
    public override float CalcWeight(Crew crew) => 1 / itemNode.ChebyshevDistance(crew.CrewNode);
}
