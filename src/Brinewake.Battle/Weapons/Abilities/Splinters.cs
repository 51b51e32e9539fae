/*
 * Turns an intercepted projectile into splinters. CanBeApplied checks its flight progress and the
 * counter; Apply then draws targets and launches the splinters from the projectile's position.
 * Each carries its own attack, which OnHit performs on arrival.
 */
namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>Intercepted projectiles burst, and the splinters hit enemy items.</summary>
public sealed class Splinters(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template)
{
    const string ProjectileKey = "projectile_splinter", HitKey = "hit_splinter";

    int splintersCount;
    float damageMod, maxActivationDistance;
    string[] targetFilters = [];

    protected override void Read(AbilityValues values)
    {
        (damageMod, splintersCount) = (values.Float("damage_mult"), values.Int("splinters_count"));
        (targetFilters, maxActivationDistance) = (values.List("target_filters", isOptional: true), values.Float("max_activation_distance"));
    }

    /// <summary>
    /// The distance check comes first, so projectiles too far along never reach the counter.
    /// </summary>
    public bool CanBeApplied(AbstractProjectile target) => target.FlightProgress <= maxActivationDistance && TryApply();

    public void Apply(AbstractProjectile target)
    {
        // Takes items of the other side that are not on the owner's ship, so boarders on the own
        // deck are left out.
        var targets = Graph.GetFilteredItems(!IsPlayer,
            node => node.CurrentNode.OnPlayerShip != IsPlayer && Utils.FiltersCheck(node.Item, targetFilters, true));
        for (var i = 0; i < splintersCount; i++)
        {
            var item = targets.Count == 0 ? null : Luck.Pick(targets);
            // Removing the drawn item stops two splinters from sharing it: with 5 splinters and 3
            // targets, the last 2 go without.
            if (item != null) targets.Remove(item);
            // A splinter without an item flies to a random node, and is dropped if there is none.
            var node = item?.CurrentNode ?? Graph.GetRandomNode(!IsPlayer);
            if (node != null) Launch(target, node, item == null ? Harmless(target) : AttackOn(item, target.attack));
        }
    }

    /// <summary>
    /// The gun owns the splinter, but its strength comes from whoever fired the intercepted
    /// projectile. The switch binds before the multiplication, so a damage of 40 with damage_mult
    /// 0.5 gives 20. A missing attacker, or one that is neither crew nor gun, throws.
    /// </summary>
    AbstractAttack AttackOn(AbstractItemNode item, AbstractAttack source) => new ItemsFixedDamageAttack
    {
        targetShip = OpponentShip,
        owner = weapon.GraphNode,
        damageType = source.damageType,
        targets = [item],
        damage = damageMod * source.owner?.Item switch
        {
            Crew crew => crew.GetRangeAttackDamage(item.Item),
            Weapon gun => gun.GetDamage(item.Item),
            var attacker => throw new InvalidOperationException($"Unknown attacker type {attacker?.Data.Type}"),
        },
    };

    /// <summary>
    /// The zero multiplier keeps the flight and the hit effect but removes the damage.
    /// </summary>
    AbstractAttack Harmless(AbstractProjectile target) => new ShipFixedDamageAttack
    {
        targetShip = OpponentShip,
        owner = weapon.GraphNode,
        damageType = target.attack.damageType,
        damageMultiplier = 0,
    };

    static void Launch(AbstractProjectile source, GraphNode node, AbstractAttack attack)
    {
        // Read before loading, so the callback does not depend on the intercepted projectile still
        // being there.
        var (position, parent) = (source.Position, source.Object.Parent);
        AbilityEffect.Load(ProjectileKey, asset =>
        {
            if (ObjectPool.Spawn(asset, position, Quaternion.Identity, parent).Get<AbstractProjectile>() is not { } splinter) return;
            // Set before the launch, so the splinter never flies as an attackable projectile.
            splinter.CanBeAttacked = false;
            splinter.Launch(position, node, attack, true);
            splinter.onHit += OnHit;
        });
    }

    /// <summary>
    /// Needs an attack with an owner, which both AttackOn and Harmless set to the gun.
    /// </summary>
    static void OnHit(Vector3 position, AbstractAttack attack)
    {
        DamageManager.PerformeAttack(attack);
        AbilityEffect.Place(HitKey, attack.owner!.Item.Model?.Object, position);
    }

    public override string[] GetValuesForLocalization() =>
        [.. base.GetValuesForLocalization(), AbilityValues.WholePercent(damageMod), AbilityValues.Shown(splintersCount)];
}
