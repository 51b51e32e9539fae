/*
 * Writes the lines of each owner as nested JSON: by function, then by "when", then a list of
 * targets with their weights. Known checks each line before they are grouped, so Workbook.Each
 * leaves out a bad one and the owner keeps the others.
 */
namespace Brinewake.Program.Sheets;

/// <summary>Combines all lines for one owner into a single row.</summary>
sealed class WeightRows : IRows
{
    static readonly string[] functions = Enum.GetNames<TargetWeightFunctionType>(), times = ["normal", "boarding"];

    public string File => "WeightTemplateList";

    public IEnumerable<Row> Make(Workbook book) => book.Each(File, Known).GroupBy(wish => wish.Get("owner")).Select(owner => new Row(owner.First())
        .With("id", owner.Key)
        .With("weights", Map(owner, "function", function => Map(function, "when", wishes => "[" + string.Join(",", wishes.Select(Wish)) + "]"))));

    static Row Known(Row wish)
    {
        foreach (var (column, known) in new[] { ("function", functions), ("when", times) })
            if (wish.Get(column) is var name && !known.Contains(name))
                throw new BadDataException($"'{name}' is none of {string.Join(", ", known)}.{Nearest.Hint(name, known)}");
        // The result is dropped. Parsing here lets a failure leave out just this line, while Wish
        // later copies the text into the JSON as it is.
        wish.Number("weight");
        return wish;
    }

    static string Map(IEnumerable<Row> wishes, string column, Func<IEnumerable<Row>, string> write) =>
        "{" + string.Join(",", wishes.GroupBy(wish => wish.Get(column)).Select(group => $"\"{group.Key}\":{write(group)}")) + "}";

    static string Wish(Row wish) =>
        $$"""{"target":"{{wish.Get("target")}}","target_mod":"{{wish.Get("target_mod")}}","weight":{{wish.Get("weight")}}}""";
}
