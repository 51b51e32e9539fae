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

    /// <summary>Sets a game parameter for this game only.</summary>
    public static void Set(string id, string value) => new GameParameterTable().Also(table =>
    {
        table.MakeCurrent();
        table.Load(Stream($$"""[{"id":"{{id}}","value":"{{value}}"}]"""));
    });

    public static Stream Stream(string json) => new MemoryStream(Encoding.UTF8.GetBytes(json));

    static void Also<T>(this T value, Action<T> use) => use(value);
}
