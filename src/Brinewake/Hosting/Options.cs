namespace Brinewake.Program.Hosting;

static class Options
{
    /// <summary>What stands behind a name, as in "--size 1280x720".</summary>
    public static string? Option(this string[] arguments, string name) =>
        Array.IndexOf(arguments, name) is >= 0 and var at && at + 1 < arguments.Length ? arguments[at + 1] : null;
}
