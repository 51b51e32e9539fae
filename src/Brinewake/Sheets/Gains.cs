namespace Brinewake.Program.Sheets;

/// <summary>The list of parameters that a level raises.</summary>
static class Gains
{
    public static string Write(IEnumerable<(string Parameter, string Value)> gains) =>
        "[" + string.Join(",", gains.Select(gain => $$"""{"param":"{{gain.Parameter}}","value":"{{gain.Value}}"}""")) + "]";
}
