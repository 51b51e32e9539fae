/*
 * Offers a sailor the place behind a shield. A sailor already on this task skips the reachability
 * test, and one who prefers attack takes cover only when no nearest enemy is found.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class HideBehindShieldTaskTemplate(Shield shield, Crew targetCrew) : AbstractArmorTaskTemplate(shield, targetCrew)
{
    public override CrewTaskType Type => CrewTaskType.HideBehindShield;
    public override AbstractCrewTask GenerateTask(Crew crew) => new HideBehindShieldTask(this, crew);

    /// <summary>
    /// The shield needs a user on the same ship as the place, so the offer lapses when he leaves
    /// the shield or the ship.
    /// </summary>
    public override bool ShouldBeRemoved() =>
        base.ShouldBeRemoved() || taskNode.node == null || ShieldNode.crewNode is not { } user
        || !GraphNode.OnSameShip(user.CurrentNode, taskNode.node);

    /// <summary>While somebody else occupies the place, the sailor does other work.</summary>
    protected override bool ExecuteAdditionalCheck(Crew crew) =>
        (crew.currentTask?.Template == this || IsReachable(crew))
        && (!crew.PreferAttackToShield || crew.BattleLogic!.graph.SelectNearestEnemyCrew(crew.CrewNode) == null);
}
