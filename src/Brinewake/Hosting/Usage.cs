namespace Brinewake.Program.Hosting;

/// <summary>
/// Compares a command line with the usage that the help shows, such as "TEMPLATE [--size 1280x720] [--campaign [STAGES]] [--live]". So every option
/// is in the help, and a typing error does not start anything.
/// </summary>
static class Usage
{
    /// <exception cref="BadOptionException">Thrown if something is missing or unknown.</exception>
    public static void Check(string command, string usage, string[] arguments)
    {
        var words = usage.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var names = words.TakeWhile(word => !IsOption(word)).ToArray();
        var given = Math.Min(names.Length, arguments.TakeWhile(argument => !IsOption(argument)).Count());
        if (given < names.Length && names[given][0] != '[')
            throw new BadOptionException($"{names[given]} is missing. '{command} --help' shows the usage.");
        for (var i = given; i < arguments.Length; i++)
        {
            var at = IsOption(arguments[i]) ? Array.FindIndex(words, word => word.Trim('[', ']') == arguments[i]) : -1;
            if (at < 0)
                throw new BadOptionException($"The command '{command}' does not know '{arguments[i]}'."
                    + Nearest.Hint(arguments[i], words.Where(IsOption).Select(word => word.Trim('[', ']'))));
            if (Array.IndexOf(arguments, arguments[i]) < i) throw new BadOptionException($"{arguments[i]} is given twice.");
            if (words[at][^1] == ']' || at + 1 == words.Length || IsOption(words[at + 1])) continue;
            if (i + 1 < arguments.Length && !IsOption(arguments[i + 1])) i++;
            else if (words[at + 1][0] != '[') throw new BadOptionException($"The value after {arguments[i]} is missing.");
        }
    }

    static bool IsOption(string word) => word.TrimStart('[').StartsWith("--", StringComparison.Ordinal);
}
