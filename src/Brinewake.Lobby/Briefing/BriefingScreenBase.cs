/*
 * Holds the parts and the life cycle of a screen that compares two ships. Init loads the
 * background and takes the view and the ship containers from it, so LoadPlayerShip and
 * LoadEnemyShip may be called only after onInitComplete. A derived class chooses the picture
 * through ViewType and the slide-in through PlaysAnimations. Leaving the screen only marks the
 * ships as not loaded; Destroy removes them.
 */
namespace Brinewake.Lobby.Briefing;

/// <summary>Shows the player's ship and an opponent's side by side from above.</summary>
public abstract partial class BriefingScreenBase : AbstractLobbyScreen
{
    readonly Side player = new(-1), enemy = new(1);
    /// <summary>
    /// Holds for one departure: LeaveForBattle sets it, and HandleDeactivation reads and clears it.
    /// </summary>
    bool isPlayerStartBattle;

    /// <summary>Settings for the orthographic and the perspective picture.</summary>
    public ShipObject.VisualSettings ortographicVisualSettings = new(showSails: false, showCaptain: true),
        perspectiveVisualSettings = new(showSails: true, showCaptain: true);
    public required CaptainPlate playerInfoContainer, enemyInfoContainer;
    /// <summary>The area into which both decks must fit.</summary>
    public required Rect shipsViewBorders;
    public float cameraMoveSpeed = 0.4f, animationTime = 0.5f;
    /// <summary>As shares of a cell: sailors stand beside the item, which takes the rest.</summary>
    public float crewLayerSize = 0.5f, crewLayerOffsets = 0.1f;

    protected LobbyLogic LobbyLogic { get; private set; } = null!;
    protected IAudioService? AudioPlayer { get; private set; }
    protected BriefingView View { get; private set; } = null!;
    protected ProfileData? OpponentData { get; private set; }
    /// <summary>
    /// Guards the steps that need both ships, such as fitting the camera and starting the battle.
    /// It turns false again while HideEnemy has taken the opponent away.
    /// </summary>
    protected bool ShipsLoaded => player.loaded && enemy.loaded;
    protected virtual BriefingView.ViewType ViewType => BriefingView.ViewType.Orthographic;
    protected virtual bool PlaysAnimations => false;
    bool IsFlat => ViewType == BriefingView.ViewType.Orthographic;

    void Construct(LobbyLogic lobbyLogic, IAudioService? audioPlayer) => (LobbyLogic, AudioPlayer) = (lobbyLogic, audioPlayer);

    protected override void OnCreated() => this.Listen(GlobalEvents.ScreenAspectChanged, FitCamera);

    public override void Init(Action onInitComplete, bool preload)
    {
        (playerInfoContainer.Object.Active, enemyInfoContainer.Object.Active) = (false, false);
        LoadBackground<BriefingView>(LobbyBackground.Briefing, found =>
        {
            View = found;
            View.SetView(ViewType);
            if (View.SplitLine3D is { } line) line.Active = IsFlat;
            (player.container, enemy.container) = (View.PlayerShipContainer, View.EnemyShipContainer);
            // Comes last, since the caller may go on to load ships, which needs the view and both
            // containers.
            onInitComplete();
        });
    }

    public override void Activate()
    {
        base.Activate();
        if (IsFlat) TopDataPanel.UncurtainBG();
    }

    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
        TopDataPanel.ShowSoft(false);
        // The first opponents cannot be exchanged, so the gems that pay for another one appear
        // only after them.
        TopDataPanel.ShowHard(UserProfile.IsPredefinedEnemiesCompleted());
    }

    /// <summary>The top panel keeps its background until the battle has replaced the lobby.</summary>
    protected void LeaveForBattle() => isPlayerStartBattle = true;

    public override void HandleDeactivation()
    {
        base.HandleDeactivation();
        // The ship objects are kept, so that LoadShip can use them again on return, but they count
        // as loaded only after they have been placed anew.
        player.loaded = enemy.loaded = false;
        if (!isPlayerStartBattle) TopDataPanel.ResetBGWidth();
        isPlayerStartBattle = false;
    }

    public override void Destroy()
    {
        player.DestroyShip();
        enemy.DestroyShip();
        base.Destroy();
    }

    public void GoToEquipmentScreen() => LobbyUI.Instance.OpenEquipmentScreen();
}
