/*
 * Sorts damage into three broad groups, coarser than DamageType.
 */
namespace Brinewake.Core.Attacks;

public enum DamageTag
{
    [Name("melee")] Melee = 0,
    [Name("cannon")] Cannon = 1,
    [Name("shooting")] Shooting = 2,
}
