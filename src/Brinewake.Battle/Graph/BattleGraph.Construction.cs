/*
 * Turns two equipped ships into one graph of nodes and places the crew on it. The player's ship
 * lies at negative X and the enemy's at positive X, so offsets are mirrored between them. Each
 * slot lays its nodes before the item based there gets its own, and later steps look nodes up by
 * coordinates. Crew placement needs the weapon places and shields to be known, and it comes before
 * the captains' points and the edge length, which read where the sailors ended up. Many searches
 * take the first match in a list, so the order of filling settles ties.
 */
namespace Brinewake.Battle.Graph;

public sealed partial class BattleGraph
{
    /// <summary>Builds the graph over two equipped ships. The order of these steps decides ties throughout the battle.</summary>
    public BattleGraph(Ship playerShip, Ship enemyShip) : this()
    {
        ShipToNodes(playerShip, true);
        ShipToNodes(enemyShip, false);
        foreach (var item in itemNodes) item.InitCollisionNodes(item.Item.GetCollisionOffsets(), item.isPlayer ? 1 : -1, 1);
        foreach (var weapon in weaponNodes) CollectWeaponSpecialNodes(weapon);
        SetupNodesTemperature();
        foreach (var item in itemNodes) CollectNearNodes(item);
        foreach (var weapon in weaponNodes) SetupWeaponShootPoint(weapon);
        foreach (var crew in crewNodes) PlaceCrew(crew);
        playerCaptainSpawnPoint = FindCaptainSpawnPoint(true);
        enemyCaptainSpawnPoint = FindCaptainSpawnPoint(false);
        CalcEdgeWorldLength();
    }

    void ShipToNodes(Ship ship, bool isPlayer)
    {
        var grid = ship.shipObject!.equipmentGrid;
        var profile = isPlayer ? UserProfile.battleParameters!.playerProfile : null;
        foreach (var slot in ship.Slots)
        {
            // The enemy has no profile, so all his slots count. On the player's ship a slot
            // without its upgrade lays no nodes; what exists there comes from neighbouring slots
            // that share the border.
            if (profile != null && !profile.HasShipUpgrade(ship.Data.templateId, slot.requiredUpgrade)) continue;
            foreach (var item in slot.Equipment) AddSlotLayer(slot, item, grid, isPlayer);
        }
    }

    void AddSlotLayer(Slot slot, AbstractEquipment? item, ShipEquipmentGrid grid, bool isPlayer)
    {
        var center = SlotToNodeCoords(slot.coords, grid.ColumnsCount, isPlayer);
        var anchor = grid.GetCellTransform(slot.coords);
        // Destroyed items and sailors do not close their nodes. A wide item's offsets count from
        // its base slot, which need not be the slot being laid.
        var sinks = item is { IsDestroyed: false } and not Crew;
        var itemBase = sinks ? SlotToNodeCoords(item!.BaseSlot!.coords, grid.ColumnsCount, isPlayer) : default;
        var scale = GetNodeOffsetSacle(isPlayer);
        for (var dy = -Step; dy <= Step; dy += Step)
            for (var dx = -Step; dx <= Step; dx += Step)
            {
                var coords = center + new Vector2(dx, dy);
                var offset = coords - itemBase;
                // The match is exact: a rounding difference between the computed offset and
                // nodeOffsets would leave the node walkable.
                var sink = sinks && Array.IndexOf(item!.Data.nodeOffsets, new(scale.X * offset.X, offset.Y)) >= 0;
                AddNode(coords.X, coords.Y, anchor, dx * grid.cellSize, 0, dy * grid.cellSize, sink);
            }
        // A wide item can turn up in several slots, and the base slot test keeps it to one item
        // node. This follows the loop because CreateItemNode needs the centre node.
        if (item is { IsDestroyed: false } && item.BaseSlot == slot) CreateItemNode(item, center, scale);
    }

    /// <summary>Neighbouring slots share nodes. An existing node is not replaced, but may become a sink.</summary>
    public void AddNode(float x, float y, SceneObject anchor, float offsetX, float offsetY, float offsetZ, bool isSink)
    {
        var coords = new Vector2(x, y);
        if (GetNode(coords) is { } existing)
        {
            // The slot that creates a node decides its anchor; later slots can close the node but
            // not open it again.
            if (isSink && !existing.isSink) MakeNodeSink(existing);
            return;
        }
        var node = new GraphNode(this, coords, new(offsetX, offsetY, offsetZ), isSink) { Index = nodes.Count };
        node.SetAnchor(anchor);
        // Linking comes before the node enters the list, so it does not meet itself there. A sink
        // gets no links.
        if (!isSink) LinkWithNeighbours(node);
        nodes.Add(node);
        nodesCache[coords] = node;
        Changed();
    }

    void LinkWithNeighbours(GraphNode node)
    {
        foreach (var other in nodes)
        {
            if (other.isSink || !other.IsNear(node)) continue;
            node.AddNeighbour(other);
            other.AddNeighbour(node);
        }
    }

