/*
 * Burns on one node, hurting items within its radius and the hull, while its progress falls from 1
 * to 0. SetDamageSettings must be called and ship assigned before the first Update, which lets the
 * fire die down by itself and deals damage once per cooldown. Extinguish serves both this decay
 * and outside callers. CanBeRepairedBy and GetNearestBorderNode settle who may fight the fire and
 * from where, with the help of the graph's path search.
 */
namespace Brinewake.Battle.Graph;

/// <summary>A fire on a deck. The damage it does to the hull leaves a hole when the fire ends.</summary>
public sealed class FireNode(GraphNode node, List<GraphNode> borderNodes, BattleGraph graph, bool isPlayerDamager)
{
    public readonly GraphNode node = node;
    public readonly bool isPlayer = node.OnPlayerShip;
    /// <summary>Nodes from which the crew can put out the fire.</summary>
    public readonly List<GraphNode> borderNodes = borderNodes;
    public readonly bool isPlayerDamager = isPlayerDamager;
    public Ship ship = null!;
    public event Action<float>? onProgressChanged;
    IgniteAbilityData settings = null!;
    float damageCooldown, damageTimer, selfRepair;
    float progress = 1;
    int nodeRadius, sailorsLimit, sailorsCurrent;

    public bool Extinguished { get; private set; }
    public float FireRadius => nodeRadius * 0.5f;
    public Ship Ship => ship;
    public float ShipInflictedDamage { get; private set; }

    public void SetDamageSettings(IgniteAbilityData data)
    {
        settings = data;
        // The timer starts full, so the first damage comes only after one whole cooldown.
        damageCooldown = damageTimer = data.DamageCooldown;
        nodeRadius = data.Radius;
        // Share of progress lost per time unit, 0.125 for a lifetime of 8; with a lifetime of 0
        // the fire does not die down by itself.
        selfRepair = data.Llifetime != 0 ? 1 / data.Llifetime : 0;
        sailorsLimit = data.sailorsLimit;
    }

    /// <summary>
    /// Needs the radius from SetDamageSettings. The direct call shows the current progress at once,
    /// since the event fires only on the next change.
    /// </summary>
    public void InitVisualModel(Fire fire)
    {
        fire.Init(nodeRadius);
        onProgressChanged += fire.OnProgressChanged;
        fire.OnProgressChanged(progress);
    }

    public void IncreaseSailors() => sailorsCurrent++;
    public void DecreaseSailors() => sailorsCurrent--;

    /// <summary>Each new hit restores the fire to full strength.</summary>
    public void IncreaseDamage(float damage)
    {
        progress = 1;
        onProgressChanged?.Invoke(progress);
        ShipInflictedDamage += damage;
    }

    public void DecreaseShipInflictedDamage(float damage) => ShipInflictedDamage -= damage;

    public void Extinguish(float value)
    {
        if (progress <= 0) return;
        progress -= value;
        onProgressChanged?.Invoke(progress);
        if (progress > 0) return;
        Extinguished = true;
        // The handlers have already received the final value, which may be below 0, and are
        // released.
        onProgressChanged = null;
    }

    public void Update(float deltaTime)
    {
        if (selfRepair > 0) Extinguish(selfRepair * deltaTime);
        damageTimer -= deltaTime;
        if (damageTimer > 0) return;
        DamageItems();
        DamageShip();
        // Reset rather than increased, so overshoot is lost: with a cooldown of 1 and steps of
        // 0.4, damage falls at 1.2 and 2.4.
        damageTimer = damageCooldown;
    }

    void DamageItems()
    {
        // Copied, because burning items may be removed from the graph.
        foreach (var target in graph.itemNodes.ToArray())
            if (target.isPlayer != isPlayerDamager && !settings.IsBlockItem(target.Item) && Burns(target))
                DamageManager.PerformeAttack(new ItemsFixedDamageAttack
                {
                    damage = settings.damage.ShareOf(target.Item.TotalHp),
                    damageType = DamageType.Fire,
                    targets = [target],
                    targetShip = ship,
                    source = new AttackSource(node.Position, AttackSourceType.Explosion),
                });
    }

    /// <summary>Before boarding a fire cannot spread to the other deck, even though the nodes are close.</summary>
    bool Burns(AbstractItemNode item)
    {
        if (!graph.boardingStarted && !GraphNode.OnSameShip(item.CurrentNode, node)) return false;
        foreach (var offset in item.offsets)
            if (InsideRadius(item.CurrentNode.coords + offset)) return true;
        return false;
    }

    void DamageShip()
    {
        // A fire hurts only the hull of the side opposed to its originator, and a fort's hull
        // takes nothing from it.
        if (ship.IsEnemy != isPlayerDamager || ship.IsFort) return;
        var attack = new ShipFixedDamageAttack { damage = settings.shipDamage.ShareOf(ship.TotalHp), damageType = DamageType.Fire, targetShip = ship };
        ShipInflictedDamage += DamageManager.PerformeAttack(attack).hullDamage;
    }

    public bool InsideRadius(GraphNode other) => InsideRadius(other.coords);
    public bool InsideRadius(float x, float y) => InsideRadius(new Vector2(x, y));
    /// <summary>
    /// Chebyshev distance makes the area a square, border included: a node radius of 2 reaches 1
    /// unit, thus 5 by 5 nodes.
    /// </summary>
    bool InsideRadius(Vector2 point) => node.ChebyshevDistance(point) <= FireRadius;

    public bool CanBeRepairedBy(CrewNode crewNode)
    {
        // A limit below 1 means no limit.
        if (crewNode.isPlayer != isPlayer || sailorsLimit >= 1 && sailorsCurrent >= sailorsLimit) return false;
        foreach (var border in borderNodes)
            if (IsReachable(border, crewNode)) return true;
        return false;
    }

    bool IsReachable(GraphNode border, CrewNode crewNode) => graph.NodeReachable(crewNode.CurrentNode, border, true, crewNode.isPlayer);

    public GraphNode? GetNearestBorderNode(CrewNode crewNode)
    {
        GraphNode? best = null;
        var distance = float.MaxValue;
        foreach (var border in borderNodes)
        {
            var way = border.ChebyshevDistance(crewNode.CurrentNode);
            // Distance is compared first to spare a path search; equal distances keep the earlier
            // border node.
            if (way >= distance || !IsReachable(border, crewNode)) continue;
            (best, distance) = (border, way);
        }
        return best;
    }
}
