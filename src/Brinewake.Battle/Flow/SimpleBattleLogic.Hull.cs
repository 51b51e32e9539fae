/*
 * Turns hits on a hull into holes and fires, and strikes the items and sailors caught in a huge
 * hole. HandleShipDamage picks the effect of a hit. The graph decides whether a new hole appears
 * or an existing one grows, and only a new one gets a model and a repair task from SetupShipHole.
 * UpdateNodes later hands a fire that has gone out to OnFireExtinguish, which can leave a hole in
 * its place.
 */
namespace Brinewake.Battle.Flow;

public sealed partial class SimpleBattleLogic
{
    const float Deadly = 1_000_000;

    /// <summary>Handles the effects of a hit on the hull, such as a hole, a fire, or a sailor who climbs out of the cannonball.</summary>
    public void HandleShipDamage(AbstractAttack attack, float hullDamage)
    {
        if (attack.fullyBlocked) return;
        // A fixed-damage attack opens its hole at a random node on the target's side. For other
        // attacks a loaded ability replaces the plain hole rather than adding to it.
        if (attack is ShipFixedDamageAttack) CreateHole(attack.targetShip, graph.GetRandomNode(!attack.targetShip.IsEnemy), hullDamage);
        else if (attack.TargetNode is not { } place) return;
        else if (attack.LoadedAbility is { } ability) ability.OnHull(attack, place, hullDamage);
        else if (attack is CannonAttack) CreateHole(attack.targetShip, place, hullDamage);
    }

    /// <summary>
    /// Null also means that the damage went into a hole already there, which keeps its model and
    /// repair task.
    /// </summary>
    public ShipHoleNode? CreateHole(Ship ship, GraphNode? node, float shipDamage)
    {
        if (shipDamage == 0 || ship.IsFort || node == null || graph.AddShipHoleNode(node, shipDamage, !ship.IsEnemy) is not { } hole) return null;
        SetupShipHole(ship, hole);
        return hole;
    }

    void SetupShipHole(Ship ship, ShipHoleNode hole)
    {
        var model = ship.shipObject!.CreateShipHoleObject(hole.node.Anchor, hole.node.Position);
        hole.onRemainingDamageChanged += model.OnRemainigDamageChanged;
        hole.settings = model.Settings;
        if (hole is HugeShipHoleNode) model.FixedSize(ShipHoleSettings.Size.Huge);
        // The hole received its damage in its constructor, before the handler above was attached,
        // so the model must be told the starting value by hand.
        model.OnRemainigDamageChanged(hole.Damage);
        taskList.AddCrewTask(new ShipRepairTaskTemplate(ship, hole));
    }

    public void CreateHugeHole(CannonAttack cannonAttack, float shipDamage)
    {
        var ship = cannonAttack.targetShip;
        if (shipDamage == 0 || ship.IsFort || graph.AddHugeHoleNode(cannonAttack.targetNode!, shipDamage) is not { } hole) return;
        SetupShipHole(ship, hole);
        // Resistance still counts for the item, and a sailor found here is left out because the
        // next step gives him a chance to escape.
        if (graph.GetItemNode(hole.node) is { } item and not CrewNode) Break(cannonAttack, item.Item.TotalHp, false, item);
        // Victims are gathered first and struck in one attack, because a death removes the sailor
        // from graph.crewNodes.
        var doomed = graph.crewNodes.FindAll(crewNode => hole.Contains(crewNode.CurrentNode) && !Escapes(crewNode, hole));
        if (doomed.Count > 0) Break(cannonAttack, Deadly, true, [.. doomed]);
    }

    /// <summary>A sailor standing exactly where the shot hit cannot escape.</summary>
    bool Escapes(CrewNode crewNode, HugeShipHoleNode hole)
    {
        if (crewNode.CurrentNode == hole.node) return false;
        crewNode.crew.ForcedTaskChange(null);
        // The chance is drawn only if there is a node to flee to. His task is gone by now, even if
        // he fails.
        if (hole.GetNodeForSave(crewNode) is not { } safe || !Luck.Strikes(GameParameters.crewHugeHoleAvoidChance)) return false;
        graph.TeleportCrewToNode(crewNode, safe);
        return true;
    }

