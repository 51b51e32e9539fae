/*
 * Plays six simulated careers of ninety days, two for each of 20, 60 and 180 minutes a day, with
 * one thread per player. Each thread adds to its own list and its own counter, picked by the
 * player's number, and both arrays are read only after every thread has been joined. Then the
 * weeks are printed player by player, and two figures that should be zero are returned.
 */
namespace Brinewake.Benchmarks.Careers;

/// <summary>Whether players still have something before them after weeks: ninety days of players with little, some and much time.</summary>
sealed class MonthsMeasure : IMeasure
{
    const int Days = 90, DaysInWeek = 7, DaysWithRivals = 60;
    /// <summary>What "Careers" and "LastLeague" measure.</summary>
    const double Chance = 0.64;
    /// <summary>The average for which the stages are balanced.</summary>
    const double OnTheMap = 0.7;
    static readonly int[] minutesADay = [20, 20, 60, 60, 180, 180];

    public string Name => "Months";

    public IEnumerable<Figure> Run()
    {
        var weeks = Array.ConvertAll(minutesADay, _ => new List<Week>());
        var daysAsFirst = new int[minutesADay.Length];
        var threads = minutesADay.Select((minutes, number) => new Thread(() =>
        {
            // The variable must exist before the career does, because AfterDay captures it; it is
            // null until the next statement assigns it. Seeding with the number repeats the same
            // draws of luck on each run.
            var (career, luck) = ((Career)null!, new Random(number));
            career = new(minutes, number)
            {
                Chance = Chance,
                StageResult = _ => luck.NextDouble() < OnTheMap,
                AfterDay = (rules, modes) =>
                {
                    var day = career.Days.Count;
                    // A tie counts as being first, and so does an empty list of rivals, because
                    // All is true for it.
                    if (day <= DaysWithRivals && rules.League.Length > 0 && rules.Rivals.All(rating => rating <= rules.Me.skirmishRating))
                        daysAsFirst[number]++;
                    // Days 7, 14 and so on up to 84 close a week, which makes twelve; days 85 to
                    // 90 belong to none.
                    if (day % DaysInWeek == 0) weeks[number].Add(Week.Of(day / DaysInWeek, rules, modes, career.Days.TakeLast(DaysInWeek)));
                },
            };
            career.Play(Days);
        })).ToArray();
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        foreach (var (minutes, career) in minutesADay.Zip(weeks))
            Console.WriteLine($"{minutes} minutes a day\n\n{Week.Head}\n{string.Join('\n', career)}\n");
        yield return new("weeks without anything new to use", weeks.Sum(career => career.Count(week => week.New.Length + week.Upgrades == 0)), AtMost: 0);
        yield return new("days without anybody to overtake in the league, of the first 60", daysAsFirst.Sum(), AtMost: 0);
    }
}
