/*
 * Represents a shield on a deck together with the place where a sailor takes cover. The
 * constructor derives that place from the shield's settings, and UsedByCrew tells whether somebody
 * has actually taken cover there.
 */
namespace Brinewake.Battle.Graph;

public sealed class DirectArmorNode : AbstractItemNode
{
    public readonly Shield armor;
    public readonly TaskNode taskNode;
    /// <summary>The sailor assigned to take cover here.</summary>
    public CrewNode? crewNode;

    public DirectArmorNode(Shield armor, GraphNode currentNode, BattleGraph graph) : base(armor, currentNode, graph)
    {
        this.armor = armor;
        var offset = (armor.settings as DirectArmorSettings)?.taskPoint.OffsetGraph ?? default;
        // Mirrors the offset: (-0.5, 0) leads from X -1.25 to -1.75 on the player's deck and from
        // 1.25 to 1.75 on the enemy's.
        if (!currentNode.OnPlayerShip) offset.X = -offset.X;
        taskNode = new(this, graph.GetNode(currentNode.coords + offset));
    }

    public override AbstractEquipment Item => armor;
    public GraphNode EquipSlotNode => CurrentNode;
    public bool UsedByCrew() => taskNode.node != null && graph.GetItemNode(taskNode.node) is CrewNode user && user.InDirectArmorSpecialNode();

    /// <summary>The place behind the shield. It cannot be reached if its node is null.</summary>
    public sealed class TaskNode(DirectArmorNode shield, GraphNode? node)
    {
        public readonly GraphNode? node = node;
        public SceneObject? worldAnchor => (shield.armor.Model as ShieldBattleModel)?.taskPoint;
        public Vector3 WorldPosition => worldAnchor?.WorldPosition ?? node!.Position;
        /// <summary>
        /// Without a node the distance is the largest float, so such a place loses a nearest
        /// search.
        /// </summary>
        public float ManhattanDistance(GraphNode from) => node?.ManhattanDistance(from) ?? float.MaxValue;
    }
}
