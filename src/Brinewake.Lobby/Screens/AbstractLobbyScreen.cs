namespace Brinewake.Lobby.Screens;

/// <summary>
/// Base of all full screens of the lobby, of which one is shown at a time. To add a screen, write
/// <list type="number">
/// <item>a value of <see cref="LobbyScreen"/> with its text name, such as [Name("armoury")];</item>
/// <item>a subclass of this class that prepares itself in <see cref="Init"/>;</item>
/// <item>the template content/screens/Screen_armoury.xml with is="ArmouryScreen" on its root;</item>
/// <item>the text screen_name_ + <see cref="screenNameLocalizationKey"/>, which the top panel shows.</item>
/// </list>
/// Open it with LobbyUI.Instance.SelectScreen(LobbyScreen.Armoury). Parameters are set before that in a static property of the class, which uses a
/// PerWorld&lt;T&gt; (see EquipmentScreen.Settings). Each visit creates a new screen: Init (hidden) → Activate → RequestDeactivation →
/// HandleDeactivation (visible until the next screen is ready) → Destroy. If it holds unsaved work, it saves that at <see
/// cref="GlobalEvents.WorkEnding"/>.
/// </summary>
public abstract class AbstractLobbyScreen : TutorialObjectsOwner
{
    Action? activationCallback;
    SceneObject? background;

    [TextAfter("screen_name_")] public string screenNameLocalizationKey = "";

    protected DialogController DialogController { get; private set; } = null!;
    protected SceneBackgroundManager SceneBackgroundManager { get; private set; } = null!;
    protected PopupFadeMessage PopupFadeMessage { get; private set; } = null!;
    protected TopDataPanel TopDataPanel { get; private set; } = null!;
    protected ModalWindow ModalWindow { get; private set; } = null!;

    /// <summary>True from Activate until the next screen is requested.</summary>
    public bool Activeted { get; private set; }
    /// <summary>A screen that still loads after Init sets this to false until it is done. The tutorial waits for it.</summary>
    public bool IsDataLoaded { get; protected set; } = true;
    public virtual bool ShowBackButton => true;
    /// <summary>Called for Escape if the top panel has no back button.</summary>
    public virtual void OnBackKey() { }
    /// <summary>Goes back one step inside the screen. Returns false if the only step left is to quit the game.</summary>
    public virtual bool StepBack() => false;

    void Construct(DialogController dialogController, SceneBackgroundManager sceneBackgroundManager, PopupFadeMessage popupFadeMessage,
        TopDataPanel topDataPanel, ModalWindow modalWindow) =>
        (DialogController, SceneBackgroundManager, PopupFadeMessage, TopDataPanel, ModalWindow) =
        (dialogController, sceneBackgroundManager, popupFadeMessage, topDataPanel, modalWindow);

    /// <summary>Prepares the screen while it is hidden. The old screen stays until onInitComplete is called, exactly once, now or later.</summary>
    public virtual void Init(Action onInitComplete, bool preload) => onInitComplete();

    /// <summary>Loads the background, which is shown as long as the screen. onLoaded is not called if the screen has been closed meanwhile.</summary>
    protected void LoadBackground<T>(LobbyBackground place, Action<T> onLoaded) where T : AbstractBackground =>
        SceneBackgroundManager.LoadScene(place, scene =>
        {
            if (!this.Exists() || scene?.Find<T>() is not { } view) return;
            background = scene;
            view.Init();
            onLoaded(view);
        });

    public virtual void Activate()
    {
        SetupTopPanel();
        Activeted = true;
        if (Object.Get<Arrival>() == null) Object.Add<Arrival>();
        Show();
        SceneBackgroundManager.EnableSceneObjects(background, true);
    }

    /// <summary>Whether the player may leave. LobbyUI.CurrentScreen is already the screen that he wants to open.</summary>
    public virtual bool RequestDeactivation() => true;

    public virtual void HandleDeactivation()
    {
        Once.Call(ref activationCallback);
        Activeted = false;
    }

    public virtual void Destroy()
    {
        SceneBackgroundManager.EnableSceneObjects(background, false);
        RemoveTutorialObjectsFromContainer();
        Object.Destroy();
    }

    /// <summary>Chooses which parts of the top panel are visible. Called when the screen opens, and when the last dialog above it has closed.</summary>
    public virtual void SetupTopPanel()
    {
        TopDataPanel.ShowRightPanel(true);
        TopDataPanel.ShowCaptainMedals(false);
        TopDataPanel.ShowSoft(true);
        TopDataPanel.ShowHard(true);
        TopDataPanel.EnableShopButton(false);
    }

    protected override void OnDestroyed()
    {
        if (Activeted) HandleDeactivation();
    }

    public void Show() => Object.Active = true;
    public void Hide() => Object.Active = false;
    public void Deactivate() => HandleDeactivation();

    public void Deactivate(Action callback)
    {
        activationCallback = callback;
        HandleDeactivation();
    }

    public string GetScreenNameLocalizationKey() => screenNameLocalizationKey;
}
