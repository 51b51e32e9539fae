using System.Diagnostics;
using System.Globalization;
using Brinewake.Desktop.Windowing;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

sealed class PlayCommand : ICommand
{
    public string Name => "play";
    public string Help => "[--data FOLDER] [--server ADDRESS] [--picture FILE.png --after SECONDS]: opens the game (also without any command)";

    public int Run(string[] arguments)
    {
        using var session = GameSession.Open(arguments);
        if (session == null) return 1;
        using var window = new GameWindow("Brinewake", processorOnly: arguments.Contains("--processor"));
        window.Host(session.World);
        try { session.Start(); }
        catch (BadDataException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
        if (arguments.Option("--picture") is { } file) TakePicture(window, session.World, file, float.Parse(arguments.Option("--after") ?? "5", CultureInfo.InvariantCulture));
        else window.Run(session.World);
        return 0;
    }

    /// <summary>Lets the game run by itself for a while and keeps what it shows then.</summary>
    static void TakePicture(GameWindow window, World world, string file, float after)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < after;) window.Frame(world, 1 / 60f);
        window.Save(world, file);
    }
}
