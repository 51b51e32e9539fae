/*
 * Creates a mark for each special node it is given and recolours the marks twice a second while
 * the battle lasts. Init places the object and starts Check; CreateNode fills two maps, from node
 * to mark and from item to the nodes that serve it. Check walks the first map, and ItemDestroyed
 * uses the second to find the marks that a loss affects. OnBattleEnded only clears isCheking,
 * which Check reads.
 */
namespace Brinewake.Battle.Hud;

/// <summary>Marks the places on deck where guns are served, and highlights those that are occupied.</summary>
public sealed class WorldShipBattleUI : Component
{
    const float checkTime = 0.5f;

    public required SceneObject nodesRoot;
    public required Template<NodeHighlight> nodePrefab;
    public float nodeUiSize = 4;
    public bool showSuperNodeOnly;

    readonly Dictionary<WeaponSpecialNode, NodeHighlight> weaponSpecialNodes = [];
    readonly Dictionary<AbstractEquipment, List<WeaponSpecialNode>> weapons = [];
    bool isCheking;

    public void Init(Vector3 position)
    {
        this.Listen(BattleEvents.BattleEnded, OnBattleEnded);
        Object.Position = position;
        Run(Check());
    }

    void OnBattleEnded(object? result) => isCheking = false;

    public void CreateNode(WeaponSpecialNode specialNode)
    {
        var marker = nodePrefab.Copy(nodesRoot);
        // Takes the height of this object, so Init must have placed it first.
        marker.Init(nodeUiSize, specialNode.node.Position with { Y = Object.WorldPosition.Y }, specialNode.isPlayer);
        if (!showSuperNodeOnly) marker.ChangeType(NodeHighlight.Type.Normal);
        foreach (var served in specialNode.weaponNodes)
        {
            var nodes = weapons.TryGetValue(served.weaponNode.Item, out var known) ? known : weapons[served.weaponNode.Item] = [];
            if (!nodes.Contains(specialNode)) nodes.Add(specialNode);
        }
        marker.SetColor(NodeHighlight.State.DoesNotAffect);
        weaponSpecialNodes[specialNode] = marker;
    }

    /// <summary>Called before the graph learns of the loss.</summary>
    public void ItemDestroyed(AbstractEquipment item)
    {
        foreach (var node in weapons.GetValueOrDefault(item) ?? [])
        {
            // The lost item is still in weaponNodes and has to be left out here: a node for guns A
            // and B stays normal when A is lost.
            var isServed = node.weaponNodes.Exists(served => served.weaponNode.Item != item);
            weaponSpecialNodes[node].ChangeType(isServed ? NodeHighlight.Type.Normal : NodeHighlight.Type.None);
        }
    }

    IEnumerator<Wait> Check()
    {
        isCheking = true;
        while (isCheking)
        {
            yield return Wait.RealSeconds(checkTime);
            // After the battle ends, a last pass finds isCheking false and sets the marks to
            // DoesNotAffect before the loop stops.
            foreach (var (node, marker) in weaponSpecialNodes)
                marker.SetColor(isCheking && node.AffectsWeapon() ? NodeHighlight.State.Affects : NodeHighlight.State.DoesNotAffect);
        }
    }
}
