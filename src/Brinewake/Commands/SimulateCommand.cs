/*
 * Fights battles in parallel without a window, one per seed. Run checks the options and picks a
 * mode: OutcomeTable and FleetTable print tables, while Fight prints JSON for two given builds.
 * OutcomeTable gets its battles through lambdas around Battles, so seed, count and threads stay
 * here. Battles returns a lazy query, so nothing is fought until the receiver goes through it.
 */
using System.Diagnostics;
using System.Text.Json;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>Simulates battles without a window and prints each result as a line of JSON.</summary>
sealed class SimulateCommand : ICommand
{
    public string Name => "simulate";
    public string Usage =>
        "[--player BUILD --enemy BUILD] [--ramp] [--campaign [STAGES]] [--armada] [--raids] [--events] [--seed 1] [--count 1] [--threads N] [--log FOLDER]";
    public string Help =>
        "fights battles without a window: between two builds, or with --ramp against all scripted opponents, with --campaign against those of "
        + "the campaign, with --events against those of the weekly events, with --armada and --raids against whole fleets";

    public int Run(string[] arguments)
    {
        var (player, enemy, log) = (arguments.Option("--player"), arguments.Option("--enemy"), arguments.Option("--log"));
        // Exactly one mode must be named, and the two builds come as a pair: `--ramp --enemy X`
        // names one mode but is refused, since the player is missing.
        if (new[] { "--player", "--ramp", "--campaign", "--armada", "--raids", "--events" }.Count(arguments.Contains) != 1
            || player == null != (enemy == null))
            throw new BadOptionException("State who fights: either --player and --enemy, or one of --ramp, --campaign, --armada, --raids and --events.");
        var (seed, count, threads) = (arguments.Number("--seed", 1), arguments.Number("--count", 1, least: 1), arguments.Threads());
        // Without `--player` there is no single battle to log, and a count above 1 would give
        // several.
        if (log != null && (player == null || count > 1)) throw new BadOptionException("--log needs a single battle between --player and --enemy.");
        // The checks above throw to the caller, while failures from here on, including a campaign
        // filter without a match, become a message and exit code 1.
        try
        {
            if (log != null) Directory.CreateDirectory(log);
            if (arguments.Contains("--ramp")) OutcomeTable.PrintRamp((own, other) => Battles(own, other, seed, count, threads));
            else if (arguments.Contains("--campaign")) OutcomeTable.PrintCampaign(arguments.Option("--campaign"), fight => Battles(fight, seed, count, threads));
            else if (arguments.Contains("--events")) OutcomeTable.PrintEvents(fight => Battles(fight, seed, count, threads));
            else if (arguments.Contains("--armada")) FleetTable.PrintArmadas(seed, count, threads);
            else if (arguments.Contains("--raids")) FleetTable.PrintRaids(seed, count, threads);
            else Fight(player!, enemy!, seed, count, threads, log);
            return 0;
        }
        catch (Exception fault)
        {
            // Parallel queries wrap a failed battle in an AggregateException, whose own message
            // says little, so the first inner one is shown.
            Console.Error.WriteLine((fault as AggregateException)?.InnerException?.Message ?? fault.Message);
            return 1;
        }
    }

    /// <summary>The results are ordered by seed, whatever the number of threads.</summary>
    static ParallelQuery<BattleOutcome> Battles(Func<int, BattleOutcome> fight, int seed, int count, int threads) =>
        Enumerable.Range(seed, count).AsParallel().AsOrdered().WithDegreeOfParallelism(threads)
            .WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(fight);

    /// <summary>
    /// Each number is the seed of one battle: seed 5 and count 3 fight with 5, 6 and 7.
    /// </summary>
    static ParallelQuery<BattleOutcome> Battles(string player, string enemy, int seed, int count, int threads, string? logFolder = null) =>
        Battles(number => BattleRunner.Run(player, enemy, number, logFolder), seed, count, threads);

    static void Fight(string player, string enemy, int seed, int count, int threads, string? logFolder)
    {
        var watch = Stopwatch.StartNew();
        var seconds = 0.0;
        // Each line is printed as soon as its battle and those with lower seeds are done, without
        // waiting for the whole run.
        foreach (var outcome in Battles(player, enemy, seed, count, threads, logFolder))
        {
            // Adds up the time within the battles, not the time spent on computing them. 10
            // battles of 120 s computed in 60 s give timesRealTime 1200 / 60 = 20 and
            // battlesPerSecond 0.17.
            seconds += outcome.seconds;
            Console.WriteLine(JsonSerializer.Serialize(outcome));
        }
        var took = watch.Elapsed.TotalSeconds;
        Console.WriteLine(JsonSerializer.Serialize(new
        {
            battles = count,
            battlesPerSecond = Math.Round(count / took, 2),
            timesRealTime = Math.Round(seconds / took, 1),
        }));
    }
}
