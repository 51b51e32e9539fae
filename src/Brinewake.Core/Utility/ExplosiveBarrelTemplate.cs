/*
 * Holds the columns that only explosive barrels add to those of utility items; note that
 * damageBonus is read from "effect".
 */
namespace Brinewake.Core.Utility;

public sealed class ExplosiveBarrelTemplate : UtilityEquipmentTemplate
{
    [Column("effect")] public float damageBonus;
    [Column("explosion_damage")] public float explosionDamage;
    [Column("explosion_ship_damage")] public float explosionShipDamage;
    [Column("explosion_radius")] public int explosionRadius;

    public override UtilityEquipmentType Type => UtilityEquipmentType.Barrel;
}
