/*
 * Holds the data of one hit and the steps that attacks share to turn it into damage. The
 * parameterless Perform creates the result and passes it to the Perform of the concrete attack.
 * That one typically picks the item with TryChangeTarget, calculates the amount with GetDamage and
 * ResistedDamage, and hands it to HandleEquipmentDamage, which subtracts further protection,
 * applies the rest and records it. PerformAOE repeats these steps along the sides of a zone. The
 * fields must be filled in before Perform, and area damage also needs an owner.
 */
namespace Brinewake.Battle.Attacks;

/// <summary>One attack, created for a single hit: the attacker fills in the fields, and DamageManager performs it.</summary>
public abstract class AbstractAttack
{
    public Ship targetShip = null!;
    public DamageType damageType;
    public float damageMultiplier = 1;
    public AOEZone? forcedAOE;
    public bool disableAllAOE;
    public bool fullyBlocked;

    public AbstractItemNode? owner
    {
        get;
        set
        {
            field = value;
            // An enemy owner gives true; a player's owner or null gives false. Setting the owner
            // overwrites the flag, so a different value has to be assigned afterwards.
            DamagePlayer = value is { isPlayer: false };
        }
    }
    public bool DamagePlayer { get; set; }

    public abstract bool IsMiss { get; }
    public virtual AbstractItemNode? TargetUnitNode => null;
    public virtual GraphNode? TargetNode => null;
    /// <summary>The ability with which this shot was loaded.</summary>
    public virtual AbstractBattleAbility? LoadedAbility => null;
    public virtual bool Unstopable { get; set; }
    public virtual bool Undodgeable { get; set; }
    public virtual bool FromAPAbility { get; set; }
    public IReadOnlyList<DamageTag> DamageTags { get; init; } = [];
    protected virtual bool FallsFromAbove => false;

    public abstract void Perform(AttackResult result);
    public abstract float GetDamage(AbstractEquipment target);

    public AttackResult Perform()
    {
        var result = new AttackResult { target = targetShip, owner = owner, damageType = damageType, damageTags = [.. DamageTags] };
        // A fully blocked attack still returns a result, only without any damage, so the caller
        // can handle it like any other.
        if (!fullyBlocked) Perform(result);
        return result;
    }

    /// <summary>For piercing projectiles, which hit each item with a copy of the attack.</summary>
    public AbstractAttack ShallowCopy() => (AbstractAttack)MemberwiseClone();

    protected BattleGraph Graph => (owner ?? throw new InvalidOperationException("An area attack needs an owner")).graph;

    /// <summary>The damage after the target's resistance, of which the attacker may ignore a part.</summary>
    protected float ResistedDamage(AbstractEquipment target, float damage) => target.CalcDamage(damage, damageType, owner?.Item.ResistIgnore);

    /// <summary>
    /// Expects damage from which resistance has already been subtracted. Protection by a served gun
    /// is subtracted first, then that of the roofs; healing, being negative, passes through both
    /// unchanged.
    /// </summary>
    public void HandleEquipmentDamage(AbstractEquipment item, float damage, AttackResult result, AttackSource source)
    {
        // Because destroyed items are skipped, an item enters destroyedItems only through the hit
        // that destroyed it, and healing cannot bring it back this way.
        if (item.IsDestroyed) return;
        damage = UnderRoofs(item.GraphNode.CurrentNode, TryReduceDamage(item, damage));
        var info = new DamageInfo(damage, damageType, owner?.Item, Unstopable, FromAPAbility, Undodgeable);
        // The result records what ApplyDamage returns, which may differ from the damage requested.
        result.AddSlotDamage(item, item.ApplyDamage(info));
        if (!item.IsDestroyed) return;
        result.destroyedItems[item] = source;
        // The loss is already in the result when the abilities of the killer see it.
        if (owner?.Item is Crew killer) foreach (var ability in killer.InTurn<CrewBattleAbility>()) ability.OnKill(this, item, result);
    }

    /// <summary>The damage that the force fields over a place let through.</summary>
    protected float UnderRoofs(GraphNode place, float damage)
    {
        if (!FallsFromAbove || damage <= 0) return damage;
        // Each roof gets only what the earlier ones let through, so their order in the list can
        // matter.
        foreach (var node in Graph.itemNodes)
            if (node.Item is ShieldAbove roof && GraphNode.OnSameShip(node.CurrentNode, place)) damage -= roof.Absorb(place, damage);
        return damage;
    }

