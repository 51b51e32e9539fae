using System.Reflection;
using System.Text.RegularExpressions;

namespace Brinewake.Program.Sheets;

/// <summary>Turns an error of the game into a sentence for the author of a sheet.</summary>
static partial class Explanation
{
    /// <summary>The message without the column, which is named anyway, but with the nearest name if one is unknown.</summary>
    public static string Of(Exception fault) => fault switch
    {
        TargetInvocationException { InnerException: { } cause } => Of(cause),
        NullReferenceException or IndexOutOfRangeException or ArgumentOutOfRangeException => "this cannot be read. Compare it with other rows",
        _ => fault.Message.Split(" in column '")[0] + HintFor(fault.Message),
    };

    static string HintFor(string message)
    {
        if (InvalidName().Match(message) is not { Success: true } found) return "";
        var (type, wrong) = (found.Groups[1].Value, found.Groups[2].Value);
        var members = GameCode.Types.FirstOrDefault(known => known.IsEnum && known.Name == type)?.GetFields() ?? [];
        var names = members.Select(member => member.GetCustomAttribute<NameAttribute>()?.name ?? "").Where(name => name.Length > 0);
        return "." + Nearest.Hint(wrong, names);
    }

    [GeneratedRegex(@"Invalid (\w+): data=(\w*)")] private static partial Regex InvalidName();
}
