namespace Brinewake.Engine.Running;

/// <summary>Three random streams from one seed. Effects draw from Looks, so that one picture more or less never changes a battle.</summary>
public sealed class Chance(int seed)
{
    public Dice Engine { get; private set; } = new(seed);
    public Dice Shared { get; private set; } = new(seed + 1);
    public Dice Looks { get; private set; } = new(seed + 2);
    public void Reset(int newSeed) => (Engine, Shared, Looks) = (new(newSeed), new(newSeed + 1), new(newSeed + 2));
}
