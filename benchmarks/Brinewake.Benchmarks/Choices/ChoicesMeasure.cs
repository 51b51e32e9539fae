/*
 * Tries the choices owner by owner, prints a row for each as soon as its owner is done, and at the
 * end yields three counts that should all be zero. As an iterator, it does nothing until it is
 * enumerated, and the world stays open until the enumeration ends.
 */
using System.Globalization;
using Brinewake.Program.Hosting;
using Brinewake.Program.Rivals;

namespace Brinewake.Benchmarks.Choices;

/// <summary>
/// What each ability of items, captains and ships is worth to its owner. "Choices crew_" tries only those of the items, captains or ships whose ids
/// begin with it, "Choices crew_ 84" in 84 battles each.
/// </summary>
sealed class ChoicesMeasure : IMeasure
{
    /// <summary>
    /// FarBetter is a difference in Lead, in percent.
    /// </summary>
    const int Battles = 28, FarBetter = 15;

    public string Name => "Choices";

    public IEnumerable<Figure> Run()
    {
        // Skips the program's path and the name of the measurement, which leaves the prefix and
        // the number of battles.
        var arguments = Environment.GetCommandLineArgs().Skip(2).ToArray();
        var battles = arguments.Length > 1 ? int.Parse(arguments[1], CultureInfo.InvariantCulture) : Battles;
        using var world = TableWorld.Open();
        var pool = Rival.Read().ToArray();
        var results = new List<ChoiceResult>();
        Console.WriteLine($"  {"of " + battles + " battles",-34}{"changed",8}{"won",7}{"ahead",8}");
        foreach (var owner in Choice.All.Where(choice => choice.Owner.StartsWith(arguments.FirstOrDefault() ?? "", StringComparison.Ordinal))
            .GroupBy(choice => choice.Owner))
        {
            Console.WriteLine(owner.Key);
            // Each owner gets a new trial, since the battles it remembers don't tell owners apart.
            foreach (var result in new ChoiceTrial(pool, battles).Run([.. owner]))
            {
                results.Add(result);
                Console.WriteLine($"  {result.Choice.Level} {result.Choice.Ability,-32}{result.Changed,8}"
                    + $"{result.Wins,5:+0;-0;0} %{result.Lead,6:+0;-0;0} %"
                    + (result.Changed == 0 ? "  no effect" : result.IsHarmful ? "  harmful" : ""));
            }
        }
        if (results.Count == 0) throw new ArgumentException($"No item, captain or ship with a choice begins with '{arguments[0]}'.");
        yield return new("without effect", results.Count(result => result.Changed == 0), AtMost: 0);
        yield return new("harmful", results.Count(result => result.IsHarmful), AtMost: 0);
        // Counts each result once, however many others it beats. The mean difference must exceed
        // 15 by 1.25 standard errors, so with an error of 4 it must be above 20. Comparing a
        // result with itself gives 0 and never counts.
        yield return new("far better than the other one of the same level", results.Count(result => results.Exists(other => result.Choice.IsOfItem
            && (other.Choice.Owner, other.Choice.Level) == (result.Choice.Owner, result.Choice.Level)
            && result.IsFarBetterThan(other, FarBetter))), AtMost: 0);
    }
}
