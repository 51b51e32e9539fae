using Brinewake.GameServer;

namespace Brinewake.Game.Tests;

/// <summary>
/// The game as it is delivered, played without a window: its own server, its own tables, and a player who can only press what he could see.
/// Its time runs as fast as the machine allows.
/// </summary>
sealed class PlayedGame : IDisposable
{
    const float FrameSeconds = 0.04f, Patience = 300;
    const int MostTries = 10_000;

    readonly TemporaryFolder folder = new();
    ProfileServer server = null!;
    Headless game = null!;
    TimeSpan played;
    bool isOpen;

    public World World => game.World;
    public Vector2 Middle => World.Ui.Screen / 2;
    public string Scene => World.Scenes.Open is [var scene, ..] ? scene.Name : "";

    /// <param name="withTutorial">Otherwise a new player knows the game already.</param>
    public void Start(int seed, bool withTutorial = false)
    {
        game = new Headless(GameContent.Shared, seed);
        Device.Current.SavedFolder = folder.Path;
        World.Preferences = new Preferences(Path.Combine(folder.Path, "preferences.json"), World.Log);
        server = new ProfileServer(new ServerOptions
        {
            Folder = Path.Combine(folder.Path, "server"),
            TablesFolder = Path.Combine(Folders.Content, "data"),
            Clock = new LaterTime(World, () => played),
        });
        OnlineServer.Address = new Uri(server.Address);
        GameInstaller.Open(World);
        if (!withTutorial)
            GlobalEventManager.Subscribe(GlobalEvents.ProfileLoaded,
                () => { if (!UserProfile.Instance.isTutorialEnded) UserProfile.ForceDoneTutorial(); });
        isOpen = true;
    }

    public void Stop()
    {
        isOpen = false;
        played += TimeSpan.FromSeconds(World.RealTime);
        game.Dispose();
        server.Dispose();
    }

    /// <summary>Days go by, whether or not the game is open.</summary>
    public void Pass(TimeSpan time)
    {
        played += time;
        if (isOpen) Utils.UpdateTimeDiff(Utils.GetCurrentTime() + Utils.GetTime(time));
    }

    // ---- the player's hand

    /// <summary>Waits until nothing lies over the thing, and presses it.</summary>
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

    /// <summary>Any button that a player could press, if there is one.</summary>
    public string? PressAnything(Random dice)
    {
        var buttons = World.Root.FindAll<Button>()
            .Where(button => button.Object.InUse && button.Interactable && Ui.IsInteractable(button.Object)).ToArray();
        dice.Shuffle(buttons);
        if (Array.Find(buttons, button => IsOnScreen(Hand.PointOf(button.Object))
            && game.Hand.CoverOf(button.Object) == null)?.Object is not { } chosen)
            return null;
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
        // However long the server takes on a busy machine, in the game no time passes: the same seed brings the same hour.
        for (var tries = 0; OnlineServer.IsWaiting && tries < MostTries; tries++)
        {
            Thread.Sleep(1);
            game.Frames(1, 0);
        }
    }

    // ---- what players do all the time

    /// <summary>Coins fly in, levels and chests bring their gifts, news are told, until the harbour lies calm.</summary>
    public void ComeHome()
    {
        var calm = 0;
        Until(() =>
        {
            if (new[]
            {
                "introSkipButton",
                "nextStepButtonContainer",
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
            // News come when nothing else has come for a moment.
            return (calm = isCalm ? calm + 1 : 0) > 25;
        }, "a calm harbour");
    }

    /// <summary>From the harbour to the end of a skirmish.</summary>
    public void Fight()
    {
        Press("battleButton");
        Press("fightButton");
        Press("fightButtonContainer");
        Until(() =>
        {
            // Before the first rival who boards somebody has to say something.
            if (CanPress("closeButton")) Press("closeButton");
            return CanPress("progressHintText");
        }, "the end of the battle");
    }

    public void LeaveBattle()
    {
        Until(() =>
        {
            if (new[] { "nextStepButtonContainer", "exitButton" }.FirstOrDefault(CanPress) is { } next) Press(next);
            else Press(Middle);
            return Scene == "LobbyScene";
        }, "the way home");
        ComeHome();
    }

    // ---- what the server has

    /// <summary>The newest version of the player's document on the server's disk.</summary>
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

    /// <summary>The hours of earlier runs have passed.</summary>
    sealed class LaterTime(World world, Func<TimeSpan> before) : TimeProvider
    {
        readonly WorldTime time = new(world);
        public override DateTimeOffset GetUtcNow() => time.GetUtcNow() + before();
    }
}
