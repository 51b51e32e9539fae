using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Brinewake.Battle.Simulation;

namespace Brinewake.Program.Commands;

/// <summary>Fights battles without a window, one JSON line each.</summary>
sealed class SimulateCommand : ICommand
{
    public string Name => "simulate";
    public string Help => "--player BUILD --enemy BUILD [--seed 1] [--count 1] [--threads N] [--log FOLDER]: fights battles without a window";

    public int Run(string[] arguments)
    {
        if (Option("--player") is not { } player || Option("--enemy") is not { } enemy)
        {
            Console.Error.WriteLine(Help);
            return 1;
        }
        var (seed, count, threads) = (Number("--seed", 1), Number("--count", 1), Number("--threads", Environment.ProcessorCount));
        try
        {
            Fight(player, enemy, seed, count, threads, Option("--log"));
            return 0;
        }
        catch (Exception fault)
        {
            Console.Error.WriteLine((fault as AggregateException)?.InnerException?.Message ?? fault.Message);
            return 1;
        }

        string? Option(string name) => Array.IndexOf(arguments, name) is >= 0 and var at && at + 1 < arguments.Length ? arguments[at + 1] : null;
        int Number(string name, int usual) => Option(name) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : usual;
    }

    /// <summary>The lines come in the order of their seeds, on however many threads the battles run.</summary>
    static void Fight(string player, string enemy, int seed, int count, int threads, string? logFolder)
    {
        var watch = Stopwatch.StartNew();
        var seconds = 0.0;
        var battles = Enumerable.Range(seed, count).AsParallel().AsOrdered().WithDegreeOfParallelism(Math.Clamp(threads, 1, 512)).WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(number => BattleRunner.Run(player, enemy, number, logFolder));
        foreach (var outcome in battles)
        {
            seconds += outcome.seconds;
            Console.WriteLine(JsonSerializer.Serialize(outcome));
        }
        var took = watch.Elapsed.TotalSeconds;
        Console.WriteLine(JsonSerializer.Serialize(new { battles = count, battlesPerSecond = Math.Round(count / took, 2), timesRealTime = Math.Round(seconds / took, 1) }));
    }
}
