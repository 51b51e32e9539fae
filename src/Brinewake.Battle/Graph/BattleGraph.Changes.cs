/*
 * Changes the graph while a battle runs: holes and fires appear, items are destroyed or return,
 * and sailors are summoned or moved at once. New holes and fires are first matched against
 * existing ones, and the result tells the caller whether a model and a task are still needed.
 * OnItemDestroyed keeps itemNodes and the lists by kind in step, frees sailors linked to the item,
 * and then informs listeners. Cells of destroyed items become walkable but remain sinks, except
 * those of shields, which wait for boarding.
 */
namespace Brinewake.Battle.Graph;

public sealed partial class BattleGraph
{
    // ---- holes and fires

    /// <summary>Null if the damage was added to an existing hole.</summary>
    public ShipHoleNode? AddShipHoleNode(GraphNode node, float damage, bool onPlayerShip)
    {
        var (hole, created) = CreateHoleNode(node, damage);
        return created ? hole : null;
    }

    public (ShipHoleNode hole, bool created) CreateHoleNode(GraphNode node, float damage)
    {
        // The search uses the final node, because moving the hole may bring it into one that
        // already exists.
        var target = TryReplaceHoleNode(node);
        if (shipHoleNodes.Find(hole => hole.Contains(target)) is { } existing)
        {
            existing.IncreaseDamage(damage);
            return (existing, false);
        }
        var hole = new ShipHoleNode(target, this, damage);
        shipHoleNodes.Add(hole);
        return (hole, true);
    }

    /// <summary>A hole under a large item could never be repaired, so it is moved towards the other ship until it can be reached.</summary>
    public GraphNode TryReplaceHoleNode(GraphNode node)
    {
        var at = node;
        // Each round moves one Step towards X = 0, from either side: 3 Steps becomes 2, and -3
        // becomes -2. Leaving the ship without finding a place ends in the exception below.
        while (at != null && GraphNode.OnSameShip(at, node) && !NodeIsSuitableForHole(at))
            at = GetNode(new(at.coords.X - MathF.Sign(at.coords.X) * Step, at.coords.Y));
        return at != null && GraphNode.OnSameShip(at, node) ? at : throw new InvalidOperationException("Не нашли узел для пробоины.");
    }

    public bool NodeIsSuitableForHole(GraphNode node)
    {
        if (!node.isSink) return true;
        // Neighbours are looked up by coordinates because MakeNodeSink cuts a sink's links, so its
        // own neighbour list may be empty. One walkable cell beside it is enough to repair from.
        foreach (var offset in nodeNeighboursOffsets)
            if (GetNode(node.coords + offset * Step) is { isSink: false }) return true;
        return NodeInHole(node);
    }

    /// <summary>Null if there already is a huge hole, which grows instead.</summary>
    public HugeShipHoleNode? AddHugeHoleNode(GraphNode node, float damage)
    {
        var target = TryReplaceHoleNode(node);
        // Holes are only collected here, so that finding a huge one can still return without
        // having drained any other.
        var absorbed = new List<ShipHoleNode>();
        foreach (var hole in shipHoleNodes)
        {
            if (!hole.Contains(target)) continue;
            if (hole is HugeShipHoleNode)
            {
                hole.IncreaseDamage(damage);
                return null;
            }
            absorbed.Add(hole);
        }
        foreach (var hole in absorbed)
        {
            // The damage must be added before the hole is drained, or 0 would be added. A hit of
            // 50 on holes of 10 and 15 makes a huge hole of 75; the drained holes are not taken
            // off the list here.
            damage += hole.Damage;
            hole.DecreaseDamage(hole.Damage);
        }
        var huge = new HugeShipHoleNode(target, this, damage);
        shipHoleNodes.Add(huge);
        return huge;
    }

    public (FireNode fire, bool created) CreateFireNode(GraphNode node, int radius, bool playerDamager)
    {
        // A node has at most one burning fire. For an existing one the radius and the damager
        // passed in are ignored.
        if (fireNodes.Find(fire => fire.node == node && !fire.Extinguished) is { } burning) return (burning, false);
        // The border is the square ring just outside the fire: radius 1 takes the nodes exactly 2
        // Steps away, without sinks.
        var border = nodes.FindAll(other => !other.isSink && other.ChebyshevDistance(node) == (radius + 1) * Step);
        var fire = new FireNode(node, border, this, playerDamager);
        fireNodes.Add(fire);
        return (fire, true);
    }

    // ---- items

    public void OnItemDestroyed(AbstractItemNode itemNode)
    {
        switch (itemNode)
        {
            case CrewNode crewNode:
                // A sailor who is down but not destroyed keeps his place on the node;
                // SimpleBattleLogic goes on updating him among deadSkeletons.
                if (crewNode.crew.IsDestroyed) crewNode.CurrentNode.RemoveCrew(crewNode);
                crewNodes.Remove(crewNode);
                break;
            case DirectArmorNode armor:
                // Its cells stay blocked until boarding.
                armorNodes.Remove(armor);
                TryRemoveItemLinks(armor);
                destroyedArmorNodes.Add(armor);
                break;
            default:
                // Checked before anything is removed, so an unknown type leaves the lists
                // untouched.
                if (!Enum.IsDefined(itemNode.Item.Data.Type))
                    throw new InvalidOperationException($"Не обрабатываемый тип предметов {itemNode.Item.Data.Type}");
                if (itemNode is WeaponNode weapon) RemoveWeapon(weapon);
                TryRemoveItemLinks(itemNode);
                AddSinkNodesToGraph(itemNode);
                break;
        }
        itemNodes.Remove(itemNode);
        Changed();
        // Comes last, so listeners see the graph without the item. An explosive barrel deals its
        // damage from this event, which may destroy more items and enter this method again before
        // it returns.
        onItemDestroyed?.Invoke(itemNode);
    }

