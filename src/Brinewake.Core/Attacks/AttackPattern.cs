/*
 * Lists the ways to pick a cell, each with the text that stands for it in data.
 */
namespace Brinewake.Core.Attacks;

/// <summary>How shots choose their cell.</summary>
public enum AttackPattern
{
    [Name("")] None,
    [Name("random")] Random,
    [Name("random_empty")] RandomEmpty,
    [Name("random_any")] RandomAny,
    [Name("straight_bullet")] StraightBullet,
    [Name("straight_cannonball")] StraightCannonball,
}
