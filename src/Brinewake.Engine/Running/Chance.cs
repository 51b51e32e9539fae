namespace Brinewake.Engine.Running;

/// <summary>Three random streams from one seed. Visual effects have their own, so that they never change the course of a battle.</summary>
public sealed class Chance(int seed)
{
    public Dice Engine { get; private set; } = new(seed);
    public Dice Shared { get; private set; } = new(seed + 1);
    public Dice Effects { get; private set; } = new(seed + 2);
    public void Reset(int newSeed) => (Engine, Shared, Effects) = (new(newSeed), new(newSeed + 1), new(newSeed + 2));
}
