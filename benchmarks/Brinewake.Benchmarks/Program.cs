/*
 * Finds the measurements in its own assembly, runs those chosen by the first argument and prints
 * each figure beside its limit. The exit code is 0 only if something was chosen and every figure
 * held.
 */
using Brinewake.Benchmarks;

// The first argument selects the measurements whose names begin with it. All of them together would take hours.
var wanted = args.FirstOrDefault();
// A new measurement needs no registration, only a constructor without parameters.
var measures = typeof(IMeasure).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IMeasure)))
    .OrderBy(type => type.FullName, StringComparer.Ordinal).Select(type => (IMeasure)Activator.CreateInstance(type)!).ToArray();
// Upper and lower case are equal here: "engine" chooses each name that begins with "Engine".
var chosen = Array.FindAll(measures, measure => wanted != null && measure.Name.StartsWith(wanted, StringComparison.OrdinalIgnoreCase));
if (chosen.Length == 0) Console.Error.WriteLine($"{(wanted == null ? "Name a measurement" : $"No measurement begins with '{wanted}'")}. There are:\n  {string.Join("\n  ", measures.Select(one => one.Name))}");
var held = chosen.Length > 0;
foreach (var measure in chosen)
{
    Console.WriteLine(measure.Name);
    foreach (var figure in measure.Run())
    {
        var limit = figure.AtMost is { } most ? $"at most {most}" : figure.AtLeast is { } least ? $"at least {least}" : "";
        Console.WriteLine($"  {figure.What,-70} {figure.Value,10:0.##} {figure.Unit,-6} {limit} {(figure.Holds ? "" : "MISSED")}");
        // A missed limit doesn't stop the remaining measurements.
        held &= figure.Holds;
    }
}
return held ? 0 : 1;