    /// <summary>Guns with certain abilities protect the sailors who serve them. Each reduction is calculated from the original damage.</summary>
    protected float TryReduceDamage(AbstractEquipment item, float damage)
    {
        if (damage <= 0 || ServedPlace(item)?.GetFirstWeapon()?.weapon is not { } weapon) return damage;
        // With damage 10 and two shields that let through 7 and 6, 3 and 4 are subtracted and 3 is
        // left. Several strong shields together could go below zero and turn damage into healing,
        // hence the limit at the end.
        var left = damage;
        foreach (var ability in weapon.battleAbilities)
            if (ability is CannoneerShieldNew shield) left -= damage - shield.TryApply(damage, damageType, owner?.Item);
        return Math.Max(0, left);
    }

    /// <summary>The item that is hit instead of the target, if a gun protects the sailor who serves it.</summary>
    protected AbstractEquipment TryChangeTarget(AbstractEquipment item)
    {
        if (item is not Crew crew) return item;
        // Cautious comes first: if it applies, the first gun of the place takes the hit, or the
        // sailor himself if there is none, and no CannoneerShield is tried. Otherwise the first
        // gun whose shield applies is chosen. Callers must calculate damage for the returned item,
        // not for the one they passed in.
        if (crew.GetBattleAbility<Cautious>()?.TryApply() == true)
            return ServedPlace(crew)?.GetFirstWeapon()?.weapon ?? item;
        if (ServedPlace(crew) is not { } place) return item;
        foreach (var served in place.weaponNodes)
            if (served.weaponNode.weapon.GetBattleAbility<CannoneerShield>()?.TryApply() == true) return served.weaponNode.weapon;
        return item;
    }

    /// <summary>
    /// A sailor whose task has not started yet serves no place, so no gun protects him.
    /// </summary>
    static WeaponSpecialNode? ServedPlace(AbstractEquipment item) =>
        item is Crew { currentTask: WeaponSpecialTask { Started: true } task } ? task.SpecialNode : null;

    /// <summary>
    /// Handles only the forced zone. Overrides call this first and then add the zones of their own
    /// weapons and abilities.
    /// </summary>
    public virtual void TryPerformAOE(GraphNode targetNode, AbstractItemNode? target, AttackResult result, AttackSource source)
    {
        if (forcedAOE != null) PerformAOE(forcedAOE, targetNode.coords, AOEFilter, AOEBlockFilter, result, source);
    }

    /// <summary>
    /// Keeps the search on the ship where the target place lies; without a target place no item
    /// passes.
    /// </summary>
    protected virtual bool AOEFilter(AbstractItemNode node) => TargetNode != null && GraphNode.OnSameShip(node.CurrentNode, TargetNode);
    protected virtual bool AOEBlockFilter(AbstractItemNode node) => false;

    /// <summary>Damages the enemy items along each side of the zone, starting from the centre, each item once.</summary>
    public void PerformAOE(AOEZone? zone, Vector2 centre, Func<AbstractItemNode, bool>? filter, Func<AbstractItemNode, bool>? blockFilter,
        AttackResult result, AttackSource source)
    {
        // Forced zones pass through here too, so disableAllAOE stops them as well.
        if (zone == null || disableAllAOE) return;
        var graph = Graph;
        var hit = new List<AbstractItemNode>();
        // Items at the centre count as already hit, so the zone does not damage them in addition
        // to the main hit.
        foreach (var node in graph.itemNodes) if (BattleGraph.SamePlace(node.CurrentNode.coords, centre)) hit.Add(node);
        foreach (var (side, multipliers) in zone.damageInfo)
        {
            var at = centre;
            var direction = SideHelper.ToDirectionVector(side, owner!.isPlayer);
            foreach (var multiplier in multipliers)
            {
                // Each multiplier stands for one step outwards, because the search moves the
                // position on to where the next one starts. With damage 20 and multipliers 0.5 and
                // 0.25, the first item gets 10 and the second 5, before resistance. The side ends
                // when nothing more is found.
                if (!graph.TryFindItemInDirection(at, direction, zone.nodeSearchLimit, filter, out var found, out at)) break;
                var target = TryChangeTarget(found!.Item);
                var node = target.GraphNode!;
                // An item of the attacker's own side is spared but uses up its multiplier, and the
                // search goes on behind it without asking the block filter.
                if (node.isPlayer == owner.isPlayer) continue;
                // Checked after redirection, so a gun that takes the hits for several sailors is
                // damaged once per zone.
                if (!hit.Contains(node))
                {
                    HandleEquipmentDamage(target, ResistedDamage(target, multiplier * damageMultiplier * GetDamage(target)), result, source);
                    hit.Add(node);
                }
                // Asked about the item found, not the gun that may have replaced it, and only
                // after the damage, so a blocking item is still hit itself.
                if (blockFilter?.Invoke(found) == true) break;
            }
        }
    }
}
