namespace Brinewake.Core.Attacks;

/// <summary>What destroyed an item, which decides how the wreck is pushed.</summary>
public enum AttackSourceType
{
    Buckshot = 0,
    Bomb = 1,
    Mortar = 2,
    Sailor = 3,
    ShipDestroy = 4,
    Explosion = 5,
    JumpOverboard = 6,
}
