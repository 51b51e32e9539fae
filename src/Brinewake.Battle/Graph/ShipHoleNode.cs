/*
 * Tracks the remaining damage of one hole and decides which sailors may repair it and where they
 * stand. The constructor collects the working places around the node once; the sailor limit, the
 * reachability check and the choice of a place all draw on that list. Damage changes go through
 * IncreaseDamage and DecreaseDamage, which notify listeners, while derived classes can replace the
 * rules for places, limit and covered nodes.
 */
namespace Brinewake.Battle.Graph;

/// <summary>Damage to the hull that can be repaired from the deck.</summary>
public class ShipHoleNode
{
    public readonly GraphNode node;
    public readonly bool isPlayer;
    protected readonly BattleGraph graph;
    public readonly List<GraphNode> nearNodes = [];
    public event Action<float>? onRemainingDamageChanged;
    public int sailorsLimit, sailorsCurrent;
    /// <summary>Appearance and number of sailors depend on the remaining damage.</summary>
    public ShipHoleSettings? settings;
    /// <summary>Counted like the health of the hull, so that both are restored at the same time.</summary>
    Health damage;

    public ShipHoleNode(GraphNode node, BattleGraph graph, float damage)
    {
        (this.node, this.graph, this.damage) = (node, graph, new(damage));
        isPlayer = node.OnPlayerShip;
        foreach (var near in graph.nodes)
            if (!near.isSink && GraphNode.OnSameShip(near, node) && IsWorkingPlace(near)) nearNodes.Add(near);
        UpdateSailorsLimit();
    }

    public float Damage => damage.Left;
    public bool IsRepaired => Damage <= 0;

    /// <summary>
    /// The base constructor calls this, so an override runs before the constructor body of its own
    /// class.
    /// </summary>
    protected virtual bool IsWorkingPlace(GraphNode near) => near.IsNear(node);

    protected virtual void UpdateSailorsLimit()
    {
        // With 25 damage and a modifier of 10, three sailors are wanted, but a cap of 2 allows
        // only 2. The result can raise the limit but not lower it, and an infinite quotient, as
        // from a modifier of zero, leaves it unchanged.
        var wanted = MathF.Ceiling(Damage / GameParameters.shipHoleSailorsModifier);
        var cap = Math.Min(nearNodes.Count, GameParameters.shipHoleSailorsLimit);
        if (!float.IsInfinity(wanted)) sailorsLimit = Math.Max(sailorsLimit, Math.Min((int)wanted, cap));
    }

    public void IncreaseDamage(float value)
    {
        var old = Damage;
        damage = new(old + value);
        onRemainingDamageChanged?.Invoke(Damage);
        // Comes after the event, so listeners still see the old limit. Without settings the limit
        // stays as it is.
        if (settings != null && settings.GetHoleTemplate(old) != settings.GetHoleTemplate(Damage)) UpdateSailorsLimit();
    }

    public void DecreaseDamage(float value)
    {
        damage.Lose(value);
        onRemainingDamageChanged?.Invoke(Damage);
    }

    /// <summary>A sailor who already works here may continue even when the limit is reached.</summary>
    public bool CanBeRepairedBy(CrewNode crewNode)
    {
        if (crewNode.isPlayer != isPlayer) return false;
        var worksHere = crewNode.crew.currentTask is ShipRepairTask task && task.Hole == this;
        if (!worksHere && sailorsCurrent >= sailorsLimit) return false;
        foreach (var near in nearNodes)
            if (IsReachable(near, crewNode)) return true;
        return false;
    }

    bool IsReachable(GraphNode near, CrewNode crewNode) => graph.CanStayAt(near, crewNode.CurrentNode, isPlayer);

    public GraphNode? GetNearestNode(CrewNode crewNode) => Hottest(crewNode, near => IsReachable(near, crewNode));

    protected GraphNode? Hottest(CrewNode crewNode, Func<GraphNode, bool> filter)
    {
        GraphNode? best = null;
        // The filter runs only for a place that would beat the best so far, which saves
        // reachability checks. Among equal places the first in the list wins, and null means that
        // none passed.
        foreach (var near in nearNodes)
            if ((best == null || IsBetter(near, best, crewNode.CurrentNode)) && filter(near)) best = near;
        return best;
    }

    static bool IsBetter(GraphNode node, GraphNode best, GraphNode from) =>
        node.temperature > best.temperature
        || node.temperature == best.temperature && node.ChebyshevDistance(from) < best.ChebyshevDistance(from);

    public bool Contains(GraphNode other) => !IsRepaired && Covers(other);
    protected virtual bool Covers(GraphNode other) => other == node;
}
