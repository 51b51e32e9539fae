/*
 * Edits a tab-separated sheet as a list of lines, the first of which names the columns. Change
 * finds a row by its id, inserts one if needed, and lets Line replace single cells; ToString joins
 * the lines again.
 */
namespace Brinewake.Core.Developers;

/// <summary>The text of a sheet, with tabs between the columns. A change touches only the lines of its own rows.</summary>
public sealed class SheetText(string name, string text)
{
    const string Id = "id";

    readonly List<string> lines = [.. text.TrimEnd('\n').Split('\n')];

    string[] Columns => lines[0].Split('\t');

    public IReadOnlyList<IReadOnlyDictionary<string, string>> Rows =>
        [.. lines.Skip(1).Select(line => Columns.Zip(line.Split('\t')).ToDictionary(cell => cell.First, cell => cell.Second))];

    public override string ToString() => string.Join('\n', lines) + "\n";

    public void Change(SheetChange change)
    {
        if (change.Cells is not { } cells)
        {
            if (Find(change.Id) is > 0 and var gone) lines.RemoveAt(gone);
            return;
        }
        // An empty sheet gets its header from the first change, with id in front: cells "name" and
        // "id" give "id", "name".
        if (lines[0].Length == 0) lines[0] = string.Join('\t', cells.Keys.Where(column => column != Id).Prepend(Id));
        var at = Find(change.Id);
        // A new row starts with empty cells, one fewer tabs than columns, below the row it
        // resembles or at the end if that is not found.
        if (at < 0) lines.Insert(at = Find(change.Below) is > 0 and var like ? like + 1 : lines.Count, new string('\t', Columns.Length - 1));
        lines[at] = Line(lines[at].Split('\t'), [.. cells.Where(cell => cell.Key != Id), new(Id, change.Id)]);
    }

    int Find(string id) => id.Length == 0 ? -1 : lines.FindIndex(1, line => line.Split('\t')[Array.IndexOf(Columns, Id)] == id);

    string Line(string[] row, IEnumerable<KeyValuePair<string, string>> cells)
    {
        foreach (var (column, value) in cells)
        {
            var place = Array.IndexOf(Columns, column);
            // An empty value for an unknown column is ignored, since nothing would be lost.
            if (place < 0 && value.Length > 0) throw new BadDataException($"{name} has no column '{column}'");
            if (value.AsSpan().IndexOfAny('\t', '\n', '\r') >= 0) throw new BadDataException($"'{column}' must be one line without tabs");
            if (place >= 0) row[place] = value;
        }
        return string.Join('\t', row);
    }
}
