/*
 * Runs the shared item repair with the sailor's WeaponRepair, reported as Weapon.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class WeaponRepairTask(WeaponRepairTaskTemplate template, Crew crew) : AbstractItemRepairTask(template, crew, crew.WeaponRepair)
{
    protected override RepairType RepairType => RepairType.Weapon;
}