    public AbstractItemNode CreateItemNode(AbstractEquipment item, Vector2 nodeCoords, Vector3 nodeOffsetScale)
    {
        var node = GetNode(nodeCoords)!;
        AbstractItemNode itemNode = item switch
        {
            Weapon weapon => Listed(weaponNodes, new WeaponNode(weapon, node, this)),
            Crew crew => new CrewNode(crew, node, this),
            Shield shield when item.Data.Type == ItemType.ArmorDirect => Listed(armorNodes, new DirectArmorNode(shield, node, this)),
            _ => new ItemNode(item, node, this),
        };
        itemNode.SetOffsets(item.Data.nodeOffsets, nodeOffsetScale.X, nodeOffsetScale.Y);
        // AddCrewNode puts the sailor into itemNodes too, so adding him here as well would list
        // him twice.
        if (itemNode is CrewNode crewNode) AddCrewNode(crewNode, false);
        else itemNodes.Add(itemNode);
        return itemNode;
    }

    static T Listed<T>(List<T> list, T node)
    {
        list.Add(node);
        return node;
    }

    public void AddCrewNode(CrewNode crewNode, bool isResurrection)
    {
        crewNodes.Add(crewNode);
        itemNodes.Add(crewNode);
        Changed();
        // A resurrected sailor is listed, but this call does not count him as standing at his
        // node.
        if (!isResurrection) crewNode.CurrentNode.AddStandingCrew(crewNode);
    }

    void CollectWeaponSpecialNodes(WeaponNode weaponNode)
    {
        if (weaponNode.weapon.settings is not WeaponSettings settings) return;
        var center = weaponNode.CurrentNode.coords;
        // Positive X offsets point at the other ship: with an offset of 0.5, a gun at X = -2 gets
        // -1.5 and one at X = 2 gets 1.5.
        var sign = center.X > 0 ? -1 : 1;
        for (var i = 0; i < settings.crewSpecialPoints.Length; i++)
        {
            var point = settings.crewSpecialPoints[i];
            var coords = center + new Vector2(sign * point.OffsetGraph.X, point.OffsetGraph.Y);
            var node = GetNode(coords) ?? throw new InvalidOperationException($"Не нашли узел для специального слота пушки. {coords}");
            // Two guns may use the same place. It is then created once, with the first gun's side
            // and param, and each gun joins it under its own point number i.
            var place = weaponSpecialNodes.Find(place => SamePlace(place.nodeCoords, coords));
            if (place == null)
            {
                var slotCoords = center + SideHelper.ToDirectionVector(point.side, weaponNode.isPlayer);
                weaponSpecialNodes.Add(place = new(node, GetNode(slotCoords), point.param, coords, weaponNode.isPlayer));
            }
            place.AddWeapon(weaponNode, i);
        }
        weaponNode.places.AddRange(weaponSpecialNodes.Where(place => place.WeaponContains(weaponNode)));
    }

    /// <summary>Sailors prefer warm nodes. The temperature rises with the distance from the other ship, and items can change it.</summary>
    void SetupNodesTemperature()
    {
        var changes = CollectTemperatureChangesInfo();
        var (maxPlayer, maxEnemy) = (0.25f, 0.25f);
        foreach (var node in nodes)
            if (node.OnPlayerShip) maxPlayer = MathF.Max(maxPlayer, -node.coords.X);
            else maxEnemy = MathF.Max(maxEnemy, node.coords.X);
        foreach (var node in nodes)
        {
            if (node.isSink) continue;
            var depth = (node.OnPlayerShip ? maxPlayer : maxEnemy) - 0.25f;
            // With the deepest node at 4.25, depth is 4, and a node at X = -2.25 gets (2.25 -
            // 0.25) / 4 = 0.5. If no node lies deeper than 0.25, depth is 0 and the division is
            // avoided.
            node.temperature = depth == 0 ? 0 : Math.Clamp((MathF.Abs(node.coords.X) - 0.25f) / depth, 0, 1);
            // Added after the clamp, so an item can push the result below 0 or above 1.
            node.temperature += changes.GetValueOrDefault(node.coords);
        }
    }

    Dictionary<Vector2, int> CollectTemperatureChangesInfo()
    {
        var changes = new Dictionary<Vector2, int>();
        foreach (var item in itemNodes)
            foreach (var point in item.Item.settings?.temperaturePoints ?? [])
            {
                var at = item.CurrentNode.coords;
                var coords = at + new Vector2(at.X > 0 ? point.offset.X : -point.offset.X, point.offset.Y);
                // Points that land on the other ship or on X = 0 are dropped: an item at X = 2
                // with offset -3 gives -1, and the product is negative. Overlapping points add up.
                if (at.X * coords.X > 0) changes[coords] = changes.GetValueOrDefault(coords) + point.temperature;
            }
        return changes;
    }

