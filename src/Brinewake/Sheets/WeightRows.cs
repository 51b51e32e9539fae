namespace Brinewake.Program.Sheets;

/// <summary>Combines all lines for one owner into a single row.</summary>
sealed class WeightRows : IRows
{
    public string File => "WeightTemplateList";

    public IEnumerable<Row> Make() => Sheet.Read(File).GroupBy(wish => wish.Get("owner")).Select(owner => new Row(owner.First().Place)
        .With("id", owner.Key)
        .With("weights", Map(owner, "function", function => Map(function, "when", wishes => "[" + string.Join(",", wishes.Select(Wish)) + "]"))));

    static string Map(IEnumerable<Row> wishes, string column, Func<IEnumerable<Row>, string> write) =>
        "{" + string.Join(",", wishes.GroupBy(wish => wish.Get(column)).Select(group => $"\"{group.Key}\":{write(group)}")) + "}";

    static string Wish(Row wish) =>
        $$"""{"target":"{{wish.Get("target")}}","target_mod":"{{wish.Get("target_mod")}}","weight":{{wish.Get("weight")}}}""";
}
