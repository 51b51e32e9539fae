/*
 * Offers the repair of one item until it is destroyed or whole. Holders are counted by callers
 * through IncreaseTaskHolders and DecreaseTaskHolders, which must be paired or the limit goes
 * wrong.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

/// <summary>Repairing one item, by a limited number of sailors.</summary>
public abstract class AbstractItemRepairTaskTemplate(AbstractItemNode itemNode, int crewLimit) : AbstractCrewTaskTemplate
{
    public readonly AbstractItemNode itemNode = itemNode;
    int crewCurrent;

    public void IncreaseTaskHolders() => crewCurrent++;
    public void DecreaseTaskHolders() => crewCurrent--;

    protected abstract bool CanRepair(Crew crew);
    public override bool ShouldBeRemoved() => itemNode.Item.IsDestroyed || itemNode.Item.IsFullyRepaired;

    public override bool IsSameOffer(AbstractCrewTaskTemplate other) =>
        base.IsSameOffer(other) && ((AbstractItemRepairTaskTemplate)other).itemNode == itemNode;

    protected override bool ExecuteAdditionalCheck(Crew crew)
    {
        // A holder is already in crewCurrent: with a limit of two and both places taken, the count
        // below would refuse him his own task.
        if (crew.currentTask?.Template == this) return true;
        var node = crew.CrewNode;
        if (!CanRepair(crew) || node.LinkedItemNode != null || itemNode.isPlayer != node.isPlayer || crewCurrent >= crewLimit) return false;
        // Only sailors with RepairLimits are bound by the item's health.
        if (crew.GetBattleAbility<RepairLimits>() is { } limits && !limits.HPBelowLimit(itemNode.Item)) return false;
        return node.graph.HasFreeNodeNearItem(itemNode, node.CurrentNode, node.isPlayer);
    }
}
