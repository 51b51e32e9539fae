/*
 * Offers shooting whenever CanShoot agrees, also during boarding and with an enemy beside the
 * sailor. Unlike the melee offer, it leaves the base rule for fire as it is.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class RangeAttackTaskTemplate : AbstractCrewTaskTemplate
{
    public override CrewTaskType Type => CrewTaskType.RangeAttack;
    public override bool CanBeExecutedInBoarding => true;
    public override bool CanBeExecutedWithEnemyAmongNeighbours => true;
    public override bool ShouldBeRemoved() => false;
    public override AbstractCrewTask GenerateTask(Crew crew) => new RangeAttackTask(this, crew);
    protected override bool ExecuteAdditionalCheck(Crew crew) => crew.CanShoot();
}
