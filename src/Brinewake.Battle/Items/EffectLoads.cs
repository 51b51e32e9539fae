namespace Brinewake.Battle.Items;

/// <summary>Counts the guns' effects that are still loading; the battle starts when there are none.</summary>
public static class EffectLoads
{
    sealed class Counter { public int Waiting; }
    static readonly PerWorld<Counter> counter = new();

    public static bool AllArrived => counter.Value.Waiting == 0;
    internal static void Begin() => counter.Value.Waiting++;
    internal static void End() => counter.Value.Waiting--;
}
