using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Brinewake.Desktop.Drawing;
using Brinewake.GameServer;
using Brinewake.Program.Rivals;

namespace Brinewake.Program.Hosting;

/// <summary>One run of the game with the local server that stores the player.</summary>
sealed class GameSession : IDisposable
{
    static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(3);

    readonly Task<ProfileServer>? starting;
    readonly TimeProvider clock;
    LogFile? log;
    Watchdog? watchdog;

    public const string Usage = "[--data FOLDER] [--server ws://ADDRESS] [--services work|fail|late] [--date 2027-01-18] [--seed NUMBER]";

    /// <summary>Returns null if the game is already running or cannot save anything.</summary>
    /// <param name="arguments">"--data FOLDER" stores everything there; "--server ws://ADDRESS" uses another server; "--developer" enables operations
    /// that change the player at will; "--services work|fail|late" simulates external services; "--date 2027-01-18" starts on that day;
    /// "--seed NUMBER" makes random results repeatable.</param>
    public static GameSession? Open(string[] arguments)
    {
        var session = new GameSession(arguments);
        if (session.Open(out _)) return session;
        session.Dispose();
        return null;
    }

    /// <summary>Starts slow work on other threads, so that the caller can open a window meanwhile.</summary>
    public GameSession(string[] arguments)
    {
        _ = Task.Run(() => GameContent.Shared.HasPicture = new PictureNames().Has);
        _ = Task.Run(GameDataLoader.Prepare);
        World = new World(arguments.Number("--seed", Environment.TickCount));
        World.Log.Written += (kind, text) => { if (kind != LogKind.Info) Console.Error.WriteLine($"{kind}: {text}"); };
        clock = arguments.Option("--date", TimeProvider.System,
            date => new CalendarClock(DateTimeOffset.Parse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal)));
        Utils.DeviceClock = clock;
        Device.Current.ApplicationVersion = typeof(GameSession).Assembly.GetName().Version!.ToString(3);
        Device.Current.Language = SystemLanguage.Find();
        Device.Current.SavedFolder = arguments.Option("--data", Device.Current.SavedFolder, Path.GetFullPath);
        Device.Current.IsForDevelopers = arguments.Contains("--developer");
        Outside.Current.Answers = arguments.Option("--services", Outside.Current.Answers, Utils.ParseEnum<ServiceAnswers>);
        if (arguments.Server("--server") is { } server)
        {
            ServerSimulator.ServerName = Uri.EscapeDataString(server.OriginalString);
            OnlineServer.Address = server;
        }
        else
        {
            var saved = Device.Current.SavedFolder;
            starting = Task.Run(() => StartServer(saved));
        }
    }

    public World World { get; }
    /// <summary>Null if the game uses another server.</summary>
    public ProfileServer? Server => starting is { IsCompletedSuccessfully: true } ? starting.Result : null;

    /// <summary>Returns false if the game is already running or cannot save anything.</summary>
    public bool Open([NotNullWhen(false)] out Exception? fault)
    {
        fault = null;
        try
        {
            if (starting != null) OnlineServer.Address = new Uri(starting.GetAwaiter().GetResult().Address);
            // Opened only now, so that a second instance does not touch the log of the first.
            log = new(Path.Combine(Device.Current.SavedFolder, "logs"), World.Log);
            World.Services.Add<IWatchdog>(watchdog = new(World, log.Write));
            World.Preferences = new Preferences(Path.Combine(Device.Current.SavedFolder, "preferences.json"), World.Log);
            World.Templates.Content = GameContent.Shared;
            FindPlayerAgain();
            return true;
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException or System.Data.Common.DbException)
        {
            fault = cause;
            Console.Error.WriteLine($"The game cannot start. {cause.Message}");
            return false;
        }
    }

    /// <summary>
    /// If the preferences were lost, the only stored player is used again. If there are several, the command "players --take" chooses one.
    /// </summary>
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
            Clock = clock,
            AuthoredBuilds = [.. Rival.InLeagues(pool), .. Fleet.Of(pool)],
            // Called from other threads, possibly before the log file is open.
            Log = line => World.Post(() => World.Log.Warn("Server: " + line)),
        });
        server.Parameters[Utils.GetAnalyticsProvidersStorageKey()] = "devtodev,firebase";
        server.Parameters[Utils.GetTrafficQualityProvidersStorageKey()] = "appsflayer";
        return server;
    }

    /// <exception cref="BadDataException">Thrown if a table is invalid. The message names the file, row and column.</exception>
    public void Start()
    {
        GameInstaller.Open(World);
        GameDataLoader.Instance.CheckDataIsLoaded();
    }

    /// <summary>Marks the tutorial as done for new players, in runs that test something else.</summary>
    public static void LeaveOutTutorial() => GlobalEventManager.Subscribe(GlobalEvents.ProfileLoaded, () =>
    {
        if (!UserProfile.Instance.isTutorialEnded) UserProfile.ForceDoneTutorial();
    });

    /// <summary>Gives the last saves time to reach the server. The rest is stored on this computer.</summary>
    public void Dispose()
    {
        watchdog?.Stop();
        // The window has been disposed, and with it the fonts that measure texts.
        World.Text = new PlainTextMeasure();
        GameInstaller.Close(World);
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
