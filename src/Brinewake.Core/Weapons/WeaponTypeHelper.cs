/*
 * Maps weapon types to attack sources; types without their own case, such as Hook, count as
 * Buckshot.
 */
namespace Brinewake.Core.Weapons;

public static class WeaponTypeHelper
{
    public static AttackSourceType ToAttackSourceType(WeaponType type) => type switch
    {
        WeaponType.Bomb => AttackSourceType.Bomb,
        WeaponType.Mortar => AttackSourceType.Mortar,
        _ => AttackSourceType.Buckshot,
    };
}
