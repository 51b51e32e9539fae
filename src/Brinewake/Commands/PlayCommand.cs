using Brinewake.Desktop.Windowing;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

sealed class PlayCommand : ICommand
{
    public string Name => "play";
    public string Help =>
        "[--data FOLDER] [--server ADDRESS] [--developer] [--services work|fail|late] [--seed NUMBER] [--date 2027-01-18] [--size 1920x1080] "
        + "[--screen campaign] [--after SECONDS --click NAME,SECONDS,FILE.png,FROM>TO --picture FILE.png --live --tutorial]: opens the game "
        + "(also without any command)";

    public int Run(string[] arguments)
    {
        var (width, height) = arguments.Size(0, 0);
        var screen = arguments.Option("--screen", default(LobbyScreen?), text => Enum.Parse<LobbyScreen>(text, ignoreCase: true));
        using var session = new GameSession(arguments);
        // Disposed before the session, which may wait a few seconds for the last saves.
        using var window = new GameWindow("Brinewake", width, height, processorOnly: arguments.Contains("--processor"));
        if (!session.Open(out var fault)) return Refuse(window, fault, arguments);
        try
        {
            window.Host(session.World);
            session.Start();
            var stops = Tour.Of(arguments);
            if ((stops.Length > 0 || screen != null) && !arguments.Contains("--tutorial")) GameSession.LeaveOutTutorial();
            if (screen is { } first) LobbyUI.SetLastScreen(first);
            if (stops.Length > 0) new Tour(window, session.World, arguments.Contains("--live")).Follow(stops);
            else window.Run(session.World);
            return 0;
        }
        catch (Exception broken) when (broken is BadDataException or ContentException or TimeoutException)
        {
            FatalMessage.Show(broken.Message);
            return 1;
        }
    }

    /// <summary>Shows the error in the window, since most players start the game without a console.</summary>
    static int Refuse(GameWindow window, string fault, string[] arguments)
    {
        if (Tour.Of(arguments).Length > 0) return 1;
        using var world = new World(seed: 1) { Templates = { Content = GameContent.Shared } };
        window.Host(world);
        GameStart.Prepare(world);
        world.Templates.Copy("common/cannot_start", world.Root).Find<Text>("fault")!.Value = fault;
        window.Run(world);
        return 1;
    }
}
