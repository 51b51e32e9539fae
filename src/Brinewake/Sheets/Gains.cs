namespace Brinewake.Program.Sheets;

/// <summary>Writes the list of parameters that a level improves.</summary>
static class Gains
{
    public static string Write(IEnumerable<(string Parameter, string Value)> gains) =>
        "[" + string.Join(",", gains.Select(gain => $$"""{"param":"{{gain.Parameter}}","value":"{{gain.Value}}"}""")) + "]";
}
