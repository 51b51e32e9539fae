namespace Brinewake.Lobby.Screens;

/// <summary>
/// A full screen of the lobby, of which one is shown at a time. A new one takes
/// <list type="number">
/// <item>a value of <see cref="LobbyScreen"/> with its text name, say [Name("armoury")];</item>
/// <item>a class that derives from this one and prepares itself in <see cref="Init"/>;</item>
/// <item>the template content/screens/Screen_armoury.xml with is="ArmouryScreen" on its root;</item>
/// <item>the text screen_name_ + <see cref="screenNameLocalizationKey"/> for the top panel.</item>
/// </list>
/// Everybody opens it by LobbyUI.Instance.SelectScreen(LobbyScreen.Armoury). What it must know stands before that in a static property of its
/// class (a PerWorld&lt;T&gt;, see EquipmentScreen.Settings). Each visit builds the screen anew: Init (hidden) → Activate → RequestDeactivation
/// → HandleDeactivation (still seen, until the next one is ready) → Destroy.
/// </summary>
public abstract class AbstractLobbyScreen : TutorialObjectsOwner
{
    Action? activationCallback;

    public string screenNameLocalizationKey = "";

    protected DialogController DialogController { get; private set; } = null!;
    protected SceneBackgroundManager SceneBackgroundManager { get; private set; } = null!;
    protected PopupFadeMessage PopupFadeMessage { get; private set; } = null!;
    protected TopDataPanel TopDataPanel { get; private set; } = null!;
    protected ModalWindow ModalWindow { get; private set; } = null!;

    /// <summary>From Activate until the next screen is asked for.</summary>
    public bool Activeted { get; private set; }
    /// <summary>A screen that goes on loading after Init clears it until all is there; the tutorial waits for that.</summary>
    public bool IsDataLoaded { get; protected set; } = true;
    public virtual bool ShowBackButton => true;
    /// <summary>Escape, where the top panel has no way back.</summary>
    public virtual void OnBackKey() { }
    /// <summary>One step back inside the screen. False where only leaving the game is left.</summary>
    public virtual bool StepBack() => false;

    void Construct(DialogController dialogController, SceneBackgroundManager sceneBackgroundManager, PopupFadeMessage popupFadeMessage,
        TopDataPanel topDataPanel, ModalWindow modalWindow) =>
        (DialogController, SceneBackgroundManager, PopupFadeMessage, TopDataPanel, ModalWindow) =
        (dialogController, sceneBackgroundManager, popupFadeMessage, topDataPanel, modalWindow);

    /// <summary>Prepares the hidden screen. The old one stays until onInitComplete is called, now or later, but once.</summary>
    public virtual void Init(Action onInitComplete, bool preload) => onInitComplete();

    public virtual void Activate()
    {
        SetupTopPanel();
        Activeted = true;
        if (Object.Get<Arrival>() == null) Object.Add<Arrival>();
        Show();
    }

    /// <summary>May the player leave? LobbyUI.CurrentScreen names the screen he wants by now.</summary>
    public virtual bool RequestDeactivation() => true;

    public virtual void HandleDeactivation()
    {
        var callback = activationCallback;
        activationCallback = null;
        callback?.Invoke();
        Activeted = false;
    }

    public virtual void Destroy()
    {
        RemoveTutorialObjectsFromContainer();
        Object.Destroy();
    }

    /// <summary>What of the top panel belongs to this screen.</summary>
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
