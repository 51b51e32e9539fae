using System.Diagnostics;
using System.Globalization;
using Brinewake.Desktop.Windowing;
using Brinewake.Lobby.Blurring;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

sealed class PlayCommand : ICommand
{
    public string Name => "play";
    public string Help => "[--data FOLDER] [--server ADDRESS] [--developer] [--picture FILE.png --after SECONDS --size 1920x1080 --click NAME,SECONDS,NAME]: opens the game (also without any command)";

    public int Run(string[] arguments)
    {
        // The content is read while the window opens.
        _ = Task.Run(() => GameContent.Shared);
        var size = (arguments.Option("--size") ?? "1280x720").Split('x').Select(side => int.Parse(side, CultureInfo.InvariantCulture)).ToArray();
        var window = new GameWindow("Brinewake", size[0], size[1], processorOnly: arguments.Contains("--processor"));
        using var session = GameSession.Open(arguments);
        // Gone before the session takes its time for the last saves.
        using var closing = window;
        if (session == null) return 1;
        window.Host(session.World);
        try { session.Start(); }
        catch (BadDataException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
        if (arguments.Option("--picture") is { } file) TakePicture(window, session.World, file, float.Parse(arguments.Option("--after") ?? "5", CultureInfo.InvariantCulture), arguments.Option("--click")?.Split(',') ?? []);
        else window.Run(session.World);
        return 0;
    }

    /// <summary>Lets the game run by itself for a while, clicks what has those names, each after a moment, and keeps what is shown then. A number in place of a name lets that many seconds pass.</summary>
    static void TakePicture(GameWindow window, World world, string file, float after, string[] clicks)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < after;) window.Frame(world, 1 / 60f);
        foreach (var name in clicks)
        {
            if (float.TryParse(name, CultureInfo.InvariantCulture, out var seconds))
            {
                Pass(world, seconds);
                continue;
            }
            if (Seen(world.Root, name) is not { } target) throw new ArgumentException($"Nothing is called '{name}'");
            world.Ui.Move(Headless.PointOf(target));
            world.Ui.Press();
            world.Ui.Release();
            for (var frames = 0; frames < 60; frames++) window.Frame(world, 1 / 30f);
        }
        // The picture behind a dialog is taken anew when it is saved, and needs its scene for that.
        if (world.Root.Find<BlurService>() is { IsActive: true } blur) blur.ResetBackground();
        window.Save(world, file);
    }

    static void Pass(World world, float seconds)
    {
        for (var at = 0f; at < seconds; at += World.StepSeconds)
        {
            world.Frame(World.StepSeconds);
            Thread.Sleep(1);
        }
    }

    static SceneObject? Seen(SceneObject at, string name)
    {
        if (!at.Active) return null;
        if (at.Name == name) return at;
        foreach (var child in at.Children) if (Seen(child, name) is { } found) return found;
        return null;
    }
}
