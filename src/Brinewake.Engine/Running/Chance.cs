namespace Brinewake.Engine.Running;

/// <summary>
/// Three random streams from one seed. Rules may draw from either of the first two. Visual effects have their own, so that they never change the
/// course of a battle.
/// </summary>
public sealed class Chance(int seed)
{
    public Dice Engine { get; } = new(seed);
    public Dice Shared { get; } = new(seed + 1);
    public Dice Effects { get; } = new(seed + 2);
}
