namespace Brinewake.Battle.Items;

/// <summary>Counts the effects still on their way to the guns; a battle begins when there are none.</summary>
public static class EffectLoads
{
    sealed class Counter { public int Waiting; }
    static readonly PerWorld<Counter> counter = new();

    public static bool AllArrived => counter.Value.Waiting == 0;
    internal static void Begin() => counter.Value.Waiting++;
    internal static void End() => counter.Value.Waiting--;
}
