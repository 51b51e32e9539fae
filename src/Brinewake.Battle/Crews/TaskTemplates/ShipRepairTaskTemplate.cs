/*
 * Offers a sailor the repair of one hole. IsWorkOf links the weight and the check: whoever already
 * works on the hole gets infinite weight and skips the RepairLimits test, so passing the limit
 * halfway does not stop him. Others are weighed by nearness, capped at float.MaxValue so that a
 * hole underfoot still ranks below a chosen one.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class ShipRepairTaskTemplate(Ship ship, ShipHoleNode holeNode) : AbstractCrewTaskTemplate
{
    public readonly Ship ship = ship;
    public readonly ShipHoleNode holeNode = holeNode;

    public override CrewTaskType Type => CrewTaskType.ShipRepair;
    public override bool ShouldBeRemoved() => holeNode.IsRepaired;
    public override AbstractCrewTask GenerateTask(Crew crew) => new ShipRepairTask(this, crew);
    public override bool IsSameOffer(AbstractCrewTaskTemplate other) =>
        other is ShipRepairTaskTemplate its && its.holeNode == holeNode && its.ship == ship;

    /// <summary>
    /// A sailor keeps the hole he has chosen, even while crossing another. Otherwise he would turn back and forth between two holes.
    /// </summary>
    public override float CalcWeight(Crew crew) =>
        IsWorkOf(crew) ? float.PositiveInfinity : MathF.Min(1 / holeNode.node.ManhattanDistance(crew.CrewNode.CurrentNode), float.MaxValue);

    /// <summary>
    /// Compares the holes and not the templates, so another template for the same hole counts as
    /// the same work.
    /// </summary>
    bool IsWorkOf(Crew crew) => crew.currentTask is ShipRepairTask task && task.Hole == holeNode;

    protected override bool ExecuteAdditionalCheck(Crew crew)
    {
        // These conditions also bind a sailor who is already at work.
        if (crew.ShipRepair <= 0 || !crew.CanRepairShip || crew.CrewNode.LinkedItemNode != null || !holeNode.CanBeRepairedBy(crew.CrewNode))
            return false;
        return IsWorkOf(crew) || crew.GetBattleAbility<RepairLimits>() is not { } limits || limits.HPBelowLimit(ship);
    }
}
