namespace Brinewake.Battle.Graph;

/// <summary>A hole that covers the node it hits and all nodes around it.</summary>
public sealed class HugeShipHoleNode(GraphNode node, BattleGraph graph, float damage) : ShipHoleNode(node, graph, damage)
{
    const int Sailors = 16;

    protected override bool IsWorkingPlace(GraphNode near) => near.ChebyshevDistance(node) == 1;
    protected override void UpdateSailorsLimit() => sailorsLimit = Sailors;
    protected override bool Covers(GraphNode other) => GraphNode.OnSameShip(other, node) && other.ChebyshevDistance(node) <= 0.5f;

    /// <summary>Where somebody standing in the hole can escape to.</summary>
    public GraphNode? GetNodeForSave(CrewNode crewNode) => Hottest(crewNode, static near => near.Free && !near.isSink);
}
