/*
 * Resolves a gun's shot at the place where it lands: first the hull, then the item there, then the
 * area effects around it. HitItem finds the item, HullDamage and TopAttackMultiplier adjust the
 * amounts, and the inherited steps apply the damage. FlamethrowerAttack and MachinegunAttack take
 * the place from their target and then run this Perform, while CannonPierceAttack replaces it. The
 * gun, both ships and the graph must be set before the attack is performed.
 */
namespace Brinewake.Battle.Attacks;

/// <summary>A gun's shot, performed when its projectile arrives.</summary>
public class CannonAttack : AbstractAttack
{
    public CannonAttack() => DamageTags = [DamageTag.Cannon];

    public WeaponNode weaponNode = null!;
    public Ship weaponShip = null!;
    public GraphNode? targetNode;
    public BattleGraph graph = null!;
    public bool isMiss;
    public float damageBonus;
    public WeaponBattleAbility? baseCannonballAbility;
    public WeaponBattleAbility? cannonballAbility;

    public override bool IsMiss => targetNode == null;
    public override GraphNode? TargetNode => targetNode;
    public override AbstractBattleAbility? LoadedAbility => cannonballAbility;
    public override AbstractItemNode? TargetUnitNode => graph.GetItemInNodeAccurate(targetNode, null);
    protected Weapon Weapon => weaponNode.weapon;
    /// <summary>
    /// Only patterns that are not straight come down from above; these shots are weakened by roofs
    /// and can profit from FullOfHoles.
    /// </summary>
    protected override bool FallsFromAbove => !AttackPatternHelper.IsStraight(Weapon.AttackPattern);

    public override float GetDamage(AbstractEquipment target) => Weapon.GetDamage(target);

    public override void Perform(AttackResult result)
    {
        // Either the flag or a missing place is enough for the shot to have no effect.
        if (isMiss || targetNode == null) return;
        var source = new AttackSource(weaponNode.CurrentNode.Position, Weapon.template.weaponType);
        var (centre, target) = (targetNode, HitItem());
        var hull = HullDamage(targetNode, target);
        if (hull > 0) result.hullDamage = targetShip.ApplyDamage(hull, damageType);
        if (target != null)
        {
            target = TryChangeTarget(target);
            HandleEquipmentDamage(target, ResistedDamage(target, damageMultiplier * GetDamage(target) * TopAttackMultiplier(target)), result, source);
            HandleMainTargetDamage(target);
            // The area effects spread from the item that really took the hit, such as the gun
            // instead of its sailor; without an item they spread from the place aimed at.
            centre = target.GraphNode!.CurrentNode;
        }
        TryPerformAOE(centre, target?.GraphNode, result, source);
    }

    /// <summary>On its way a shot may also strike boarders on the gunners' own deck, which damages neither hull.</summary>
    float HullDamage(GraphNode place, AbstractEquipment? target)
    {
        if (place.OnPlayerShip == targetShip.IsEnemy) return 0;
        // A shield in the way keeps its share from the hull: with a hullCover of 0.25, 40 damage
        // becomes 30, and the roofs reduce that further.
        return UnderRoofs(place, damageMultiplier * Weapon.GetShipDamage(damageBonus) * (1 - ((target as Shield)?.template.hullCover ?? 0)));
    }

    AbstractEquipment? HitItem()
    {
        if (graph.GetItemNode(targetNode!) is { } node) return node.Item;
        // Where no item stands, the first gun served from this place can be hit if the game
        // parameters allow it. Otherwise there is no item, and the shot can damage only the hull.
        return GameParameters.damageWeaponInSpecialSlots ? graph.GetWeaponSpecialNode(targetNode!)?.GetFirstWeapon()?.weapon : null;
    }

    /// <summary>
    /// The order of conditions matters: TryApply is not called for straight shots, so they do not
    /// trigger the ability.
    /// </summary>
    float TopAttackMultiplier(AbstractEquipment target) =>
        FallsFromAbove && target.GetBattleAbility<FullOfHoles>() is { } holes && holes.TryApply()
            ? holes.TopAttackDamageMult : 1;

    void HandleMainTargetDamage(AbstractEquipment target)
    {
        // The loaded ability works only on an item that survived the hit.
        if (!target.IsDestroyed) cannonballAbility?.OnTarget(target);
    }

    /// <summary>
    /// Up to three zones follow each other: the forced one, that of the gun's AOE ability and the
    /// blast of the loaded ability. Each keeps its own list of items hit, so an item can be damaged
    /// by more than one.
    /// </summary>
    public override void TryPerformAOE(GraphNode targetNode, AbstractItemNode? target, AttackResult result, AttackSource source)
    {
        base.TryPerformAOE(targetNode, target, result, source);
        if (Weapon.GetBattleAbility<AOE>() is { } area && area.TryApply(target?.Item))
            PerformAOE(area.Zone, targetNode.coords, AOEFilter, area.AOEBlockFilter, result, source);
        if (cannonballAbility?.Blast is not { } blast) return;
        var centre = targetNode.coords;
        // After a hit on direct armour the blast starts half a unit to the side, depending on
        // which ship fired. The vector is a copy, so the node itself does not move.
        if (target?.Item.Data.Type == ItemType.ArmorDirect) centre.X += weaponShip.IsEnemy ? 0.5f : -0.5f;
        PerformAOE(blast, centre, AOEFilter, AOEBlockFilter, result, source);
    }
}
