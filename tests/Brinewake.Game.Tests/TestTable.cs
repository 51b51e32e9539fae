using System.Text;

namespace Brinewake.Game.Tests;

/// <summary>Replaces a table of the running game: <c>TestTable.Read&lt;ShipTemplateList&gt;("""{"id":"raft"}""")</c>.</summary>
static class TestTable
{
    public static T Read<T>(params string[] rows) where T : ITemplateList, new()
    {
        var table = new T();
        table.MakeCurrent();
        table.Load(Stream("[" + string.Join(",", rows.Prepend("{}")) + "]"));
        return table;
    }

    /// <summary>Reads the usual table again for this game only, whose rows a test may change. All games that run at the same time share the usual one.</summary>
    public static void ReadAgain<T>() where T : ITemplateList, new() => new T().Also(table =>
    {
        using var file = Utils.OpenDataFile(table.GetFileName());
        table.MakeCurrent();
        table.Load(file);
    });

    /// <summary>Sets a game parameter for this game only.</summary>
    public static void Set(string id, string value) => new GameParameterTable().Also(table =>
    {
        table.MakeCurrent();
        table.Load(Stream($$"""[{"id":"{{id}}","value":"{{value}}"}]"""));
    });

    public static Stream Stream(string json) => new MemoryStream(Encoding.UTF8.GetBytes(json));

    static void Also<T>(this T value, Action<T> use) => use(value);
}
