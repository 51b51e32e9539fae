/*
 * Offers shooting from behind a shield. The place has to be reachable even for a sailor who
 * already has this task.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class ShootBehindShieldTaskTemplate(Shield shield, Crew targetCrew) : AbstractArmorTaskTemplate(shield, targetCrew)
{
    public override CrewTaskType Type => CrewTaskType.ShootBehindShield;
    public override AbstractCrewTask GenerateTask(Crew crew) => new ShootBehindShieldTask(this, crew);

    protected override bool ExecuteAdditionalCheck(Crew crew) => crew.CanShoot() && IsReachable(crew);
}
