using Brinewake.Program.Hosting;
using Brinewake.Program.Rivals;

namespace Brinewake.Program.Commands;

/// <summary>Prints how the fleets of usual players fare in whole armadas and raids.</summary>
static class FleetTable
{
    const int FirstLevel = 13, MetInTurn = 4;
    static readonly int[] levelsInArmadas = [19, 24, 29, 34], levelsInRaids = [18, 25, 30, 35];

    public static void PrintArmadas(int seed, int count, int threads)
    {
        var armadas = Armadas();
        PrintHead("fleet");
        foreach (var (name, meetings) in armadas)
            Print(name, Array.ConvertAll(meetings, one => one.Player), seed, count, threads, number =>
            {
                var (player, fleets) = meetings[number % meetings.Length];
                return FleetTrial.Fight(player, fleets[number / meetings.Length % fleets.Length], number);
            });
    }

    /// <summary>Leaves out the last raids. They are for veterans, who own more than usual players of any recorded level.</summary>
    public static void PrintRaids(int seed, int count, int threads)
    {
        var all = UsualPlayer.Read();
        PrintHead("raid");
        for (var raid = 1; raid <= levelsInRaids.Length; raid++)
            foreach (var players in levelsInRaids.Select(level => UsualPlayer.At(level, all)))
                Print($"raid {raid}", players, seed, count, threads, number => RaidTrial.Fight(players[number % players.Length], raid, number));
    }

    /// <summary>The predefined fleets, and the three that usually wait for a player afterwards, from the weakest to the strongest.</summary>
    static (string Name, (UsualPlayer Player, string[] Fleets)[] Meetings)[] Armadas()
    {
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
            UserProfile.Instance = player;
            var search = ServerConnection.SearchForArmada(band, ArmadaEnemyService.PowerOf(player), true);
            return [.. fleets.Where(fleet => fleet.Rating >= search.baseRating - search.offsetBottom && fleet.Rating <= search.baseRating + search.offsetTop)
                .OrderBy(fleet => Math.Abs(fleet.Power - search.power)).Take(MetInTurn).Select(fleet => fleet.Packed)];
        }
    }

    static void PrintHead(string opponents) => Console.WriteLine($"{opponents,-16}{"player",-16}{"won",6}{"sunk",7}{"lost",7}");

    static void Print(string name, UsualPlayer[] players, int seed, int count, int threads, Func<int, FleetTrial.End> fight)
    {
        var ends = Enumerable.Range(seed, count).AsParallel().WithDegreeOfParallelism(threads).Select(fight).ToArray();
        Console.WriteLine($"{name,-16}{OutcomeTable.Levels(players),-16}{100.0 * ends.Count(end => end.Won) / count,4:0} %{ends.Average(end => end.Sunk),7:0.0}{ends.Average(end => end.Lost),7:0.0}");
    }
}
