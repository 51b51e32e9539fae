/*
 * Makes the sailor deal area damage around the place where he stands once a health change leaves
 * him destroyed. The attack gets its amounts through GetDamage, which decides by side and by the
 * configured damage.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class BoneExplosion : CrewBattleAbility
{
    readonly float customDamage;
    readonly DamageType damageType;
    readonly AOEZone zone;
    readonly bool damageAlly;

    public BoneExplosion(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (customDamage, damageType) = (values.Float("damage", -1), values.Enum("damage_type", DamageType.Melee));
        (zone, damageAlly) = (values.Zone("zone"), values.Bool("damage_ally", false));
    }

    protected override bool WatchesHealth => true;
    protected override void OnHealthChanged(DamageInfo damageInfo) { if (crew.IsDestroyed) Apply(); }

    /// <summary>Stops watching first, so that the sailor explodes only once.</summary>
    public void Apply()
    {
        StopWatchingHealth();
        // The target ship is looked up from the sailor's current node, not from his side, so the
        // blast strikes the ship he is on.
        DamageManager.PerformeAttack(new AOEAttack
        {
            aoeZone = zone,
            attackPattern = AttackPattern.StraightBullet,
            centerCoords = Node.CurrentNode.coords,
            damageType = damageType,
            owner = Node,
            targetShip = BattleLogic.ShipAt(Node.CurrentNode),
            damageFunc = GetDamage,
        });
    }

    public float GetDamage(AbstractEquipment item)
    {
        if (item.GraphNode.isPlayer == Node.isPlayer && !damageAlly) return 0;
        // A positive custom damage wins; 0 or the default of -1 falls back to the sailor's melee
        // damage against that item.
        return customDamage > 0 ? customDamage : crew.GetMeleeAttackDamage(item);
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(customDamage)];
}
