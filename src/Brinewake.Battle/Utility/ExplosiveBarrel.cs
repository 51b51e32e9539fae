/*
 * Holds the values of an explosive barrel: its damage bonus and the damage, ship damage and size
 * of its explosion. InternalInit builds them from the template; the number properties and
 * GetParameter then read the same objects. ExplosiveBarrelModel enters itself in the model field,
 * which is null until then.
 */
namespace Brinewake.Battle.Utility;

/// <summary>Strengthens the guns of its ship while it is intact, and explodes when it is destroyed.</summary>
public sealed class ExplosiveBarrel : AbstractEquipment
{
    public ExplosiveBarrelTemplate template = null!;
    public ExplosiveBarrelModel? model;
    DynamicParameter damageBonus = null!, explosionDamage = null!, explosionShipDamage = null!, explosionSize = null!;

    public ExplosiveBarrel(Slot? slot, ExplosiveBarrelData data, ItemUpgradeInfo? upgrades) : base(slot, data) => Init(data, upgrades);

    public override EquipmentVisualizationModel? Model => model;
    public float DamageBonus => damageBonus.Get();
    public float ExplosionDamage => explosionDamage.Get();
    public float ExplosionShipDamage => explosionShipDamage.Get();
    public float ExplosionSize => explosionSize.Get();

    protected override void InternalInit(AbstractEquipmentData data)
    {
        var record = (ExplosiveBarrelData)data;
        // Set before the parameters, which are built from it.
        template = record.template;
        InitHealthAndWeight(record.hp, data);
        damageBonus = new(template.damageBonus, false, true);
        explosionDamage = new(template.explosionDamage, false, true);
        explosionShipDamage = new(template.explosionShipDamage, false, true);
        explosionSize = new(template.explosionRadius, false, true);
    }

    /// <summary>
    /// ExplosionRadius is the parameter behind ExplosionSize. Parameters not listed are left to the
    /// base class.
    /// </summary>
    public override DynamicParameter? GetParameter(Parameter parameter) => parameter switch
    {
        Parameter.DamageBonus => damageBonus,
        Parameter.ExplosionDamage => explosionDamage,
        Parameter.ExplosionShipDamage => explosionShipDamage,
        Parameter.ExplosionRadius => explosionSize,
        _ => base.GetParameter(parameter),
    };
}
