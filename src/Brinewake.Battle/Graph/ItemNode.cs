/*
 * Puts equipment on the graph with just the behaviour inherited from AbstractItemNode.
 */
namespace Brinewake.Battle.Graph;

public sealed class ItemNode(AbstractEquipment item, GraphNode currentNode, BattleGraph graph) : AbstractItemNode(item, currentNode, graph)
{
    public readonly AbstractEquipment item = item;
    public override AbstractEquipment Item => item;
}
