namespace Brinewake.Benchmarks.Careers;

/// <summary>The first fortnight of players with little, some and much time.</summary>
sealed class CareersMeasure : IMeasure
{
    const int Days = 14;
    static readonly int[] minutesADay = [20, 60, 180];

    public string Name => "Careers";

    public IEnumerable<Figure> Run()
    {
        var careers = Array.ConvertAll(minutesADay, minutes => new Career(minutes));
        var threads = Array.ConvertAll(careers, career => new Thread(() => career.Play(Days)));
        foreach (var thread in threads) thread.Start();
        foreach (var (career, thread) in careers.Zip(threads))
        {
            thread.Join();
            Console.WriteLine($"{career.Minutes} minutes a day");
            Console.WriteLine(Day.Head);
            foreach (var day in career.Days) Console.WriteLine(day);
            var (all, days) = ($"{career.Minutes} min: ", career.Days);
            yield return new(all + "league battles won", 100 * career.Results.Skip(career.FirstBattles).Average(won => won ? 1.0 : 0), "%", AtMost: 75, AtLeast: 55);
            yield return new(all + "battles that end by sinking", 100.0 * days.Sum(day => day.Sunk) / career.Results.Count, "%", AtMost: 65, AtLeast: 45);
            yield return new(all + "most defeats in a row", career.MostLostInARow, AtMost: 5);
            yield return new(all + "days on which nothing opened", days.Count(day => day.Opened.Length == 0), AtMost: 0);
            // Who has more than he earns in two days finds nothing to spend it on.
            yield return new(all + "days that ended with more coins than two days bring", days.Count(day => day.Number > 1 && day.SoftLeft > days[day.Number - 2].SoftEarned + day.SoftEarned), AtMost: 0);
        }
    }
}
