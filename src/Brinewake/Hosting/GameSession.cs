using System.Diagnostics;
using System.Globalization;
using Brinewake.GameServer;
using Brinewake.Program.Rivals;

namespace Brinewake.Program.Hosting;

/// <summary>One run of the game on this machine, with the small server that keeps its player.</summary>
sealed class GameSession : IDisposable
{
    static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(3);

    readonly Task<ProfileServer>? starting;
    readonly TimeProvider clock;
    LogFile? log;

    /// <summary>Nothing when the game runs already: two of them would overwrite each other's player.</summary>
    /// <param name="arguments">"--data FOLDER" keeps everything there; "--server ADDRESS" plays with another server; "--developer" opens operations
    /// that change the player at will; "--services work|fail|late" pretends that there are services outside the game; "--date 2027-01-18" begins on
    /// that day; "--seed NUMBER" repeats chance.</param>
    public static GameSession? Open(string[] arguments)
    {
        var session = new GameSession(arguments);
        if (session.Open(out _)) return session;
        session.Dispose();
        return null;
    }

    /// <summary>Begins all that takes its time, on other threads: the caller has a window to open meanwhile.</summary>
    public GameSession(string[] arguments)
    {
        _ = Task.Run(() => GameContent.Shared);
        _ = Task.Run(GameDataLoader.Prepare);
        World = new World(arguments.Option("--seed") is { } seed ? int.Parse(seed, CultureInfo.InvariantCulture) : Environment.TickCount);
        World.Log.Written += (kind, text) => { if (kind != LogKind.Info) Console.Error.WriteLine($"{kind}: {text}"); };
        clock = arguments.Option("--date") is { } date
            ? new CalendarClock(DateTimeOffset.Parse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal)) : TimeProvider.System;
        Utils.DeviceClock = clock;
        Device.Current.Language = SystemLanguage.Find();
        if (arguments.Option("--data") is { } folder) Device.Current.SavedFolder = Path.GetFullPath(folder);
        Device.Current.IsForDevelopers = arguments.Contains("--developer");
        if (arguments.Option("--services") is { } answers) Outside.Current.Answers = Utils.ParseEnum<ServiceAnswers>(answers);
        if (arguments.Option("--server") is { } address)
        {
            ServerSimulator.ServerName = Uri.EscapeDataString(address);
            OnlineServer.Address = new Uri(address);
        }
        else
        {
            var saved = Device.Current.SavedFolder;
            starting = Task.Run(() => StartServer(saved));
        }
    }

    public World World { get; }
    /// <summary>None when the game plays with another one.</summary>
    public ProfileServer? Server => starting is { IsCompletedSuccessfully: true } ? starting.Result : null;

    /// <summary>False when the game runs already: two of them would overwrite each other's player.</summary>
    public bool Open(out string fault)
    {
        fault = "";
        try
        {
            if (starting != null) OnlineServer.Address = new Uri(starting.GetAwaiter().GetResult().Address);
            // Only now: a game that runs already keeps its log.
            log = new(Path.Combine(Device.Current.SavedFolder, "logs"), World.Log);
            World.Preferences = new Preferences(Path.Combine(Device.Current.SavedFolder, "preferences.json"), World.Log);
            World.Templates.Content = GameContent.Shared;
            FindPlayerAgain();
            return true;
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException or System.Data.Common.DbException)
        {
            fault = cause.Message;
            Console.Error.WriteLine($"The game cannot start; perhaps it runs already. {fault}");
            return false;
        }
    }

    /// <summary>Whoever has lost his settings has not lost his player. Where there are several, "players --take" chooses.</summary>
    void FindPlayerAgain()
    {
        if (!Utils.IsDeviceKnown && Server is { } own && own.Players.Where(player => player.Profile != null).ToArray() is [var only])
            own.Exchange(Utils.GetDeviceId(true), only.Number);
    }

    ProfileServer StartServer(string saved)
    {
        var pool = Rival.Read().ToArray();
        var server = new ProfileServer(new ServerOptions
        {
            Folder = Path.Combine(saved, "server"),
            TablesFolder = Path.Combine(Folders.Content, "data"),
            Clock = clock,
            AuthoredBuilds = [.. pool.Select(rival => rival.Build), .. Fleet.Of(pool)],
            // It may speak from threads of its own, and before the log is open.
            Log = line => World.Post(() => World.Log.Warn("Server: " + line)),
        });
        server.Parameters[Utils.GetAnalyticsProvidersStorageKey()] = "devtodev,firebase";
        server.Parameters[Utils.GetTrafficQualityProvidersStorageKey()] = "appsflayer";
        return server;
    }

    /// <exception cref="BadDataException">A table is broken: says which file, row and column.</exception>
    public void Start()
    {
        GameInstaller.Open(World);
        GameDataLoader.Instance.CheckDataIsLoaded();
    }

    /// <summary>A new player is taken for one who knows the game: for a run that looks at something else.</summary>
    public static void LeaveOutTutorial() => GlobalEventManager.Subscribe(GlobalEvents.ProfileLoaded, () =>
    {
        if (!UserProfile.Instance.isTutorialEnded) UserProfile.ForceDoneTutorial();
    });

    /// <summary>Lets the last saves reach the server. What does not is kept on the device.</summary>
    public void Dispose()
    {
        // The window, and with it the letters it measured, has gone.
        World.Text = new PlainTextMeasure();
        World.Display.HasFocus = false;
        for (var watch = Stopwatch.StartNew(); ServerConnection.IsBusy && watch.Elapsed < LongestFarewell; Thread.Sleep(5))
            World.Frame(World.StepSeconds);
        if (ServerConnection.IsBusy)
            World.Log.Warn("The server has not taken the last saves. "
                + (ServerConnection.Instance.simulator.HasNoRoom
                    ? "Nor has this device, which has no room: they are lost." : "They are kept on this device for the next start."));
        World.Dispose();
        Server?.Dispose();
        log?.Dispose();
    }
}
