/*
 * Takes the home screen from loading to use. Init starts loading the background and the campaign
 * data, and CompleteWhenReady reports completion once both are there, in whichever order they
 * arrive. Activate needs the view found on the way, so it has to come after that. From then on
 * lobby events reload the ship model, while the button methods open dialogs and the reward methods
 * animate counters.
 */
namespace Brinewake.Lobby.Home;

/// <summary>The home screen: the player's ship in the harbour, his fleet, and the buttons to all other screens.</summary>
public sealed partial class HomeScreen : AbstractLobbyScreen
{
    const string Arrival = "plate_appear";

    /// <summary>
    /// Kept outside the screen's instances, so that it can be set before the next home screen
    /// exists.
    /// </summary>
    static readonly PerWorld<Wish> wish = new();

    IAudioService? audioPlayer;
    LobbyLogic lobbyLogic = null!;
    ICameraPositionService cameraPositionService = null!;
    ShortEventsController? shortEventsController;
    Action onInitComplete = () => { };
    HomeView? view;
    /// <summary>
    /// Each is set by its own loading callback and reset by Init.
    /// </summary>
    bool sceneLoaded, campaignDataLoaded;

    public required Group canvasGroup;
    public required RepairShipWindow repairShipWindow;
    public required SkirmishLeaguePanel skirmishLeagueButton;
    public ShortEventsPanel? shortEventsPanel;
    public HomeArmadaWindow? homeArmadaWindow;
    public required SceneObject gameModesNotificationObject;
    public TopDataPanel.ResourceContainer? battlePassResourceContainer;
    public required TopDataPanel.ResourceContainer ratingResourceContainer, gameModesResourceContainer;

    /// <summary>If set, the next home screen opens with the armada map.</summary>
    public static bool ActivateArmadaWindow { get => wish.Value.armada; set => wish.Value.armada = value; }

    public TopDataPanel.ResourceContainer? BattlePassResourceContainer => battlePassResourceContainer;
    public TopDataPanel.ResourceContainer RatingResourceContainer => ratingResourceContainer;
    public TopDataPanel.ResourceContainer GameModesResourceContainer => gameModesResourceContainer;
    /// <summary>
    /// Null outside the armada mode, so callers have to expect no target for their animation.
    /// </summary>
    public TopDataPanel.ResourceContainer? ArmadaResourceContainer =>
        homeArmadaWindow is { isArmadaModeEnabled: true } map ? map.fleetRatingContainer : null;
    public TopDataPanel.ResourceContainer? ShortEventPointsResourceContainer => shortEventsPanel?.EndPointForResourceAnimation;
    public HomeArmadaWindow? ArmadaWindow => homeArmadaWindow;

    void Construct(IAudioService? audioPlayer, LobbyLogic lobbyLogic, ICameraPositionService cameraPositionService,
        ShortEventsController? shortEventsController) =>
        (this.audioPlayer, this.lobbyLogic, this.cameraPositionService, this.shortEventsController) =
        (audioPlayer, lobbyLogic, cameraPositionService, shortEventsController);

    public override void Init(Action onInitComplete, bool preload)
    {
        Subscribe();
        // Blocks input until Activate turns it on again.
        canvasGroup.Interactable = false;
        (this.onInitComplete, sceneLoaded, campaignDataLoaded) = (onInitComplete, false, false);
        LoadBackground<HomeView>(LobbyBackground.Home, OnSceneLoaded);
        // With the data at hand the handler runs at once, so the callback and both flags have to
        // be set before this.
        if (UserProfile.campaignData != null) OnCampaignDataLoaded();
        else ServerConnection.LoadCampaignData(OnCampaignDataLoaded);
        homeArmadaWindow?.Init();
        TryToShowRepairWindow();
        skirmishLeagueButton.UpdateLeagueProgress();
    }

