using Brinewake.GameServer;
using Brinewake.Program.Hosting;

namespace Brinewake.Game.Tests;

/// <summary>
/// The complete game without a window, with its own server and the real tables. The test can only click what a player could see. Game time runs as
/// fast as the computer allows.
/// </summary>
sealed class PlayedGame : IDisposable
{
    const float FrameSeconds = 0.04f, Patience = 300;
    const int MostTries = 10_000;

    readonly TemporaryFolder folder = new();
    /// <summary>How often each button has been clicked at random.</summary>
    readonly Dictionary<string, int> clicks = [];
    ProfileServer server = null!;
    Headless game = null!;
    TimeSpan played;
    bool isOpen;

    public World World => game.World;
    public Vector2 Middle => World.Ui.Screen / 2;
    public string Scene => World.Scenes.Open is [var scene, ..] ? scene.Name : "";

    /// <summary>How often the game has reported something, for example a request to the rules service.</summary>
    public int Reports { get; private set; }

    /// <summary>Advertisements that can be watched; the game itself has none.</summary>
    public AdsService? Ads { get; init; }
    /// <summary>Measures all texts; by default each character is half as wide as it is high.</summary>
    public ITextMeasure Letters { get; init; } = new PlainTextMeasure();
    /// <summary>The size of the window in pixels.</summary>
    public Vector2? Screen { get; init; }

    /// <summary>Makes this the player's document, as if an earlier version of the game had stored it.</summary>
    public void Adopt(string document) => folder.Write("pending_local_1.json", document);

    /// <param name="withTutorial">If false, the tutorial of a new player is marked as done.</param>
    public void Start(int seed, bool withTutorial = false)
    {
        game = new Headless(GameContent.Shared, seed, screen: Screen);
        World.Text = Letters;
        World.Log.Written += (_, _) => Reports++;
        Device.Current.SavedFolder = folder.Path;
        World.Preferences = new Preferences(Path.Combine(folder.Path, "preferences.json"), World.Log);
        server = new ProfileServer(new ServerOptions
        {
            Folder = Path.Combine(folder.Path, "server"),
            Clock = new LaterTime(World, () => played),
        });
        OnlineServer.Address = new Uri(server.Address);
        if (Ads != null) World.Services.Add(Ads);
        GameInstaller.Open(World);
        if (!withTutorial) GameSession.LeaveOutTutorial();
        isOpen = true;
    }

    /// <param name="crashes">Ends the program without a warning, as in a power cut.</param>
    public void Stop(bool crashes = false)
    {
        if (!crashes)
        {
            GameInstaller.Close(World);
            Until(() => !ServerConnection.IsBusy, "the last saves");
        }
        isOpen = false;
        played += TimeSpan.FromSeconds(World.RealTime);
        game.Dispose();
        server.Dispose();
    }

    /// <summary>Lets time pass, whether or not the game is running.</summary>
    public void Pass(TimeSpan time)
    {
        played += time;
        if (isOpen) Utils.UpdateTimeDiff(Utils.GetCurrentTime() + Utils.GetTime(time));
    }

    // ---- input

    /// <summary>Waits until the element is visible and not covered, then clicks it.</summary>
    public void Press(string name, int button = 0)
    {
        game.Hand.Click(Hand.PointOf(Await(name)), button);
        Frame();
    }

    public void Press(Vector2 at, int button = 0)
    {
        game.Hand.Click(at, button);
        Frame();
    }

    /// <summary>Finds a random element that a player could click, among those found least. Returns null if there is none.</summary>
    public SceneObject? FindAnything(Random dice)
    {
        var all = World.Root.FindAll<IClick>().Select(click => ((Component)click).Object).Distinct()
            .Where(thing => thing.InUse && thing.Get<Button>() is not { Interactable: false } && Ui.IsInteractable(thing)).ToArray();
        dice.Shuffle(all);
        var chosen = all.OrderBy(thing => clicks.GetValueOrDefault(thing.Path))
            .FirstOrDefault(thing => IsOnScreen(Hand.PointOf(thing)) && game.Hand.CoverOf(thing) == null);
        if (chosen != null) clicks[chosen.Path] = clicks.GetValueOrDefault(chosen.Path) + 1;
        return chosen;
    }

    /// <summary>Clicks it and returns its name.</summary>
    public string? PressAnything(Random dice)
    {
        if (FindAnything(dice) is not { } chosen) return null;
        Press(Hand.PointOf(chosen));
        return chosen.Name;
    }

    bool IsOnScreen(Vector2 at) => at == Vector2.Clamp(at, default, World.Ui.Screen);

    public void Type(Key key)
    {
        World.Ui.Type(key);
        Frame();
    }

    public void Drag(string name, Vector2 to) => Drag(Hand.PointOf(Await(name)), to);

