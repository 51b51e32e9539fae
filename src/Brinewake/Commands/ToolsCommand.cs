/*
 * Runs the developers' tools one after another in a single window, until a round returns an empty
 * name. Run checks the command line, then hands each name to Work, which builds a world for an
 * editor, or to Play, which runs the whole game with cheats. Both return the workshop's Next,
 * which decides the following round. The window and the options last for all rounds, while each
 * round has its own world.
 */
using System.Xml.Linq;
using Brinewake.Desktop.Windowing;
using Brinewake.GameServer;
using Brinewake.Program.Hosting;
using Brinewake.Program.Sheets;

namespace Brinewake.Program.Commands;

/// <summary>Opens the developers' tools, which cannot be reached from the game.</summary>
sealed class ToolsCommand : ICommand
{
    public string Name => "tools";
    public string Usage => $"[TOOL] [--size 1280x720] [--beta ws://ADDRESS] [--production ws://ADDRESS] {GameSession.Usage} {Tour.Usage}";
    public string Help => "opens the editors for decks, builds, map zones and more";

    public int Run(string[] arguments)
    {
        if (Folders.Repository == null)
        {
            Console.Error.WriteLine("The tools change the files that the game is built from. Start them in its repository.");
            return 1;
        }
        var tools = FindTools();
        // Without arguments, or if the first is an option such as "--size", the menu opens. This
        // has to be read before "--data" is put in front below.
        var first = arguments is [['-', ..], ..] or [] ? Workshop.Menu : arguments[0];
        if (!tools.Contains(first)) throw new BadOptionException($"There is no tool '{first}'. There are {string.Join(", ", tools)}.");
        // Not the folder of the player's own game.
        arguments = ["--data", arguments.Option("--data", Path.Combine(new Device().SavedFolder, "tools"), Path.GetFullPath), .. arguments];
        var (width, height) = arguments.Size(0, 0);
        // Both are read before the window opens, so a malformed address or picture name ends the
        // command without showing one.
        var (stops, servers) = (Tour.Of(arguments), ServersOf(arguments));
        using var window = new GameWindow("Brinewake: tools", width, height);
        for (var next = first; next.Length > 0;)
            next = next == Workshop.Cheats ? Play(window, arguments, stops) : Work(window, arguments, stops, servers, next);
        return 0;
    }

    static Dictionary<string, Uri?> ServersOf(string[] arguments) =>
        new[] { "beta", "production" }.ToDictionary(name => name, name => arguments.Server("--" + name));

    /// <summary>
    /// A tool is a file whose root has ToolPage as a whole word in "is": "Surface ToolPage" counts,
    /// "ToolPages" does not. Cheats is added by name, because Run sends it to Play.
    /// </summary>
    static string[] FindTools() =>
    [
        .. from file in Directory.EnumerateFiles(Path.Combine(Folders.Content, "developers"), "*.xml").Order(StringComparer.Ordinal)
           where XDocument.Load(file).Root!.Attribute("is")?.Value.Split(' ').Contains(nameof(ToolPage)) == true
           select Path.GetFileNameWithoutExtension(file),
        Workshop.Cheats,
    ];

    /// <summary>The tools need no player profile. A local server starts only if a tool connects to it.</summary>
    static string Work(GameWindow window, string[] arguments, string[] stops, Dictionary<string, Uri?> servers, string tool)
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
        // Not null, because Run puts "--data" first. Option takes the first match, so this full
        // path also wins over the one typed later.
        Device.Current.SavedFolder = arguments.Option("--data")!;
        // Without "--beta", a request for "beta" finds null here and starts the local server;
        // later requests share it.
        var workshop = new Workshop(world, new SheetEditor(), name => servers[name]?.ToString() ?? server.Value.Address);
        GameDataLoader.Instance.CheckDataIsLoaded();
        workshop.Begin();
        workshop.Open(tool);
        Follow(window, world, arguments, stops);
        // Value would start a server only to stop it. The world still exists here, as the server
        // posts its log lines to it.
        if (server.IsValueCreated) server.Value.Dispose();
        return workshop.Next;
    }

    /// <summary>Runs the game itself with additional cheats.</summary>
    static string Play(GameWindow window, string[] arguments, string[] stops)
    {
        using var session = GameSession.Open([.. arguments, "--developer"]);
        // The empty name ends the loop in Run.
        if (session == null) return "";
        window.Host(session.World);
        // The session has set the address by now. Every name leads to it, so "--beta" and
        // "--production" change nothing in this round.
        var workshop = new Workshop(session.World, new SheetEditor(), _ => OnlineServer.Address!.ToString()) { IsGame = true };
        session.Start();
        GameSession.LeaveOutTutorial();
        workshop.Begin();
        Follow(window, session.World, arguments, stops);
        return workshop.Next;
    }

    static void Follow(GameWindow window, World world, string[] arguments, string[] stops)
    {
        if (stops.Length > 0) new Tour(window, world, arguments.Contains("--live")).Follow(stops);
        else window.Run(world);
    }
}
