/*
 * Counts the projectiles of certain damage types that reach the shield and sends every n-th one
 * back. TryApply does not create a new attack: it changes the existing one, giving it a new
 * target, damage and area, turns it against its owner and launches the same projectile again from
 * where it is.
 */
namespace Brinewake.Battle.Shields;

/// <summary>Reflects every n-th projectile to the attacker.</summary>
public sealed class ReflectProjectile : ShieldBattleAbility
{
    readonly ShotCounter counter;
    readonly float damageMult;
    readonly DamageType[] damageTypes;
    readonly AOEZone? aoeZone;
    readonly StraightCannonballTargetSelector cannonsTargetSelector = new();
    readonly BulletTargetSelector bulletsTargetSelector = new();

    public ReflectProjectile(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (counter, damageMult) = (new(values.Int("cooldown")), values.Float("damage_mult"));
        (damageTypes, aoeZone) = (values.Enums<DamageType>("damage_type"), values.OptionalZone("aoe_zone"));
    }

    public void Reset() => counter.Reset();
    protected override void OnInit() => Reset();

    public override bool SendsBack(AbstractProjectile projectile) => TryApply(projectile);

    public bool TryApply(AbstractProjectile projectile)
    {
        var attack = projectile.attack;
        // The counter is asked last, so projectiles of other damage types, or ones that cannot be
        // reflected, do not bring the next reflection closer.
        if (!damageTypes.Contains(attack.damageType) || !Reflection.IsSupported(attack) || !counter.TryApply()) return false;
        Retarget(attack, attack.owner!);
        attack.damageMultiplier *= damageMult;
        // Without a zone in the template this is null, which also replaces any zone forced
        // earlier.
        attack.forcedAOE = aoeZone;
        Reflection.TurnAgainstOwner(attack, BattleLogic);
        projectile.Launch(projectile.Position, attack.owner!, attack, true);
        return true;
    }

    /// <summary>
    /// Each attack type keeps its target in a field of its own, so a type that Reflection supports
    /// also needs a case here, or its reflection throws.
    /// </summary>
    void Retarget(AbstractAttack attack, AbstractItemNode shooter)
    {
        switch (attack)
        {
            case CrewRangeAttack shot: shot.targetNode = bulletsTargetSelector.FindHitTarget(shield.GraphNode, shooter); break;
            case MachinegunAttack burst: burst.target = bulletsTargetSelector.FindHitTarget(shield.GraphNode, shooter); break;
            case CannonAttack shot:
                var straight = AttackPatternHelper.IsStraight(shot.weaponNode.weapon.AttackPattern);
                // Straight shots let the selector find what they hit on the way from the shield to
                // the shooter; arcing ones go directly to the shooter's node.
                shot.targetNode = (straight ? cannonsTargetSelector.FindHitTarget(shield.GraphNode, shooter) : shooter)?.CurrentNode;
                break;
            default: throw new InvalidOperationException("Unknown projectile attack type " + attack.GetType().Name);
        }
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(counter.Cooldown)];
}