    /// <summary>A rebuilt shield protects again and can be taken by any sailor.</summary>
    public void ReturnShield(DirectArmorNode shield)
    {
        // No cells are touched here, since destroying the shield did not open them.
        shield.crewNode = null;
        destroyedArmorNodes.Remove(shield);
        armorNodes.Add(shield);
        itemNodes.Add(shield);
        Changed();
    }

    void RemoveWeapon(WeaponNode weapon)
    {
        weaponNodes.Remove(weapon);
        weapon.places.Clear();
        // Backwards, because places are removed on the way.
        for (var i = weaponSpecialNodes.Count - 1; i >= 0; i--)
        {
            var place = weaponSpecialNodes[i];
            if (!place.WeaponContains(weapon)) continue;
            // The assigned sailor may be busy with something else, so only a task for this very
            // place is stopped, and that happens even if the place survives.
            if (place.crewNode?.crew.currentTask is WeaponSpecialTask task && task.SpecialNode == place) task.Stop();
            place.MoveWeaponToDestroyed(weapon);
            // A place can serve several weapons and goes only with the last of them.
            if (place.AllWeaponsDestroyed()) weaponSpecialNodes.RemoveAt(i);
        }
    }

    void TryRemoveItemLinks(AbstractItemNode itemNode)
    {
        // The choice of gunners reads LinkedItemNode, so a link to a destroyed item would go on
        // holding sailors to their places.
        foreach (var crewNode in crewNodes)
            if (crewNode.LinkedItemNode == itemNode) crewNode.SetLinkedItemNode(null);
    }

    /// <summary>Makes the cells of a destroyed item walkable. They stay sinks, so that nobody is sent there to stay.</summary>
    public void AddSinkNodesToGraph(AbstractItemNode itemNode)
    {
        foreach (var offset in itemNode.offsets)
            if (GetNode(itemNode.CurrentNode.coords + offset) is { } cell) LinkWithNeighbours(cell);
    }

    void MakeNodeSink(GraphNode node)
    {
        node.isSink = true;
        node.temperature = 0;
        // The neighbours must forget this node first; once its own list is empty, they could not
        // be found and would keep one-way links to it.
        foreach (var next in node.Neighbours) next.RemoveNeighbour(node);
        node.RemoveAllNeighbour();
    }

    /// <summary>Adds a unit to a running battle.</summary>
    public AbstractItemNode AddSummonedItem(AbstractEquipment item, Vector2 nodeCoords, bool isPlayer, SimpleBattleLogic battleLogic)
    {
        if (item is not Crew) throw new InvalidOperationException("Для призыва пока доступны только матросы.");
        // The flag only selects the scale here; the node takes its side from the ship of the
        // item's slot.
        var scale = GetNodeOffsetSacle(isPlayer);
        var node = (CrewNode)CreateItemNode(item, nodeCoords, scale);
        node.InitCollisionNodes(item.GetCollisionOffsets(), scale.X, scale.Y);
        item.ResetForBattle(battleLogic, node);
        node.ForceModelPosition();
        return node;
    }

    // ---- crew

    public void OnCrewDoneMovement(CrewNode crewNode) => onItemMoved?.Invoke(crewNode);

    public void TeleportCrewToNode(CrewNode crewNode, GraphNode node)
    {
        // A sailor in horror jumps overboard as soon as his task ends.
        if (crewNode.crew.IsDestroyed) return;
        crewNode.CurrentNode.RemoveCrew(crewNode);
        crewNode.MoveTo(node);
        // He has to stand there first, because spikes may kill him on arrival.
        node.AddStandingCrew(crewNode);
        crewNode.ForceModelPosition();
        crewNode.SetLinkedItemNode(null);
        crewNode.crew.ForcedTaskChange(null);
        // Otherwise the sailor would continue moving from his old place.
        if (crewNode.crew.CurrentStateType is CrewState.Moving or CrewState.Jump or CrewState.KnockBack)
            crewNode.crew.ForcedChangeState(new Crews.States.IdleState());
    }

    public void SwapCrew(CrewNode left, CrewNode right)
    {
        // Both nodes are remembered first, because the first teleport changes left.CurrentNode.
        // Both sailors step off before either arrives, so neither node has to hold the two at
        // once.
        var (leftNode, rightNode) = (left.CurrentNode, right.CurrentNode);
        leftNode.RemoveCrew(left);
        rightNode.RemoveCrew(right);
        TeleportCrewToNode(left, rightNode);
        TeleportCrewToNode(right, leftNode);
    }
}
