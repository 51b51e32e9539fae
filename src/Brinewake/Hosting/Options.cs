using System.Globalization;

namespace Brinewake.Program.Hosting;

/// <summary>Reads the options of a command, after <see cref="Usage"/> has checked that it knows them.</summary>
static class Options
{
    const int LongestSide = 16384, MostThreads = 512;

    /// <summary>The value after a name, as in "--seed 5".</summary>
    public static string? Option(this string[] arguments, string name) =>
        Array.IndexOf(arguments, name) is >= 0 and var at && at + 1 < arguments.Length ? arguments[at + 1] : null;

    /// <exception cref="BadOptionException">Thrown if the value cannot be read.</exception>
    public static T Option<T>(this string[] arguments, string name, T usual, Func<string, T> read)
    {
        if (arguments.Option(name) is not { } text) return usual;
        try { return read(text); }
        catch (Exception fault) when (fault is FormatException or OverflowException or ArgumentException)
        {
            throw new BadOptionException($"{name} cannot be '{text}'.");
        }
    }

    public static int Number(this string[] arguments, string name, int usual, int least = int.MinValue, int most = int.MaxValue) =>
        arguments.Option(name, usual, text => Number(text, least, most));

    public static int Threads(this string[] arguments) =>
        arguments.Number("--threads", Math.Min(Environment.ProcessorCount, MostThreads), 1, MostThreads);

    /// <summary>The size of the window, as in "--size 1280x720".</summary>
    public static (int Width, int Height) Size(this string[] arguments, int usualWidth = 1280, int usualHeight = 720) =>
        arguments.Option("--size", (usualWidth, usualHeight), text => text.Split('x') is [var width, var height]
            ? (Number(width, 1, LongestSide), Number(height, 1, LongestSide)) : throw new FormatException());

    public static float Seconds(this string[] arguments, string name, float usual) =>
        arguments.Option(name, usual, text => float.Parse(text, CultureInfo.InvariantCulture) is >= 0 and < float.PositiveInfinity and var seconds
            ? seconds : throw new FormatException());

    /// <summary>The address of a game server, which clients reach by WebSocket.</summary>
    public static Uri? Server(this string[] arguments, string name) =>
        arguments.Option(name, default(Uri), text => new Uri(text) is { Scheme: "ws" or "wss" } address ? address : throw new FormatException());

    static int Number(string text, int least, int most) =>
        int.Parse(text, CultureInfo.InvariantCulture) is var number && number >= least && number <= most ? number : throw new FormatException();
}
