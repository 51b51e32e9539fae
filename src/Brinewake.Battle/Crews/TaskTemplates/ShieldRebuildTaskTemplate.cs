/*
 * Offers the rebuilding of one destroyed shield and lapses once the shield stands again. The
 * ability has to accept this shield. After that, either the sailor already works on this offer, or
 * nobody does and FindPlace finds him a node.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class ShieldRebuildTaskTemplate(DirectArmorNode shieldNode) : AbstractCrewTaskTemplate
{
    public readonly DirectArmorNode shieldNode = shieldNode;

    /// <summary>
    /// While this is set, only a sailor whose current task came from this template passes the
    /// check.
    /// </summary>
    public bool IsInProgress { get; set; }
    public override CrewTaskType Type => CrewTaskType.ShieldRebuild;
    public override bool ShouldBeRemoved() => !shieldNode.armor.IsDestroyed;
    public override AbstractCrewTask GenerateTask(Crew crew) => new ShieldRebuildTask(this, crew);
    public override bool IsSameOffer(AbstractCrewTaskTemplate other) => other is ShieldRebuildTaskTemplate its && its.shieldNode == shieldNode;
    public override float CalcWeight(Crew crew) => 1 / shieldNode.ChebyshevDistance(crew.CrewNode.CurrentNode);

    protected override bool ExecuteAdditionalCheck(Crew crew) =>
        crew.GetBattleAbility<ShieldRebuildAbility>() is { } ability && ability.CanBeAppliedTo(shieldNode)
        && (crew.currentTask?.Template == this || !IsInProgress && FindPlace(crew.CrewNode) != null);

    /// <summary>Prefers a place behind the shield, then beside it, then in front of it.</summary>
    public GraphNode? FindPlace(CrewNode sailor)
    {
        var shield = shieldNode.CurrentNode;
        // X is mirrored for the other ship, so one list of offsets serves the shields of both
        // sides.
        var scale = new Vector2(shield.OnPlayerShip ? BattleGraph.Step : -BattleGraph.Step, BattleGraph.Step);
        GraphNode? best = null;
        var row = float.MaxValue;
        foreach (var offset in BattleGraph.slotBorderOffsets)
        {
            // The preference for a row relies on offsets that come in ascending X. Once a node is
            // found in row -1, an offset with X 0 is skipped, and within the same row only a
            // strictly nearer node replaces the best.
            if (offset.X > row || sailor.graph.GetNode(shield.coords + offset * scale) is not { } node) continue;
            if (best != null && sailor.ChebyshevDistance(node) >= sailor.ChebyshevDistance(best)) continue;
            if (!sailor.graph.NodeReachable(sailor.CurrentNode, node, false, shieldNode.isPlayer)) continue;
            (best, row) = (node, offset.X);
        }
        return best;
    }
}
