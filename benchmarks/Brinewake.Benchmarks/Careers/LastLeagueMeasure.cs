/*
 * Lets one player for each combination of equipment, style and rating fight a series of battles,
 * several players at a time, and compares how often they win. Progress goes to the error stream,
 * so the table on standard output stays readable. The table shows each style at each rating, while
 * the figures afterwards summarise each kind of equipment.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace Brinewake.Benchmarks.Careers;

/// <summary>
/// The battles of players in the last league, with all fighting styles and at several ratings. "LastLeague 100 ship_frigate_ember" chooses the
/// battles of each player and the ship.
/// </summary>
sealed class LastLeagueMeasure : IMeasure
{
    const int Battles = 100, BestItems = 99, CommonItems = 20;
    static readonly int[] ratings = [4000, 6500, 9000];
    static readonly (string Name, int Upgrades, int Items)[] kinds =
        [("full upgrades", 10, BestItems), ("half the upgrades", 5, BestItems), ("half, common crew", 5, CommonItems)];

    public string Name => "LastLeague";

    public IEnumerable<Figure> Run()
    {
        var arguments = Environment.GetCommandLineArgs().Skip(2).ToArray();
        var (battles, ship) = (arguments.Length > 0 ? int.Parse(arguments[0], CultureInfo.InvariantCulture) : Battles,
            arguments.ElementAtOrDefault(1) ?? "ship_lineship_aurora");
        // The rating varies fastest, and GroupBy keeps this order, so the values in each printed
        // row fall under the right rating in the heading.
        var players = (from kind in kinds
                       from taste in Taste.All
                       from rating in ratings
                       select (kind, taste, rating, Player: new LastLeaguePlayer(ship, taste, rating, kind.Upgrades, kind.Items))).ToArray();
        var done = 0;
        // Without buffering, a worker takes one player at a time. Otherwise it could reserve
        // several long runs while other workers sit idle.
        Parallel.ForEach(Partitioner.Create(players, EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, one =>
        {
            // Each player needs a thread of his own for his world.
            var thread = new Thread(() => one.Player.Play(battles));
            thread.Start();
            thread.Join();
            Console.Error.Write($"\r{Interlocked.Increment(ref done)} of {players.Length} players");
        });
        Console.Error.WriteLine();
        Console.WriteLine("Battles won, and by how many levels the opponents were weaker in the second half");
        foreach (var kind in players.GroupBy(one => one.kind))
        {
            Console.WriteLine($"{kind.Key.Name,-20}{string.Concat(ratings.Select(rating => $"{rating,14}"))}");
            foreach (var style in kind.GroupBy(one => one.taste.Name))
                Console.WriteLine($"  {style.Key,-18}{string.Concat(style.Select(one => $"{Won(one.Player.Results),6:0} % {one.Player.Handicap,5:0.0}"))}");
            var all = kind.Select(one => one.Player).ToArray();
            yield return new(kind.Key.Name + ": won", Won(all.SelectMany(one => one.Results)), "%", AtMost: 75, AtLeast: 55);
            // Each style is averaged over all ratings before the minimum is taken, so one bad
            // rating alone does not decide the figure.
            yield return new(kind.Key.Name + ": won by the weakest style",
                kind.GroupBy(one => one.taste).Min(style => Won(style.SelectMany(one => one.Player.Results))), "%", AtLeast: 45);
            yield return new(kind.Key.Name + ": won right after a defeat", Won(all.SelectMany(one => one.AfterDefeats)), "%", AtMost: 90);
            yield return new(kind.Key.Name + ": most defeats in a row", all.Max(one => one.Results.MostLostInARow()));
            // The limit grows with the number of battles: 100 require 40 different opponents, 50
            // require 20.
            yield return new(kind.Key.Name + ": fewest different opponents", all.Min(one => one.Opponents), AtLeast: 40 * battles / 100);
        }
    }

    /// <summary>
    /// Without results the default false stands in, giving 0 % where Average would throw, for
    /// example when no battle followed a defeat.
    /// </summary>
    static double Won(IEnumerable<bool> results) => 100 * results.DefaultIfEmpty().Average(won => won ? 1.0 : 0);
}
