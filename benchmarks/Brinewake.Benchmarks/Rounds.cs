using System.Diagnostics;

namespace Brinewake.Benchmarks;

/// <summary>Measures in a way that is little affected by other programs.</summary>
static class Rounds
{
    /// <summary>How many times longer "what" takes than "than", as the ratio of medians over alternating rounds after a warm-up.</summary>
    public static double Ratio(Action what, Action than, int rounds = 20, int times = 20)
    {
        for (var i = 0; i < 200; i++) { what(); than(); }
        // Gives the runtime time to compile optimised code in the background.
        Thread.Sleep(300);
        var (first, second) = (new List<double>(), new List<double>());
        for (var i = 0; i < rounds; i++)
        {
            first.Add(Microseconds(what, times));
            second.Add(Microseconds(than, times));
        }
        return Median(first) / Median(second);
    }

    public static double Time(Action what, int rounds = 20, int times = 20)
    {
        for (var i = 0; i < 200; i++) what();
        Thread.Sleep(300);
        return Median([.. Enumerable.Range(0, rounds).Select(_ => Microseconds(what, times))]);
    }

    public static double Bytes(Action what, int times = 100)
    {
        what();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < times; i++) what();
        return (double)(GC.GetAllocatedBytesForCurrentThread() - before) / times;
    }

    static double Microseconds(Action what, int times)
    {
        var clock = Stopwatch.StartNew();
        for (var i = 0; i < times; i++) what();
        return clock.Elapsed.TotalMicroseconds / times;
    }

    static double Median(List<double> values)
    {
        values.Sort();
        return values[values.Count / 2];
    }
}
