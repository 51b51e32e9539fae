/*
 * Plays several careers of 14 days at the same time, each on its own thread, then prints every
 * player's days and first battles and derives figures from them. Careers are grouped by minutes
 * per day, and each group's figures are computed over all its players together. The figures are
 * yielded lazily, so a group's tables are printed just before its figures appear.
 */
using System.Globalization;

namespace Brinewake.Benchmarks.Careers;

/// <summary>
/// The first two weeks of players with little, some and much time. Each group has several players with different fighting styles, since a single one
/// may be lucky.
/// </summary>
sealed class CareersMeasure : IMeasure
{
    const int Days = 14;
    static readonly int[] minutesADay = [20, 60, 180];

    public string Name => "Careers";

    public IEnumerable<Figure> Run()
    {
        // "Careers 60 60" simulates two players with an hour per day.
        var asked = Environment.GetCommandLineArgs().Skip(2).Select(minutes => int.Parse(minutes, CultureInfo.InvariantCulture)).ToArray();
        // The position in the list becomes the career's seed, and Habits begins with style seed %
        // Taste.All.Length. Each default group is one block of that length, so it has one player
        // for each style. With "60 60" the seeds are 0 and 1.
        var careers = (asked.Length > 0 ? asked : [.. minutesADay.SelectMany(minutes => Enumerable.Repeat(minutes, Taste.All.Length))])
            .Select((minutes, seed) => new Career(minutes, seed)).ToArray();
        // A thread can hold only one world at a time, so each career needs its own.
        var threads = Array.ConvertAll(careers, career => new Thread(() => career.Play(Days)));
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        foreach (var kind in careers.GroupBy(career => career.Minutes))
        {
            foreach (var career in kind)
            {
                Console.WriteLine($"{career.Minutes} minutes a day");
                Console.WriteLine(Day.Head);
                foreach (var day in career.Days) Console.WriteLine(day);
                Console.WriteLine($"\n{FirstBattle.Head}\n{string.Join('\n', career.FirstBattles)}\n");
                Console.WriteLine("New to use in the first two hours, by the number of the battle before it:");
                foreach (var (battle, gains) in career.Gains.Index().Where(battle => battle.Item.Length > 0))
                    Console.WriteLine($"{battle + 1,4} {string.Join(", ", gains)}");
                Console.WriteLine();
            }
            var (all, days) = ($"{kind.Key} min: ", kind.SelectMany(career => career.Days).ToArray());
            yield return new(all + "league battles won", 100 * kind.SelectMany(career => career.LeagueResults).Average(won => won ? 1.0 : 0), "%",
                AtMost: 75, AtLeast: 55);
            yield return new(all + "battles that end by sinking", 100.0 * days.Sum(day => day.Sunk) / days.Sum(day => day.Fights), "%",
                AtMost: 65, AtLeast: 45);
            yield return new(all + "most defeats in a row", kind.Max(career => career.Results.MostLostInARow()), AtMost: 5);
            // The reciprocal turns a share into a distance: if 4 of 10 battles brought something,
            // the average is 0.4 and the figure 2.5. If none did, it is infinite and misses the
            // limit.
            yield return new(all + "first two hours: battles for each that brings something new to use",
                1 / kind.SelectMany(career => career.Gains).Average(gains => gains.Length > 0 ? 1.0 : 0), AtMost: 3);
            // Here a battle without gains takes the part of a defeat, so the same helper finds the
            // longest dry run.
            yield return new(all + "first two hours: most battles in a row without anything new to use",
                kind.Max(career => career.Gains.Select(gains => gains.Length > 0).MostLostInARow()), AtMost: 5);
            yield return new(all + "days on which nothing opened", days.Count(day => day.Opened.Length == 0), AtMost: 0);
            yield return new(all + "days that ended with more coins than two days bring", kind.Sum(career => career.RichDays), AtMost: 0);
        }
    }
}
