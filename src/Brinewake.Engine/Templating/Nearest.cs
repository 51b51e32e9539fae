/*
 * Finds the known name most like a mistyped one, for the hints at the end of faults. To ranks the
 * names by the edits between them, ignoring case, and rejects distant ones.
 */
namespace Brinewake.Engine.Templating;

public static class Nearest
{
    public static string Hint(string wrong, IEnumerable<string> known) => To(wrong, known) is { } name ? $" Did you mean '{name}'?" : "";

    /// <summary>The name that was probably meant, or null if none resembles the wrong one.</summary>
    public static string? To(string wrong, IEnumerable<string> known)
    {
        var best = known.Distinct().Select(name => (name, far: Distance(wrong.ToLowerInvariant(), name.ToLowerInvariant())))
            .OrderBy(pair => pair.far).FirstOrDefault();
        // Twelve letters allow 4 edits, short names 2. The second test stops "ab" from matching
        // "cd", where every letter differs.
        return best.far <= Math.Max(2, wrong.Length / 3) && best.far < wrong.Length ? best.name : null;
    }

    static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            // Keeps the value diagonally above, which the single row overwrites.
            var corner = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
                (corner, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1, corner + (a[i - 1] == b[j - 1] ? 0 : 1)));
        }
        return row[^1];
    }
}