    static void Break(CannonAttack shot, float damage, bool ignoreResist, params AbstractItemNode[] targets) =>
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = damage,
            damageType = DamageType.ItemBreak,
            ignoreResist = ignoreResist,
            targets = targets,
            owner = shot.owner,
            targetShip = shot.targetShip,
        });

    public void CreateFire(Ship targetShip, GraphNode targetNode, float shipDamage, IgniteAbilityData igniteData, bool isDamagerPlayer)
    {
        var fireproof = targetShip.HasAbility(ShipAbilityType.FireNull);
        if (fireproof && !GameParameters.fireFireShip)
        {
            CreateHole(targetShip, targetNode, shipDamage);
            return;
        }
        var fires = new List<FireNode>();
        foreach (var (side, lengths) in igniteData.SpreadZone)
        {
            var at = targetNode;
            foreach (var length in lengths)
            {
                if (SpreadTo(at, SideHelper.ToDirectionVector(side, isDamagerPlayer), targetShip, igniteData) is not { } next) break;
                at = next;
                // A ship with FireNull gets here only when fireFireShip is set, and its new fires
                // then get no extinguishing task.
                fires.Add(CreateFireInternal(targetShip, at, 0, igniteData, isDamagerPlayer, !fireproof));
            }
        }
        // The number of fires is known only now, so they were added with 0: 30 damage over three
        // entries gives each 10. A fire reached twice is listed twice and takes two shares.
        foreach (var fire in fires) fire.IncreaseDamage(shipDamage / fires.Count);
        // With no fires the loop above does nothing, and the full damage becomes a hole.
        if (fires.Count == 0) CreateHole(targetShip, targetNode, shipDamage);
    }

    /// <summary>Moves node by node from where the fire starts, since spared items and the ship's edge stop it.</summary>
    GraphNode? SpreadTo(GraphNode from, Vector2 way, Ship targetShip, IgniteAbilityData igniteData)
    {
        // One step per half unit of the longer axis, but at least one: a way of (1.5, 0) takes 3
        // steps, at 0.5, 1 and 1.5. One blocked step voids the whole way, even after good ones.
        var steps = Math.Max(1, (int)Math.Max(2 * Math.Abs(way.X), 2 * Math.Abs(way.Y)));
        var at = from;
        for (var i = 1; i <= steps; i++)
        {
            if (graph.GetNode(from.coords + way * (i / (float)steps)) is not { } next || next.OnPlayerShip == targetShip.IsEnemy) return null;
            if (graph.GetItemInNodeAccurate(next) is { } item && igniteData.IsBlockItem(item.Item)) return null;
            at = next;
        }
        return at;
    }

    FireNode CreateFireInternal(Ship ship, GraphNode node, float damage, IgniteAbilityData igniteData, bool isDamagerPlayer, bool canBeExtinguished)
    {
        var (fire, created) = graph.CreateFireNode(node, igniteData.Radius, isDamagerPlayer);
        // A fire already burning on this node only gains damage and keeps its ship, model and
        // task.
        if (created)
        {
            fire.ship = ship;
            fire.SetDamageSettings(igniteData);
            fire.InitVisualModel(ship.shipObject!.CreateFire(node.Anchor, node.Position));
            if (canBeExtinguished) taskList.AddCrewTask(new FireExtinguishTaskTemplate(ship, fire));
        }
        fire.IncreaseDamage(damage);
        return fire;
    }

    void OnFireExtinguish(FireNode fire) { if (fire.ShipInflictedDamage > 0) CreateHole(fire.Ship, fire.node, fire.ShipInflictedDamage); }

    public List<ShipDamageInfo> GetShipDamageInfo(bool forPlayer)
    {
        // Repaired holes stay in the list until UpdateNodes runs, so they are skipped here. Each
        // ratio is a share of the sum: holes of 30 and 10 give 0.75 and 0.25.
        var holes = graph.shipHoleNodes.FindAll(hole => !hole.IsRepaired && hole.isPlayer == forPlayer);
        var sum = holes.Sum(hole => hole.Damage);
        return [.. holes.Select(hole => new ShipDamageInfo
        {
            nodeX = hole.node.coords.X,
            nodeY = hole.node.coords.Y,
            damageRatio = hole.Damage / sum,
        })];
    }
}