    /// <summary>Finds the nodes from which the crew can work on an item.</summary>
    void CollectNearNodes(AbstractItemNode item)
    {
        if (item is CrewNode) return;
        // Nodes without neighbours are left out, since no link leads to them. The links must
        // therefore be complete by now.
        foreach (var node in nodes)
            if (GraphNode.OnSameShip(node, item.CurrentNode) && node.Neighbours.Count > 0 && item.ChebyshevDistance(node) == Step)
                item.AddNearNode(node);
    }

    void SetupWeaponShootPoint(WeaponNode weaponNode)
    {
        var point = (weaponNode.weapon.settings as WeaponSettings)?.shootPoint ?? default;
        // Here positive X points away from the other ship, the reverse of crewSpecialPoints.
        // Without weapon settings the offset is zero and the gun shoots from its own node.
        weaponNode.SetShootNode(GetNode(weaponNode.CurrentNode.coords + new Vector2(weaponNode.isPlayer ? -point.X : point.X, point.Y)));
    }

    void PlaceCrew(CrewNode crewNode)
    {
        var start = crewNode.CurrentNode;
        if (GetLinkedItem(crewNode) is not { } linked) return;
        // He is taken off before the move and entered again at the end; otherwise the old node
        // would go on counting him and mislead the sailors placed next.
        start.RemoveCrew(crewNode);
        // A wide shield covers only one sailor; others standing at it are free for other work.
        if (linked is not DirectArmorNode { taskNode.node.Free: false }) crewNode.SetLinkedItemNode(linked);
        if (linked is DirectArmorNode { taskNode: { node: { Free: true } cover } task })
        {
            crewNode.MoveTo(cover);
            crewNode.PlaceModel(task.WorldPosition);
        }
        else if (linked is WeaponNode weapon && GetNearestEmptyWeaponSpecialNode(weapon, start) is { } place)
        {
            crewNode.MoveTo(place.node);
            crewNode.PlaceModel(place.CalcPosition());
        }
        else
        {
            crewNode.MoveTo(GetNodeInSlotForCrewPlace(start));
            crewNode.ForceModelPosition();
        }
        crewNode.CurrentNode.AddStandingCrew(crewNode);
    }

    AbstractItemNode? GetLinkedItem(CrewNode crewNode) =>
        itemNodes.Find(item => item is not CrewNode && item.NodeInShape(crewNode.CurrentNode));

    public WeaponSpecialNode? GetNearestEmptyWeaponSpecialNode(WeaponNode weaponNode, GraphNode from)
    {
        WeaponSpecialNode? best = null;
        foreach (var place in weaponSpecialNodes)
            if (place.WeaponContains(weaponNode) && GetItemNode(place.node) == null
                && (best == null || place.node.ManhattanDistance(from) < best.node.ManhattanDistance(from)))
                best = place;
        return best;
    }

    public GraphNode GetNodeInSlotForCrewPlace(GraphNode slotCenter)
    {
        if (!slotCenter.isSink) return slotCenter;
        GraphNode? fallback = null;
        var factor = new Vector2(slotCenter.OnPlayerShip ? Step : -Step, Step);
        // The order of slotBorderOffsets is the order of preference. Places at guns and shields
        // are taken only if no plain node is empty.
        foreach (var offset in slotBorderOffsets)
        {
            if (GetNode(slotCenter.coords + offset * factor) is not { isSink: false } node || GetItemNode(node) != null) continue;
            if (GetWeaponSpecialNode(node) == null && !IsDirectArmorTaskNode(node)) return node;
            fallback ??= node;
        }
        return fallback ?? throw new InvalidOperationException("All nodes in the slot are occupied.");
    }

    Vector2 FindCaptainSpawnPoint(bool isPlayer)
    {
        // The X result has no sign on either ship, as IsNearerToLine expects. The Y range starts
        // at 0, so items at Y 1 and 3 give (0 + 3) / 2 = 1.5.
        var (far, low, high) = (0f, 0f, 0f);
        foreach (var item in itemNodes)
        {
            var at = item.CurrentNode.coords;
            if (at.X < 0 != isPlayer) continue;
            (far, low, high) = (MathF.Max(far, MathF.Abs(at.X) + Step), MathF.Min(low, at.Y), MathF.Max(high, at.Y));
        }
        return new(far, (low + high) / 2);
    }

    void CalcEdgeWorldLength()
    {
        // The first sailor's node serves as the sample. Without a sailor or a straight neighbour
        // worldEdgeLength keeps the value it had.
        if (crewNodes.Count == 0) return;
        var node = crewNodes[0].CurrentNode;
        if (node.Neighbours.Find(next => next.coords.X == node.coords.X || next.coords.Y == node.coords.Y) is not { } straight) return;
        var way = Vector3.Abs(node.Position - straight.Position);
        worldEdgeLength = MathF.Max(way.X, way.Z);
    }
}
