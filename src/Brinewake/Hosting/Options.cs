using System.Globalization;

namespace Brinewake.Program.Hosting;

static class Options
{
    /// <summary>The value after a name, as in "--seed 5".</summary>
    public static string? Option(this string[] arguments, string name) =>
        Array.IndexOf(arguments, name) is >= 0 and var at && at + 1 < arguments.Length ? arguments[at + 1] : null;

    public static int Number(this string[] arguments, string name, int usual) =>
        arguments.Option(name) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : usual;

    /// <summary>The size of the window, as in "--size 1280x720".</summary>
    public static (int Width, int Height) Size(this string[] arguments, int usualWidth = 1280, int usualHeight = 720) =>
        arguments.Option("--size")?.Split('x') is { } sides
            ? (int.Parse(sides[0], CultureInfo.InvariantCulture), int.Parse(sides[1], CultureInfo.InvariantCulture)) : (usualWidth, usualHeight);
}
