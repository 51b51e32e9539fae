/*
 * Adds health, reload and radius to the utility equipment template; the reload comes from the
 * column "shield_cooldown".
 */
namespace Brinewake.Core.Shields;

public sealed class ShieldAboveTemplate : UtilityEquipmentTemplate
{
    [Column("shield_health")] public int shieldHealth;
    [Column("shield_cooldown")] public float shieldReload;
    [Column("shield_radius")] public int shieldRadius;

    public override UtilityEquipmentType Type => UtilityEquipmentType.ShieldAbove;
}
