/*
 * Finds all content checks by reflection, runs them one after another and prints their faults in
 * order of file, line and column. Run makes the checks and turns the result into an exit code,
 * while FaultsOf sorts exceptions into faults of the content and failures of a check.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brinewake.Program.Checks;

namespace Brinewake.Program.Commands;

/// <summary>Runs all checks, even after a fault, and prints the faults like compiler errors.</summary>
sealed partial class CheckContentCommand : ICommand
{
    public string Name => "check-content";
    public string Help => "looks for faults in templates, theme, models, tables and texts";

    public int Run(string[] arguments)
    {
        // A new class that implements IContentCheck takes part without being listed, but needs a
        // constructor without parameters.
        var checks = typeof(IContentCheck).Assembly.GetTypes()
            .Where(type => type.IsClass && type.IsAssignableTo(typeof(IContentCheck)))
            .Select(type => (IContentCheck)Activator.CreateInstance(type)!).ToList();
        var faults = FaultsOf(checks);
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{faults.Count} faults");
        // Zero only without any fault, so scripts can tell the outcome from the exit code.
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>Where a check itself fails, this is only reported if no other one has found the reason, such as a file that cannot be read.</summary>
    public static List<string> FaultsOf(IEnumerable<IContentCheck> checks)
    {
        List<string> faults = [], failures = [];
        // A check that yields its faults one by one keeps those it gave before it broke, as
        // AddRange has added them already.
        foreach (var check in checks)
            try { faults.AddRange(check.Run()); }
            catch (Exception broken)
            {
                if (broken.GetBaseException() is ContentException content) faults.AddRange(content.Faults);
                else if (broken.GetBaseException() is FileNotFoundException { FileName: { } missing })
                    faults.Add($"{Path.GetRelativePath(Folders.Content, missing)}(1,1): this file is missing");
                else failures.Add($"{check.Name}(0,0): the check itself failed: {broken.GetBaseException().Message}");
            }
        return [.. (faults.Count > 0 ? faults : failures).Distinct().OrderBy(Place).ThenBy(fault => fault, StringComparer.Ordinal)];
    }

    static (string File, int Line, int Column) Place(string fault)
    {
        var at = Position().Match(fault);
        return at.Success ? (at.Groups[1].Value, Number(at, 2), Number(at, 3)) : (fault, 0, 0);
    }

    static int Number(Match match, int group) => int.Parse(match.Groups[group].ValueSpan, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^(.*?)\((\d+),(\d+)\):")] private static partial Regex Position();
}
