/*
 * Lists the weapon kinds with their text names, which can differ from the members: RocketLauncher
 * is "rocket". Numeric values follow the order, so inserting a member shifts those after it.
 */
namespace Brinewake.Core.Weapons;

public enum WeaponType
{
    [Name("buckshot")] Buckshot,
    [Name("mortar")] Mortar,
    [Name("bomb")] Bomb,
    [Name("hook")] Hook,
    [Name("pierce")] Pierce,
    [Name("puckle_gun")] PuckleGun,
    [Name("machinegun")] Machinegun,
    [Name("flamethrower")] Flamethrower,
    [Name("rocket")] RocketLauncher,
    [Name("skeleton_launcher")] SkeletonLauncher,
    [Name("anti_projectile")] AntiProjectile,
}
