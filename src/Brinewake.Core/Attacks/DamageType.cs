/*
 * Lists the kinds of damage. All and None are no real kinds, so DamageTypeHelper leaves them out
 * of Dealt; its resistance table also has no row for Fear and Vampiric.
 */
namespace Brinewake.Core.Attacks;

public enum DamageType
{
    [Name("all")] All = -1,
    [Name("")] None = 0,
    [Name("melee")] Melee = 1,
    [Name("bullet")] Bullet = 2,
    [Name("cannonball")] Cannonball = 3,
    [Name("explosion")] Explosion = 4,
    [Name("item_break")] ItemBreak = 5,
    [Name("heal")] Heal = 6,
    [Name("fire")] Fire = 7,
    [Name("fear")] Fear = 8,
    [Name("decay")] Decay = 9,
    [Name("ship_ram")] ShipRam = 10,
    [Name("vampiric")] Vampiric = 11,
    [Name("poison")] Poison = 12,
    [Name("bleed")] Bleed = 13,
}