    public void Drag(Vector2 from, Vector2 to)
    {
        game.Hand.Drag(from, to);
        Frame();
    }

    public void Pass(double seconds)
    {
        for (var end = World.RealTime + seconds; World.RealTime < end;) Frame();
    }

    public bool CanPress(string name) => game.Hand.Reach(name) != null;

    SceneObject Await(string name)
    {
        SceneObject? found = null;
        Until(() => (found = game.Hand.Reach(name)) != null, () => $"'{name}' cannot be pressed: {game.Hand.HindranceOf(name)}");
        return found!;
    }

    public void Until(Func<bool> condition, string what) => Until(condition, () => "Waited in vain for " + what);

    public void Until(Func<bool> condition, Func<string> complaint)
    {
        for (var from = World.RealTime; !condition(); Frame())
            if (World.RealTime - from > Patience)
                Assert.Fail($"{complaint()} (in {Scene}, {(LobbyUI.DoesInstanceExist() ? $"{LobbyUI.Instance.CurrentScreen} {LobbyUI.Instance.DialogController.CurrentDialogName}" : "")}, back {CanPress("backButton")}, battle {CanPress("battleButton")}, {UserProfile.DeferredRecourcesReward.IsEmpty} {UserProfile.isPlayerLevelUp})");
    }

    void Frame()
    {
        game.Frames(1, FrameSeconds);
        // Game time stops while the server is answering, so that the result only depends on the seed and not on the computer's speed.
        for (var tries = 0; OnlineServer.IsWaiting && tries < MostTries; tries++)
        {
            Thread.Sleep(1);
            game.Frames(1, 0);
        }
    }

    // ---- frequent actions

    /// <summary>Waits for the home screen, whatever opens on it.</summary>
    public void AwaitHome() =>
        Until(() => Scene == "LobbyScene" && UserProfile.Instance != null
            && LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home }, "the harbour");

    /// <summary>Collects rewards and closes announcements until the home screen is quiet.</summary>
    public void ComeHome()
    {
        var calm = 0;
        Until(() =>
        {
            if (new[]
            {
                "introSkipButton",
                "nextStepButtonContainer",
                "collect",
                "exitButton",
                "openWindow",
                "close",
                "cancelButtonContainer",
                "discardButton",
            }.FirstOrDefault(CanPress) is { } next)
                Press(next);
            else if (CanPress("backButton") || LobbyUI.DoesInstanceExist()
                && LobbyUI.Instance.DialogController.CurrentDialogName == Dialog.AnnouncementBattlePass)
                Type(Key.Escape);
            var isCalm = CanPress("battleButton") && UserProfile.DeferredRecourcesReward.IsEmpty && !UserProfile.isPlayerLevelUp;
            // Announcements only open after a short pause.
            return (calm = isCalm ? calm + 1 : 0) > 25;
        }, "a calm harbour");
    }

    public void StartBattle()
    {
        Press("battleButton");
        if (UserProfile.HasFunction(Functions.Boosters)) Press("fightButton");
        Press("fightButtonContainer");
    }

    /// <summary>Plays a skirmish from the home screen to its end.</summary>
    public void Fight()
    {
        StartBattle();
        Until(() =>
        {
            // Before the first opponent who boards there is a message to close.
            if (CanPress("closeButton")) Press("closeButton");
            return CanPress("progressHintText");
        }, "the end of the battle");
    }

    public void LeaveBattle()
    {
        CloseResults();
        ComeHome();
    }

    /// <summary>Continues after a battle to the lobby, or to the next battle of an armada.</summary>
    public void CloseResults() => Until(() =>
    {
        if (new[] { "nextStepButtonContainer", "exitButton" }.FirstOrDefault(CanPress) is { } next) Press(next);
        else Press(Middle);
        return Scene == "LobbyScene" || BattleLogic.DoesInstanceExist() && !BattleLogic.Instance.IsBattleEnded;
    }, "the way on");

    // ---- the server's data

    /// <summary>The latest version of the player's profile on the server's disk.</summary>
    public SimulatorProfileContainer Stored
    {
        get
        {
            Until(() => !ServerConnection.IsBusy, "the server's answers");
            var newest = Directory.GetFiles(Path.Combine(folder.Path, "server", "players"), "*.json", SearchOption.AllDirectories)
                .MaxBy(Path.GetFileName)!;
            return ServerDataConverter.Deserialize<SimulatorProfileContainer>(File.ReadAllText(newest))!;
        }
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
        folder.Dispose();
    }

    /// <summary>Adds the time of earlier runs.</summary>
    sealed class LaterTime(World world, Func<TimeSpan> before) : TimeProvider
    {
        readonly WorldTime time = new(world);
        public override DateTimeOffset GetUtcNow() => time.GetUtcNow() + before();
    }
}
