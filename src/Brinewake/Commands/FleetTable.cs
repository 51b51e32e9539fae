/*
 * Lets recorded players of several levels fight armadas and raids in parallel and prints a row for
 * each group. Fights are numbered from the seed, and the number decides which player takes part.
 * The first Print relies on this to give each result back to its player, and the second one turns
 * results by player into a row. Veterans go another way: they fight a series in turn, and their
 * results reach the second Print directly.
 */
using System.Collections.Concurrent;
using Brinewake.Program.Hosting;
using Brinewake.Program.Rivals;

namespace Brinewake.Program.Commands;

/// <summary>Prints how the fleets of usual players fare in whole armadas and raids.</summary>
static class FleetTable
{
    const int FirstLevel = 13, MetInTurn = 4;
    /// <summary>
    /// Levels of the players in each kind of table. The number of entries for raids is also the
    /// number of raids that are printed.
    /// </summary>
    static readonly int[] levelsInArmadas = [19, 24, 29, 34], levelsOfVeterans = [38, 42, 45, 50, 55], levelsInRaids = [18, 25, 30, 35];

    public static void PrintArmadas(int seed, int count, int threads)
    {
        var armadas = Armadas();
        PrintHead("fleet");
        foreach (var (name, meetings) in armadas)
            Print(name, Array.ConvertAll(meetings, one => one.Player), seed, count, threads, number =>
            {
                // Neighbours meet different fleets, since each player has only a few armadas.
                var (player, fleets) = meetings[number % meetings.Length];
                return FleetTrial.Fight(player, fleets[number % fleets.Length], number);
            });
        PrintVeterans(seed, count, threads);
    }

    /// <summary>Each of them sails against one fleet after another, which become stronger or weaker with his results.</summary>
    static void PrintVeterans(int seed, int count, int threads)
    {
        var all = UsualPlayer.Read(areVeterans: true);
        var styles = all.Select(player => player.Name).Distinct().Count();
        // Players of one level and place stand next to each other, which the printing below relies
        // on when it cuts the results into rows.
        var sailors = (from level in levelsOfVeterans
                       from place in Enumerable.Range(0, new LocalData().armadaHandicaps.Length)
                       from player in UsualPlayer.At(level, all)
                       select (Player: player, Place: place)).ToArray();
        // AsOrdered keeps the order of the sailors although some series take longer, and without
        // buffering a row can be printed before all series are done. Each player fights count /
        // styles times, but at least once: 100 fights for 7 names are 14 each.
        var results = Partitioner.Create(sailors, loadBalance: true).AsParallel().AsOrdered().WithDegreeOfParallelism(threads)
            .WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(one => (one.Player, one.Place, Ends: FleetTrial.FightInTurn(one.Player, one.Place, Math.Max(1, count / styles), seed)));
        // A chunk is one row only as long as UsualPlayer.At gives as many players for a level as
        // there are different names. Otherwise rows would mix levels or places.
        foreach (var row in results.Chunk(styles)) Print($"waiting {row[0].Place + 1}", [.. row.Select(one => (one.Player, one.Ends))]);
    }

    /// <summary>Leaves out the last raids. They are for veterans, who own more than usual players of any recorded level.</summary>
    public static void PrintRaids(int seed, int count, int threads)
    {
        var all = UsualPlayer.Read();
        PrintHead("raid");
        // Raids 1 to 4 are each fought by players of all four levels, which makes 16 rows.
        for (var raid = 1; raid <= levelsInRaids.Length; raid++)
            foreach (var players in levelsInRaids.Select(level => UsualPlayer.At(level, all)))
                Print($"raid {raid}", players, seed, count, threads, number => RaidTrial.Fight(players[number % players.Length], raid, number));
    }

