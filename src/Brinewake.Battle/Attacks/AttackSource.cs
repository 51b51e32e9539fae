/*
 * Tells where an attack came from and of what kind it is, deriving the kind from the weapon type
 * for guns.
 */
namespace Brinewake.Battle.Attacks;

public readonly record struct AttackSource(Vector3 position, AttackSourceType type)
{
    public AttackSource(Vector3 position, WeaponType weaponType) : this(position, WeaponTypeHelper.ToAttackSourceType(weaponType)) { }
}
