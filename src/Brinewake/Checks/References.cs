/*
 * Collects faults for rows that name something outside a set of valid names, each with the line of
 * its row. Callers use Check and Complain as often as they need, then read Faults, which keeps
 * growing.
 */
namespace Brinewake.Program.Checks;

/// <summary>Checks references between rows of the data files, and knows the line of each row.</summary>
sealed class References
{
    readonly Dictionary<string, Dictionary<string, int>> lines = [];
    public List<string> Faults { get; } = [];

    /// <summary>
    /// An empty name means that the row refers to nothing, so it passes.
    /// </summary>
    public void Check<T>(string file, IEnumerable<T> rows, Func<T, IEnumerable<string>> names, Names known) where T : AbstractTemplate
    {
        foreach (var row in rows)
            foreach (var name in names(row))
                if (name.Length > 0 && !known.All.Contains(name))
                    Complain(file, row.id, $"'{name}' is no {known.Kind}.{Nearest.Hint(name, known.All)}");
    }

    public void Check<T>(string file, IEnumerable<T> rows, Func<T, string> name, Names known) where T : AbstractTemplate =>
        Check(file, rows, row => [name(row)], known);

    public void Complain(string file, string id, string what) => Faults.Add($"data/{file}.json({LineOf(file, id)},1): {id}: {what}");

    int LineOf(string file, string id)
    {
        if (!lines.TryGetValue(file, out var known))
            lines[file] = known = File.ReadLines(Path.Combine(Folders.Content, "data", file + ".json"))
                .Select((line, place) => (Id: line.Split('"').ElementAtOrDefault(3) ?? "", Line: place + 1))
                .DistinctBy(row => row.Id).ToDictionary(row => row.Id, row => row.Line);
        return known.GetValueOrDefault(id, 1);
    }
}
