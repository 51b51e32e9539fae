using Brinewake.Benchmarks;

// An argument selects the measurements whose names begin with it. Without one, all are run.
var wanted = args.FirstOrDefault() ?? "";
var held = true;
foreach (var type in typeof(IMeasure).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IMeasure)))
    .OrderBy(type => type.FullName, StringComparer.Ordinal))
{
    var measure = (IMeasure)Activator.CreateInstance(type)!;
    if (!measure.Name.StartsWith(wanted, StringComparison.OrdinalIgnoreCase)) continue;
    Console.WriteLine(measure.Name);
    foreach (var figure in measure.Run())
    {
        var limit = figure.AtMost is { } most ? $"at most {most}" : figure.AtLeast is { } least ? $"at least {least}" : "";
        Console.WriteLine($"  {figure.What,-70} {figure.Value,10:0.##} {figure.Unit,-6} {limit} {(figure.Holds ? "" : "MISSED")}");
        held &= figure.Holds;
    }
}
return held ? 0 : 1;
