/*
 * Starts the game in a window and either runs it for a player or follows the stops of a Tour. The
 * session must open before its world is hosted and started; only then are the tutorial and first
 * screen set. If opening fails, Refuse shows the reason in the same window, except on a tour,
 * which ends at once with exit code 1.
 */
using Brinewake.Desktop.Windowing;
using Brinewake.GameServer;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

sealed class PlayCommand : ICommand
{
    public string Name => "play";
    public string Usage => $"{GameSession.Usage} [--developer] [--size 1920x1080] [--screen campaign] [--tutorial] [--processor] {Tour.Usage}";
    public string Help => "opens the game (also without any command)";

    public int Run(string[] arguments)
    {
        var (width, height) = arguments.Size(0, 0);
        // The nullable default keeps "no option" apart from the enum's zero value.
        var screen = arguments.Option("--screen", default(LobbyScreen?), text => Utils.ParseEnum<LobbyScreen>(text));
        var stops = Tour.Of(arguments);
        using var session = new GameSession(arguments);
        // Disposed before the session, which may wait a few seconds for the last saves.
        using var window = new GameWindow("Brinewake", width, height, processorOnly: arguments.Contains("--processor"));
        if (!session.Open(out var fault)) return stops.Length > 0 ? 1 : Refuse(window, session.World, fault);
        window.Host(session.World);
        session.Start();
        // A tour or a chosen screen skips the tutorial, unless `--tutorial` asks for it.
        if ((stops.Length > 0 || screen != null) && !arguments.Contains("--tutorial")) GameSession.LeaveOutTutorial();
        if (screen is { } first) LobbyUI.SetLastScreen(first);
        if (stops.Length > 0) new Tour(window, session.World, arguments.Contains("--live")).Follow(stops);
        else window.Run(session.World);
        return 0;
    }

    /// <summary>Shows the error in the window, since most players start the game without a console.</summary>
    static int Refuse(GameWindow window, World world, Exception fault)
    {
        // The content must be in place before Prepare and before the message is copied from the
        // templates.
        world.Templates.Content = GameContent.Shared;
        window.Host(world);
        GameStart.Prepare(world);
        var message = world.Templates.Copy("common/cannot_start", world.Root);
        var details = message.Find<Text>("details")!;
        // A second start gets its own reason and no details; other faults show the folder of the
        // saves and the exception's message.
        if (fault is AlreadyRunningException)
        {
            message.Find<Text>("reason")!.Show("cannot_start_twice");
            details.Object.Active = false;
        }
        else details.Value = $"{Device.Current.SavedFolder}\n{fault.Message}";
        window.Run(world);
        return 1;
    }
}
