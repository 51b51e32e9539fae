namespace Brinewake.Game.Tests;

/// <summary>
/// Plays the complete game without a plan: clicks whatever he finds, fights, leaves, restarts the game, and lets hours pass. The seed decides what he
/// does.
/// </summary>
sealed class Wanderer : IDisposable
{
    const int MostIdle = 100, Remembered = 40, CalmFrames = 25, LongestBattle = 100;
    static readonly Key[] keys = [Key.Escape, Key.Escape, Key.Enter, Key.Tab];

    /// <summary>Buttons of what waits for a click, and of the question whether to leave without saving.</summary>
    static readonly string[] waysOn =
        ["introSkipButton", "nextStepButtonContainer", "exitButton", "closeButton", "progressHintText", "discardButton"];
    /// <summary>How he gives up an armada, whose battles may take many minutes.</summary>
    static readonly string[] waysOut = [.. waysOn, "surrenderButton", "pauseButton"];
    static readonly string[] waysToFight = ["startBattleButton", "fightButtonContainer", "fightButton", "startFightButtonActive", "battleButton"];

    readonly Random dice;
    readonly Queue<string> story = [];
    readonly HashSet<string> places = [];
    readonly Dictionary<string, string> vainClicks = [];

    public Wanderer(int seed, int level, PlayedGame? game = null, bool isRich = true)
    {
        Game = game ?? new();
        dice = new(seed);
        Start();
        if (level < 2) return;
        GoHome();
        SamplePlayer.Grow(level, isRich);
        Restart();
    }

    public PlayedGame Game { get; }
    public int Battles { get; private set; }
    public int Restarts { get; private set; }
    /// <summary>Waits after each click until he sees that it has done something.</summary>
    public bool IsAttentive { get; init; }
    /// <summary>What he clicked in vain, each with what he had done before.</summary>
    public IReadOnlyDictionary<string, string> VainClicks => vainClicks;
    /// <summary>All screens and dialogs that he has seen.</summary>
    public IReadOnlyCollection<string> Places => places;
    /// <summary>What he did last, for the messages of failed tests.</summary>
    public string Story => string.Join('\n', story);

    static bool IsInLobby => LobbyUI.DoesInstanceExist();
    static DialogController Dialogs => LobbyUI.Instance.DialogController;
    string Place => !IsInLobby ? Game.Scene
        : Dialogs.CurrentDialogName == Dialog.None ? $"{LobbyUI.Instance.CurrentScreen}" : $"{Dialogs.CurrentDialogName}";

    void Start() => Game.Start(seed: dice.Next());

    void Restart()
    {
        Game.Stop();
        Restarts++;
        Start();
    }

    /// <summary>Does this many random things, wherever he is.</summary>
    public void Wander(int deeds)
    {
        try { DoAnything(deeds); }
        catch (InvalidOperationException fault) { throw new InvalidOperationException($"{fault.Message}\nafter\n{Story}", fault); }
    }

    void DoAnything(int deeds)
    {
        for (int deed = 0, idle = 0; deed < deeds; deed++)
        {
            var before = Game.Scene;
            idle = Act() ? 0 : idle + 1;
            Assert.That(idle, Is.LessThan(MostIdle), () => $"Stuck in {Place}, after\n{Story}");
            Game.Pass(dice.Next(8) switch { 0 or 1 => dice.Next(1, IsInLobby ? 4 : 20), 2 or 3 => 0, _ => 0.1 });
            places.Add(Place);
            if (Game.Scene != before && Game.Scene.StartsWith("BattleScene", StringComparison.Ordinal)) Battles++;
        }
    }

    bool Act()
    {
        switch (Game.World.Display.QuitAsked ? 0 : dice.Next(200))
        {
            case 0:
                Note("restart");
                Restart();
                return true;
            case 1:
                var (hours, isAway) = (Math.Pow(10, dice.NextDouble() * 3 - 1), dice.Next(2) == 0);
                Note($"{hours:0.0} hours pass{(isAway ? " in another window" : "")}");
                if (isAway) Game.World.Display.HasFocus = false;
                Game.Pass(0.5);
                Game.Pass(TimeSpan.FromHours(hours));
                Game.World.Display.HasFocus = true;
                return true;
            case < 12:
                var key = keys[dice.Next(keys.Length)];
                Note($"{key}");
                Game.Type(key);
                return true;
            case < 20:
                Game.Drag(SomePoint(), SomePoint());
                return true;
            case < 24:
                Game.Press(SomePoint(), button: 1);
                return true;
            case < 34 when waysToFight.Select(new Hand(Game.World).Reach).FirstOrDefault(way => way != null) is { } next:
                Click(next);
                return true;
            default:
                if (Game.FindAnything(dice) is not { } chosen) return false;
                Click(chosen);
                return true;
        }
    }

    void Click(SceneObject thing)
    {
        Note(thing.Name);
        if (!IsAttentive) Game.Press(Hand.PointOf(thing));
        else if (new ClickWatcher(Game).FaultOf(thing, byKeys: dice.Next(3) == 0) is { } fault)
            vainClicks.TryAdd($"{Place}: {thing.Path} {fault}", Story);
    }

    Vector2 SomePoint() => new Vector2(dice.NextSingle(), dice.NextSingle()) * Game.World.Ui.Screen;

    void Note(string what)
    {
        story.Enqueue($"{Place}: {what}");
        if (story.Count > Remembered) story.Dequeue();
    }

    /// <summary>
    /// Returns to the home screen with nothing open. Escape must be enough, except in battles, and where something is shown that waits for a click.
    /// </summary>
    public void GoHome()
    {
        var (calm, begun) = (0, Game.World.RealTime);
        Game.Until(() =>
        {
            if (IsAtHome) return ++calm > CalmFrames;
            calm = 0;
            var isLate = !IsInLobby && Game.World.RealTime - begun > LongestBattle;
            if ((isLate ? waysOut : waysOn).FirstOrDefault(Game.CanPress) is { } next) Game.Press(next);
            else if (IsInLobby && Dialogs.CurrentDialogName is not (Dialog.Reward or Dialog.RewardRemastered)
                || Game.CanPress("surrenderButton") || Game.CanPress("cancelButtonContainer"))
                Game.Type(Key.Escape);
            else Game.Press(Game.Middle);
            Game.Pass(0.2);
            return false;
        }, () => $"Escape does not lead home from {Place} ({new Hand(Game.World).HindranceOf("battleButton")}), after\n{Story}");
    }

    bool IsAtHome => IsInLobby && LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home }
        && Dialogs is { CurrentDialogName: Dialog.None, DialogChanging: false, IsAnyDialogsInStack: false }
        && Game.CanPress("battleButton") && !ServerConnection.IsBusy && UserProfile.DeferredRecourcesReward.IsEmpty && !UserProfile.isPlayerLevelUp;

    public void Dispose() => Game.Dispose();
}
