/*
 * Blows the sailor up once, hurting items within a radius, the ship at his current node and
 * himself. The constructor reads radius, damage type and triggers from value1, and the damage to
 * the ship and to each item type from value2. Apply runs the whole explosion in order: items,
 * himself, ship, visual effect, then BBQ on each target, and it ends the listening.
 * OnHealthChanged calls it on death if the template allows that, and the used flag blocks a second
 * explosion until OnInit clears it.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class KamikazeAbility : CrewBattleAbility
{
    const string ShipKey = "ship";

    readonly DamageType damageType;
    readonly string explosionFX;
    readonly bool explodeOnDeath, explodeBeforeBoarding;
    bool used;

    public KamikazeAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (Radius, damageType, explosionFX) = (values.Int("radius") * BattleGraph.Step, values.Enum<DamageType>("damage_type"), values.Text("fx"));
        (explodeOnDeath, explodeBeforeBoarding) = (values.Bool("explode_on_death"), values.Bool("explode_before_boarding"));
        var damages = new AbilityValues(template.value2);
        ShipDamage = new(damages.Float(ShipKey), false, true);
        // Each key other than "ship" must name an ItemType, so "ship" has to be filtered out
        // before parsing.
        ItemsDamage = damages.Keys.Where(key => key != ShipKey)
            .ToDictionary(Utils.ParseEnum<ItemType>, key => new DynamicParameter(damages.Float(key), false, true));
    }

    public float Radius { get; }
    public DynamicParameter ShipDamage { get; }
    public Dictionary<ItemType, DynamicParameter> ItemsDamage { get; }
    public Ship TargetShip => BattleLogic.ShipAt(Node.CurrentNode);
    /// <summary>He may have swung across long before boarding starts.</summary>
    public bool HasCrossed => BattleLogic.boardingStarted || Node.IsAboardEnemy;

    protected override AbilityHooks Hooks => AbilityHooks.BattleEnded;
    protected override bool WatchesHealth => true;
    protected override void OnInit() => used = false;

    protected override void OnBattleEnded()
    {
        StopWatchingHealth();
        StopListening();
    }

    /// <summary>
    /// Healing arrives as negative damage, so only a real hit can set off the explosion.
    /// </summary>
    protected override void OnHealthChanged(DamageInfo damageInfo) { if (explodeOnDeath && damageInfo.damage > 0 && crew.IsDestroyed) Apply(); }

    /// <summary>
    /// An item type without an entry takes 0.
    /// </summary>
    public float GetDamage(AbstractEquipment target) => ItemsDamage.GetValueOrDefault(target.Data.Type)?.Get() ?? 0;
    public float GetDamageRadius() => Radius + (crew.GetBattleAbility<Pyromaniac>()?.RadiusMod ?? 0);
    /// <summary>
    /// Chebyshev distance makes the area a square: a node 2 steps along and 2 steps across is 2
    /// steps away, not 2.8. Nodes exactly at the radius are included.
    /// </summary>
    public List<AbstractItemNode> GetAttackTargets() => Graph.GetItemNodes(node => node.ChebyshevDistance(Node) <= GetDamageRadius());

    public void IncreaseDamage(DataParameter modifier)
    {
        foreach (var damage in ItemsDamage.Values) damage.Add(modifier);
        ShipDamage.Add(modifier);
    }

    /// <summary>
    /// Undoes IncreaseDamage, so it has to be given the modifier that was added there.
    /// </summary>
    public void DecreaseDamage(DataParameter modifier)
    {
        foreach (var damage in ItemsDamage.Values) damage.Remove(modifier);
        ShipDamage.Remove(modifier);
    }

    public void Apply()
    {
        // The && binds first: he is refused if already used, or if he may not explode before
        // boarding and has not crossed. A refusal leaves used false, so a later call can still
        // succeed.
        if (used || !explodeBeforeBoarding && !HasCrossed) return;
        // Set before any damage, because his own killing hit can come back here through
        // OnHealthChanged.
        used = true;
        // Both are taken before any damage, so the effect and the fire below work from the state
        // before the explosion.
        var (targets, ship) = (GetAttackTargets(), TargetShip);
        DamageItems(targets);
        DamageShip();
        AbilityEffect.Place(explosionFX, ship.shipObject?.EffectsHolder, crew.Model?.Object.WorldPosition);
        if (crew.GetBattleAbility<BBQ>() is { } fire) foreach (var target in targets) fire.TryApply(target.Item);
        OnBattleEnded();
    }

    public void DamageItems(List<AbstractItemNode> itemNodes)
    {
        var mods = crew.GetBattleAbilities<ExplosionDamageMod>();
        foreach (var node in itemNodes)
        {
            var damage = GetDamage(node.Item);
            // Modifiers apply one after another, each to the result of the one before.
            foreach (var mod in mods) if (mod.CanBeAppliedTo(node.Item)) damage = mod.ModDamage(damage);
            Hit(node, damage);
        }
        if (crew.LiesDead) return;
        // A captain's protection must not save him from his own explosion.
        crew.Invulnerable = false;
        // Ten times his total health leaves a wide margin over any reduction: at 100 health the
        // hit is 1000.
        Hit(Node, crew.TotalHp * 10);
    }

    void Hit(AbstractItemNode node, float damage) => DamageManager.PerformeAttack(new ItemsFixedDamageAttack
    {
        damage = damage,
        damageType = damageType,
        targets = [node],
        owner = Node,
        targetShip = TargetShip,
    });

    public void DamageShip()
    {
        // With no ship damage configured above 0, no attack is sent at all.
        if (ShipDamage.Get() <= 0) return;
        DamageManager.PerformeAttack(new ShipFixedDamageAttack
        {
            damage = ShipDamage.Get(),
            damageType = damageType,
            owner = Node,
            targetShip = TargetShip,
        });
    }

    public override string[] GetValuesForLocalization() => [];
}
