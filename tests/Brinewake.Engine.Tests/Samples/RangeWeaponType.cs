/*
 * Lists the ranged weapons with explicit gaps; Rifle follows Pistol as 6.
 */
namespace Brinewake.Engine.Tests.Samples;

public enum RangeWeaponType { None, Pistol = 5, Rifle, Grenade = 9 }
