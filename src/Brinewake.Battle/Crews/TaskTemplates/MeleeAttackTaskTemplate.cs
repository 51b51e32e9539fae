/*
 * Offers a melee fight when the sailor can strike at least one enemy from where he stands. The
 * check fills the target list and GenerateTask reads it, so GenerateTask has to follow a
 * successful check of the same sailor.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class MeleeAttackTaskTemplate : AbstractCrewTaskTemplate
{
    /// <summary>The enemies within reach of the sailor who was checked last.</summary>
    readonly List<AbstractItemNode> targets = [];

    public override CrewTaskType Type => CrewTaskType.MeleeAttack;
    public override bool CanBeExecutedInBoarding => true;
    public override bool CanBeExecutedWithEnemyAmongNeighbours => true;
    public override bool CanBeExecutedInFire => true;
    public override bool ShouldBeRemoved() => false;

    protected override bool ExecuteAdditionalCheck(Crew crew)
    {
        // In a shared node only a sailor who is already fighting may go on.
        if (crew.CrewNode.CurrentNode.CrewCountInNode > 1 && crew.currentTask is not MeleeAttackTask) return false;
        UpdateAttackTargets(crew);
        return targets.Count > 0;
    }

    void UpdateAttackTargets(Crew crew)
    {
        targets.Clear();
        // The list is cleared before this return, so no enemy of an earlier sailor stays in it.
        if (!crew.BattleLogic!.graph.MayMeetEnemies(crew.CrewNode)) return;
        foreach (var other in crew.BattleLogic.graph.crewNodes)
            if (crew.CrewNode.CanAttackInMelee(other)) targets.Add(other);
    }

    public override AbstractCrewTask GenerateTask(Crew crew)
    {
        // The first entry becomes the target, so the order matters only from two entries up.
        if (targets.Count > 1) Utils.OrderTargetsByWeight(crew.CrewNode, targets);
        return new MeleeAttackTask(this, crew, (CrewNode)targets[0]);
    }
}
