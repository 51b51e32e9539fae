using System.Globalization;

namespace Brinewake.Program.Hosting;

static class Options
{
    /// <summary>The value after a name, as in "--seed 5".</summary>
    public static string? Option(this string[] arguments, string name) =>
        Array.IndexOf(arguments, name) is >= 0 and var at && at + 1 < arguments.Length ? arguments[at + 1] : null;

    /// <exception cref="BadOptionException">Thrown if the value cannot be read.</exception>
    public static T Option<T>(this string[] arguments, string name, T usual, Func<string, T> read)
    {
        if (arguments.Option(name) is not { } text) return usual;
        try { return read(text); }
        catch (Exception fault) when (fault is FormatException or OverflowException or ArgumentException or IndexOutOfRangeException)
        {
            throw new BadOptionException($"{name} cannot be '{text}'.");
        }
    }

    public static int Number(this string[] arguments, string name, int usual) =>
        arguments.Option(name, usual, text => int.Parse(text, CultureInfo.InvariantCulture));

    /// <summary>The size of the window, as in "--size 1280x720".</summary>
    public static (int Width, int Height) Size(this string[] arguments, int usualWidth = 1280, int usualHeight = 720) =>
        arguments.Option("--size", (usualWidth, usualHeight), text =>
        {
            var sides = text.Split('x');
            return (int.Parse(sides[0], CultureInfo.InvariantCulture), int.Parse(sides[1], CultureInfo.InvariantCulture));
        });
}

/// <summary>A mistake in the command line. The message explains it, so the program needs no more than to print it.</summary>
public sealed class BadOptionException(string message) : Exception(message);
