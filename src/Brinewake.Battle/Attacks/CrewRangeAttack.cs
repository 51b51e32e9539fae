/*
 * Resolves a sailor's shot in one of two ways. If the attacker has an area radius, the opponents
 * within it are each hit and nothing more happens. Otherwise one target is hit, the bullet may
 * pass through to a sailor sheltered behind it, and finally the zones are applied. The sailor, the
 * target and the graph must be set beforehand; without a target the shot does nothing.
 */
namespace Brinewake.Battle.Attacks;

public sealed class CrewRangeAttack : AbstractAttack
{
    public CrewRangeAttack() => DamageTags = [DamageTag.Shooting];

    public CrewNode crewNode = null!;
    public AbstractItemNode? targetNode;
    public BattleGraph graph = null!;
    public CrewBattleAbility? baseProjectileAbility, projectileAbility;

    public override bool IsMiss => targetNode == null;
    public override AbstractBattleAbility? LoadedAbility => projectileAbility;
    public override GraphNode? TargetNode => targetNode?.CurrentNode;
    public override AbstractItemNode? TargetUnitNode => targetNode;
    public override float GetDamage(AbstractEquipment target) => damageMultiplier * crewNode.crew.GetRangeAttackDamage(target);

    public override void Perform(AttackResult result)
    {
        if (targetNode == null) return;
        var attacker = crewNode.crew;
        var source = new AttackSource(crewNode.CurrentNode.Position, AttackSourceType.Sailor);
        // The radius replaces the single hit, so Headshot, piercing and zones, including a forced
        // one, are left out here.
        if (attacker.RangeAttackAOERadius > 0)
        {
            foreach (var node in graph.GetEnemiesInRange(TargetNode!.coords, 0, attacker.RangeAttackAOERadius, targetNode.isPlayer, true))
                Hit(TryChangeTarget(node.Item), 1, result, source);
            return;
        }
        var target = TryChangeTarget(targetNode.Item);
        var damage = ResistedDamage(target, GetDamage(target));
        // Tested on the redirected target, so a gun that takes the hit also prevents the headshot.
        // The total health replaces the resisted damage.
        if (target is Crew && attacker.GetBattleAbility<Headshot>()?.TryApply(Headshot.AttackType.Range) == true) damage = target.TotalHp;
        HandleEquipmentDamage(target, damage, result, source);
        TryPierce(result, source);
        TryPerformAOE(TargetNode!, target.GraphNode, result, source);
    }

    /// <summary>
    /// The multiplier works after resistance: if 15 of 20 damage remains, a multiplier of 0.5 gives
    /// 7.5.
    /// </summary>
    void Hit(AbstractEquipment target, float multiplier, AttackResult result, AttackSource source) =>
        HandleEquipmentDamage(target, multiplier * ResistedDamage(target, GetDamage(target)), result, source);

    /// <summary>Only the first ability that lets the bullet through counts, even if there is nobody behind the item.</summary>
    void TryPierce(AttackResult result, AttackSource source)
    {
        // The weakest multiplier is tried first: of 0.3 and 0.6, the second gets its chance only
        // if the first does not apply.
        foreach (var pierce in crewNode.crew.GetBattleAbilities<PierceBullets>().OrderBy(ability => ability.DamageMultiplier))
        {
            if (!pierce.TryApply(targetNode!)) continue;
            // The sheltered sailor is hit directly, without TryChangeTarget, so his gun cannot
            // take the bullet for him again.
            if (Behind() is { } sheltered) Hit(sheltered, pierce.DamageMultiplier, result, source);
            return;
        }
    }

    /// <summary>
    /// Behind a shield it is the first sailor found whose armour task uses that very shield; behind
    /// a gun, a random one of its gunners. An unserved shield or gun, like other items, shelters
    /// nobody.
    /// </summary>
    Crew? Behind() => targetNode!.Item switch
    {
        Shield when graph.crewNodes.Find(node => node.InDirectArmorSpecialNode() && node.crew.currentTask is AbstractArmorTask task
            && task.Shield == targetNode.Item) is { } sheltered => sheltered.crew,
        Weapon weapon when weapon.CalcGunnersInfo().gunners is { Count: > 0 } gunners => Luck.Pick(gunners),
        _ => null,
    };

    /// <summary>
    /// The forced zone comes first, then the blast of the loaded ability. The parameter targetNode
    /// is a place and hides the field of the same name, which is an item.
    /// </summary>
    public override void TryPerformAOE(GraphNode targetNode, AbstractItemNode? target, AttackResult result, AttackSource source)
    {
        base.TryPerformAOE(targetNode, target, result, source);
        if (projectileAbility?.Blast is { } blast) PerformAOE(blast, targetNode.coords, AOEFilter, AOEBlockFilter, result, source);
    }
}
