/*
 * Offers the kamikaze task to a sailor who stands still, whose ability reports HasCrossed and who
 * has an enemy in a neighbouring node.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class KamikazeTaskTemplate : AbstractCrewTaskTemplate
{
    public override CrewTaskType Type => CrewTaskType.Kamikaze;
    public override bool CanBeExecutedInBoarding => true;
    /// <summary>
    /// Agrees with the check below, which demands an enemy in a neighbouring node.
    /// </summary>
    public override bool CanBeExecutedWithEnemyAmongNeighbours => true;
    public override bool CanBeExecutedInFire => true;
    public override bool ShouldBeRemoved() => false;
    public override AbstractCrewTask GenerateTask(Crew crew) => new KamikazeTask(this, crew);

    protected override bool ExecuteAdditionalCheck(Crew crew) =>
        !crew.IsMoving && crew.GetBattleAbility<KamikazeAbility>() is { HasCrossed: true }
        && crew.BattleLogic.graph.GetEnemyCrewNodeFromNeighbour(crew.CrewNode) != null;
}
