using System.Diagnostics;
using System.Globalization;
using Brinewake.GameServer;
using Brinewake.Program.Rivals;

namespace Brinewake.Program.Hosting;

/// <summary>One run of the game on this machine, with the small server that keeps its player.</summary>
sealed class GameSession : IDisposable
{
    static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(3);

    readonly LogFile log;

    /// <summary>Nothing when the game runs already: two of them would overwrite each other's player.</summary>
    /// <param name="arguments">"--data FOLDER" keeps everything there; "--server ADDRESS" plays with another server; "--developer" opens operations that change the player at will; "--services work|fail|late" pretends that there are services outside the game; "--seed NUMBER" repeats chance.</param>
    public static GameSession? Open(string[] arguments) => Open(arguments, out _);

    public static GameSession? Open(string[] arguments, out string fault)
    {
        fault = "";
        try { return new GameSession(arguments); }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException or System.Data.Common.DbException)
        {
            fault = cause.Message;
            Console.Error.WriteLine($"The game cannot start; perhaps it runs already. {fault}");
            return null;
        }
    }

    GameSession(string[] arguments)
    {
        World = new World(arguments.Option("--seed") is { } seed ? int.Parse(seed, CultureInfo.InvariantCulture) : Environment.TickCount) { Templates = { Content = GameContent.Shared } };
        World.Log.Written += (kind, text) => { if (kind != LogKind.Info) Console.Error.WriteLine($"{kind}: {text}"); };
        Utils.DeviceClock = TimeProvider.System;
        Device.Current.Language = SystemLanguage.Find();
        if (arguments.Option("--data") is { } folder) Device.Current.SavedFolder = Path.GetFullPath(folder);
        Device.Current.IsForDevelopers = arguments.Contains("--developer");
        if (arguments.Option("--services") is { } answers) Outside.Current.Answers = Utils.ParseEnum<ServiceAnswers>(answers);
        if (arguments.Option("--server") is not { } address)
        {
            Server = new ProfileServer(new ServerOptions
            {
                Folder = Path.Combine(Device.Current.SavedFolder, "server"),
                TablesFolder = Path.Combine(Folders.Content, "data"),
                AuthoredBuilds = [.. Rival.Read().Select(rival => rival.Build)],
                // It may speak from threads of its own, and before the log is open.
                Log = line => World.Post(() => World.Log.Warn("Server: " + line)),
            });
            Server.Parameters[Utils.GetAnalyticsProvidersStorageKey()] = "devtodev,firebase";
            Server.Parameters[Utils.GetTrafficQualityProvidersStorageKey()] = "appsflayer";
            address = Server.Address;
        }
        else ServerSimulator.ServerName = Uri.EscapeDataString(address);
        OnlineServer.Address = new Uri(address);
        // Only now: a game that runs already keeps its log.
        log = new(Path.Combine(Device.Current.SavedFolder, "logs"), World.Log);
        World.Preferences = new Preferences(Path.Combine(Device.Current.SavedFolder, "preferences.json"), World.Log);
    }

    public World World { get; }
    /// <summary>None when the game plays with another one.</summary>
    public ProfileServer? Server { get; }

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
        for (var watch = Stopwatch.StartNew(); ServerConnection.IsBusy && watch.Elapsed < LongestFarewell; Thread.Sleep(5)) World.Frame(World.StepSeconds);
        if (ServerConnection.IsBusy) World.Log.Warn("The server has not taken the last saves. They are kept on this device for the next start.");
        World.Dispose();
        Server?.Dispose();
        log.Dispose();
    }
}