    /// <summary>The predefined fleets, and the three that usually wait for a player afterwards, from the weakest to the strongest.</summary>
    static (string Name, (UsualPlayer Player, string[] Fleets)[] Meetings)[] Armadas()
    {
        // All meetings are worked out and stored while this is open, before the first fight
        // begins.
        using var world = TableWorld.Open();
        var (fleets, all) = (Fleet.Of([.. Rival.Read()]).ToArray(), UsualPlayer.Read());
        return
        [
            .. Enumerable.Range(1, int.MaxValue - 1).TakeWhile(EquipmentTemplateList.Instance.IsContainsArmadaPredefinedEnemy)
                .Select(number => ($"written {number}", Meet(FirstLevel + (number - 1) * 3 / 2, _ => [ArmadaUtils.GeneratePredefinedEnemy(number).build!]))),
            .. from level in levelsInArmadas
               from band in Enumerable.Range(0, GameParameters.ArmadaTotalFights)
               select ($"waiting {band + 1}", Meet(level, player => Waiting(player.Profile(), band))),
        ];

        (UsualPlayer, string[])[] Meet(int level, Func<UsualPlayer, string[]> fleets) =>
            Array.ConvertAll(UsualPlayer.At(level, all), player => (player, fleets(player)));
        // The server prefers fleets of similar power, but not those that the player has met recently.
        string[] Waiting(ProfileData player, int band)
        {
            // The search is not handed the player, so he has to be made the current profile first.
            // This is shared state, which is why the fleets are chosen here one player at a time
            // and not within the parallel fights.
            UserProfile.Instance = player;
            var search = ServerConnection.SearchForArmada(band, ArmadaEnemyService.PowerOf(player), true);
            // Takes fleets within the range of ratings, both ends included, and of these at most
            // the four closest in power.
            return [.. fleets.Where(fleet => fleet.Rating >= search.baseRating - search.offsetBottom && fleet.Rating <= search.baseRating + search.offsetTop)
                .OrderBy(fleet => Math.Abs(fleet.Power - search.power)).Take(MetInTurn).Select(fleet => fleet.Packed)];
        }
    }

    /// <summary>
    /// The widths have to match those of the row that the last Print writes.
    /// </summary>
    static void PrintHead(string opponents) =>
        Console.WriteLine($"{opponents,-16}{"player",-16}{"won",6}{"sunk",7}{"lost",7}  won by each fighting style");

    /// <summary>
    /// The given fight has to choose its player as number % players.Length, because the results are
    /// shared out by the same rule.
    /// </summary>
    static void Print(string name, UsualPlayer[] players, int seed, int count, int threads, Func<int, FleetTrial.End> fight)
    {
        // Needs AsOrdered, as the position of a result is all that tells its number. With seed 10
        // and 4 players the first result is fight 10, which belongs to player 10 % 4 = 2.
        var ends = Enumerable.Range(seed, count).AsParallel().AsOrdered().WithDegreeOfParallelism(threads).Select(fight).ToArray();
        Print(name, [.. players.Select((player, place) => (player, ends.Where((_, number) => (seed + number) % players.Length == place).ToArray()))]);
    }

    static void Print(string name, (UsualPlayer Player, FleetTrial.End[] Ends)[] results)
    {
        // The averages weigh every fight equally, so a player with more fights counts for more.
        var all = results.SelectMany(one => one.Ends).ToArray();
        var styles = results.GroupBy(one => one.Player.Style).Select(style => $"{style.Key} {Won(style.SelectMany(one => one.Ends))}");
        Console.WriteLine($"{name,-16}{OutcomeTable.Levels(Array.ConvertAll(results, one => one.Player)),-16}{Won(all),6}{all.Average(end => end.Sunk),7:0.0}{all.Average(end => end.Lost),7:0.0}  {string.Join("  ", styles)}");

        // A style whose players had no fight shows '-', since an average of nothing would throw.
        // This happens if there are fewer fights than players.
        static string Won(IEnumerable<FleetTrial.End> ends) =>
            ends.Any() ? $"{100 * ends.Average(end => end.Won ? 1.0 : 0):0} %" : "-";
    }
}
