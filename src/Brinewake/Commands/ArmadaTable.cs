/*
 * Simulates many armadas in parallel and prints one row of averages for each group of opponents.
 * Prepare collects the groups while the tables are open: the predefined fleets one by one, then
 * recorded fleets by level and rating. Print then fights each group with the same range of
 * numbers.
 */
using Brinewake.Program.Hosting;
using Brinewake.Program.Rivals;

namespace Brinewake.Program.Commands;

/// <summary>Prints the results of whole armadas, against predefined fleets and against those that players with a certain rating meet.</summary>
static class ArmadaTable
{
    /// <summary>
    /// Rated opponents are met at levels 19, 25, 31 and 37, as (37 - 13) / 6 gives four steps and
    /// the first level itself is left out.
    /// </summary>
    const int FirstLevel = 13, LastLevel = 37, LevelsApart = 6;

    /// <param name="Level">The level of the player who meets them.</param>
    sealed record Opponents(string Name, int Level, string[] Fleets, Rival[][] Own);

    public static void Print(int seed, int count, int threads)
    {
        Console.WriteLine($"{"fleet",-16}{"level",6}{"won",7}{"sunk",7}{"lost",7}");
        foreach (var (name, level, fleets, own) in Prepare())
        {
            // Own fleets change with every fight and opponents after a full round: with 5 own
            // fleets, numbers 0 to 4 meet the first opponent and 5 to 9 the second. Order is not
            // kept, since the row just needs counts and averages.
            var ends = Enumerable.Range(seed, count).AsParallel().WithDegreeOfParallelism(threads)
                .Select(number => FleetTrial.Fight(own[number % own.Length], fleets[number / own.Length % fleets.Length], number)).ToArray();
            Console.WriteLine($"{name,-16}{level,6}{100.0 * ends.Count(end => end.Won) / count,5:0} %{ends.Average(end => end.Sunk),7:0.0}{ends.Average(end => end.Lost),7:0.0}");
        }
    }

    static Opponents[] Prepare()
    {
        // The groups are stored in arrays before this closes, so nothing is left to be read from
        // the tables afterwards.
        using var world = TableWorld.Open();
        var pool = Rival.Read().ToArray();
        var (fleets, bands) = (Fleet.Of(pool).ToArray(), GameParameters.ArmadaTotalFights);
        // Width of one band of ratings. Band 2 begins two widths above the usual rating of the
        // level, and its upper end belongs to the next band, so no fleet is in two bands of a
        // level.
        var width = MMGameModeSettingsList.Get(MMGamemode.Armada).ratingOffset / bands;
        return
        [
            .. Enumerable.Range(1, int.MaxValue - 1).TakeWhile(EquipmentTemplateList.Instance.IsContainsArmadaPredefinedEnemy)
                .Select(number => Meet($"written {number}", FirstLevel + (number - 1) * 3 / 2, [ArmadaUtils.GeneratePredefinedEnemy(number).build!])),
            .. from step in Enumerable.Range(1, (LastLevel - FirstLevel) / LevelsApart)
               from band in Enumerable.Range(0, bands)
               let level = FirstLevel + step * LevelsApart
               let rating = UsualProgress.Rating(level) + band * width
               select Meet($"rating {rating}", level,
                   [.. fleets.Where(fleet => fleet.Rating >= rating && fleet.Rating < rating + width).Select(fleet => fleet.Packed)]),
        ];

        Opponents Meet(string name, int level, string[] met) =>
            new(name, level, met, [.. Enumerable.Range(0, Style.All.Length).Select(first => FleetTrial.OwnFleet(pool, level, first))]);
    }
}
