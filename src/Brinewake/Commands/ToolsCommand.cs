using Brinewake.Desktop.Windowing;
using Brinewake.GameServer;
using Brinewake.Program.Hosting;
using Brinewake.Program.Sheets;

namespace Brinewake.Program.Commands;

/// <summary>Opens the developers' tools, which cannot be reached from the game.</summary>
sealed class ToolsCommand : ICommand
{
    public string Name => "tools";
    public string Help =>
        "[TOOL] [--size 1280x720] [--data FOLDER] [--beta ADDRESS] [--production ADDRESS] [--click NAME,SECONDS,FILE.png --live]: draws ships, "
        + "fits out builds and lets them fight, and more";

    public int Run(string[] arguments)
    {
        if (Folders.Repository == null)
        {
            Console.Error.WriteLine("The tools change the files that the game is built from. Start them in its repository.");
            return 1;
        }
        if (arguments.Option("--data") == null) arguments = [.. arguments, "--data", Path.Combine(new Device().SavedFolder, "tools")];
        var (width, height) = arguments.Size(0, 0);
        using var window = new GameWindow("Brinewake: tools", width, height);
        for (var next = arguments[0].StartsWith("--") ? Workshop.Menu : arguments[0]; next.Length > 0;)
            next = next == Workshop.Cheats ? Play(window, arguments) : Work(window, arguments, next);
        return 0;
    }

    /// <summary>The tools need no player profile. A local server starts only if a tool connects to it.</summary>
    static string Work(GameWindow window, string[] arguments, string tool)
    {
        using var world = new World(Environment.TickCount) { Templates = { Content = GameContent.Shared } };
        var server = new Lazy<ProfileServer>(() => new ProfileServer(new ServerOptions
        {
            Folder = Path.Combine(arguments.Option("--data")!, "server"),
            Log = line => world.Post(() => world.Log.Warn("Server: " + line)),
        }));
        world.Log.Written += (kind, text) => { if (kind != LogKind.Info) Console.Error.WriteLine($"{kind}: {text}"); };
        window.Host(world);
        GameStart.Prepare(world);
        Utils.DeviceClock = TimeProvider.System;
        Device.Current.IsForDevelopers = true;
        Device.Current.SavedFolder = Path.GetFullPath(arguments.Option("--data")!);
        var workshop = new Workshop(world, new SheetEditor(), name => arguments.Option("--" + name) ?? server.Value.Address);
        GameDataLoader.Instance.CheckDataIsLoaded();
        workshop.Begin();
        workshop.Open(tool);
        Follow(window, world, arguments);
        if (server.IsValueCreated) server.Value.Dispose();
        return workshop.Next;
    }

    /// <summary>Runs the game itself with additional cheats.</summary>
    static string Play(GameWindow window, string[] arguments)
    {
        using var session = GameSession.Open([.. arguments, "--developer"]);
        if (session == null) return "";
        window.Host(session.World);
        var workshop = new Workshop(session.World, new SheetEditor(), _ => OnlineServer.Address!.ToString()) { IsGame = true };
        session.Start();
        GameSession.LeaveOutTutorial();
        workshop.Begin();
        Follow(window, session.World, arguments);
        return workshop.Next;
    }

    static void Follow(GameWindow window, World world, string[] arguments)
    {
        if (Tour.Of(arguments) is { Length: > 0 } stops) new Tour(window, world, arguments.Contains("--live")).Follow(stops);
        else window.Run(world);
    }
}