    void OnSceneLoaded(HomeView found)
    {
        view = found;
        view.Setup(homeArmadaWindow);
        // The map needs the view too, and the view exists only from here on.
        if (homeArmadaWindow != null) homeArmadaWindow.homeView = view;
        cameraPositionService.Initialize(view.CameraContainer, view.MinCameraPosition.Position, view.CameraDirection);
        sceneLoaded = true;
        CompleteWhenReady();
    }

    void OnCampaignDataLoaded()
    {
        campaignDataLoaded = true;
        // The server may answer after the screen is gone; then nothing is completed.
        if (this.Exists()) CompleteWhenReady();
    }

    void CompleteWhenReady()
    {
        // Both loading callbacks end here. The first to arrive returns at this line and the second
        // goes on, so completion is reported once per Init.
        if (!sceneLoaded || !campaignDataLoaded) return;
        onInitComplete();
        // Dialogs waiting on the stack come only after completion has been reported.
        DialogController.OpenDialogFromStackManualy();
    }

    public override void Activate()
    {
        base.Activate();
        canvasGroup.Interactable = true;
        // The screen is only now coming into use, so the camera takes its distance at once; later
        // ship changes move it smoothly.
        CreateShipModel(isCameraSmooth: false);
        UpdateMissionsHighlight();
        audioPlayer?.PlayLobbyMusic();
        // Null until OnSceneLoaded has run, which is why Activate must wait for onInitComplete.
        view!.Activate();
        if (!ActivateArmadaWindow) return;
        homeArmadaWindow?.ChangeHomeScreenMode();
        // The wish counts for one activation, and is used up even if there is no armada window.
        ActivateArmadaWindow = false;
    }

    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.HideNamePanel();
        TopDataPanel.ShowExperiencePanel(true);
    }

    public override bool StepBack()
    {
        // True means that the step was spent on leaving the armada map, false that there was
        // nothing to leave.
        if (homeArmadaWindow is not { isArmadaModeEnabled: true } chart) return false;
        chart.ChangeHomeScreenMode();
        return true;
    }

    // ---- the ship

    void CreateShipOnEvent() => CreateShipModel(isCameraSmooth: true);

    void CreateShipModel(bool isCameraSmooth)
    {
        // Events are listened to from the start of Init, so one can arrive before the view. It is
        // ignored then, because Activate creates the model of the current ship anyway.
        if (view == null || UserProfile.Instance.GetCurrentShip() is not { } current) return;
        lobbyLogic.LoadShipModel(new Ship(current, false, UserProfile.Instance), view.shipContainer, new(showSails: true, showCaptain: true), shown =>
        {
            // The model can be ready after the screen has gone.
            if (!this.Exists()) return;
            // Centres the ship but keeps its height.
            shown.SmoothTeleportLocal(new(0, shown.Object.Position.Y, 0));
            if (isCameraSmooth) cameraPositionService.SetDistance(shown.cameraDistance);
            else cameraPositionService.SetDistanceInstantly(shown.cameraDistance);
            TryToShowRepairWindow();
        });
    }

    /// <summary>
    /// Passes itself to the window as the callback, so the current ship is examined afresh instead
    /// of relying on the one shown before. A missing profile or ship closes the window.
    /// </summary>
    void TryToShowRepairWindow()
    {
        var ship = UserProfile.Instance?.GetCurrentShip();
        try
        {
            if (ship?.NeedRepair() == true) repairShipWindow.Show(ship, TryToShowRepairWindow);
            else repairShipWindow.Close();
        }
        catch (Exception fault)
        {
            // Adds the profile, ship and window to the message, and keeps the first exception as
            // the inner one.
            throw new InvalidOperationException($"Repair window failed. Profile {UserProfile.Instance?.name} Ship {ship} Window: {repairShipWindow}",
                fault);
        }
    }

    // ---- buttons

    /// <summary>Until boosters are unlocked, the player would have nothing to choose in the dialog.</summary>
    public void OnBattleClick()
    {
        if (UserProfile.HasFunction(Functions.Boosters)) OnOpenSkirmishScreenClick();
        else SetSail(LobbyUI.Instance.OpenFindEnemy);
    }

    public void OnOpenSkirmishScreenClick() => SetSail(() => DialogController.OpenDialog(new(Dialog.Skirmish)));

    /// <summary>
    /// The checks shared by both ways into battle. Without a ship nothing happens; with a hindrance
    /// its text is shown; otherwise the sound plays and the given action runs.
    /// </summary>
    void SetSail(Action open)
    {
        if (UserProfile.Instance.GetCurrentShip() == null) return;
        if (SkirmishDialog.Hindrance is { Length: > 0 } hindrance)
        {
            PopupFadeMessage.Show(hindrance);
            return;
        }
        audioPlayer?.Play("battle_go");
        open();
    }

    public void OpenDialog(Dialog dialog)
    {
        // A click during a change of dialogs is dropped, not queued.
        if (!DialogController.DialogChanging) DialogController.OpenDialog(new(dialog));
    }

    // ---- effects of flying rewards

    public void AddSkirmishRatingWithAnimation(TargetAnimationSettings settings, int newValue)
    {
        ratingResourceContainer.ScalingAnimation(settings, Arrival);
        skirmishLeagueButton.UpdateLeagueProgress();
    }

    public void AddBattlePassWithAnimation(TargetAnimationSettings settings, int newValue) =>
        battlePassResourceContainer?.ScalingAnimation(settings, Arrival);

    public void AddArmadaRatingWithAnimation(TargetAnimationSettings settings)
    {
        // Outside the armada mode there is no container to animate, but the rating is still
        // updated.
        ArmadaResourceContainer?.ScalingAnimation(settings, Arrival);
        homeArmadaWindow?.UpdateArmadaRating();
    }

    public void AddShortEventPointsWithAnimation(TargetAnimationSettings settings)
    {
        ShortEventPointsResourceContainer?.ScalingAnimation(settings, Arrival);
        shortEventsPanel?.ShowPoints();
    }

    public void UpdateSkirmishLeagueButton() => skirmishLeagueButton.UpdateLeagueProgress();
    public void UpdateMissionsHighlight() => ServerConnection.GetMissionsHighlightStatus();

    // ---- event handlers

    void Subscribe()
    {
        // The captain is part of the model, so a change of captain reloads it just as a change of
        // ship does.
        this.Listen(LobbyEvents.NewShipEquipped, CreateShipOnEvent);
        this.Listen(LobbyEvents.OfferTrialEvent, CreateShipOnEvent);
        this.Listen(LobbyEvents.CaptainChanged, CreateShipOnEvent);
    }

    protected override void OnEnabled() => this.KeepShowing(() =>
    {
        CheckGameModesNotification();
        homeArmadaWindow?.CheckArmadaAvailable();
    });

    /// <summary>Shows a badge if any unlocked game mode has not been viewed yet.</summary>
    void CheckGameModesNotification()
    {
        static bool IsNew(string mode) => NewEntitiesService.IsTemplateNew(TemplateNotificationType.GameMode, mode);

        // Without a profile the badge stays off and nothing else is asked. Armada is looked up by
        // its function name, events by their record id, and an active event counts only if it is
        // open. A missing controller or event list counts as no new event.
        gameModesNotificationObject.Active = UserProfile.Instance != null
            && (UserProfile.HasFunction(Functions.Armada) && IsNew(Utils.WriteEnum(Functions.Armada))
                || shortEventsController?.ActiveEvents?.Any(record => ShortEventsController.IsOpen(record) && IsNew(record.id)) == true);
    }

    /// <summary>
    /// A class, so that the setter of ActivateArmadaWindow changes the stored object and not a copy
    /// of it.
    /// </summary>
    sealed class Wish { public bool armada; }
}
