/*
 * Brings the player's chosen region onto the screen and sets its starting state. Init hides the
 * canvas and makes sure that the campaign data is there. Control then runs through
 * OnCampaignDataLoaded, LoadData and OnRegionMapLoad, partly by callbacks, so Init can return
 * before the map is complete. The choice of region is kept in UserProfile and copied to the
 * selected indices at each load. IsDataLoaded turns true near the end of that chain, and
 * OnDialogClosed does nothing before then.
 */
namespace Brinewake.Lobby.Campaign;

/// <summary>One region of the campaign: the sea with its stages and chests, and the route between them.</summary>
public sealed partial class CampaignScreen : AbstractLobbyScreen
{
    IAudioService? audioPlayer;
    IStorySystem? dialogSystem;
    LobbyLogic lobbyLogic = null!;
    MissionsNotifier? missionsNotifier;
    CampaignView campaignView = null!;
    Action? onInitComplete;

    public required Group canvasGroup;

    public int SelectedMapIndex { get; set; } = -1;
    public int SelectedRegionIndex { get; set; } = -1;

    static CampaignData Progress => UserProfile.campaignData!;
    bool IsDialogAhead => DialogController.CurrentDialogName != Dialog.None || DialogController.IsNextWaiting;

    void Construct(IAudioService? audioPlayer, IStorySystem? dialogSystem, LobbyLogic lobbyLogic, MissionsNotifier? missionsNotifier) =>
        (this.audioPlayer, this.dialogSystem, this.lobbyLogic, this.missionsNotifier) = (audioPlayer, dialogSystem, lobbyLogic, missionsNotifier);

    protected override void OnCreated()
    {
        sea.DoubleClicked += ReturnToShip;
        this.Listen(GlobalEvents.DialogClosed, OnDialogClosed);
        this.Listen(GlobalEvents.OnTutorialBlockReleased, OnTutorialBlockReleased);
    }

    public override void Init(Action onInitComplete, bool preload)
    {
        (canvasGroup.Alpha, IsDataLoaded, this.onInitComplete) = (0, false, onInitComplete);
        if (UserProfile.campaignData != null) OnCampaignDataLoaded();
        else ServerConnection.LoadCampaignData(OnCampaignDataLoaded);
    }

    /// <summary>Shows the region that was chosen last.</summary>
    public void RefreshCampaignData(bool preload) => OnCampaignDataLoaded();

    void OnCampaignDataLoaded()
    {
        // The server's answer may come after the screen has been destroyed, and the steps below
        // would then work on a dead object.
        if (!this.Exists()) return;
        UpdateSelectedCampaignIndices();
        CheckRestrictions();
        LoadData();
    }

    /// <summary>Super boss regions have no map of their own, so the region before them is selected.</summary>
    static void UpdateSelectedCampaignIndices()
    {
        // A stored choice is kept. If either index is -1, both are worked out anew from the
        // player's progress.
        if (UserProfile.LastMapIndex != -1 && UserProfile.LastRegionIndex != -1) return;
        var (map, region) = Progress.GetCampaignProgress();
        // The assignment inside the argument changes map as well, so the region, the loop below
        // and the stored choice belong to the same map. If its last region is 6, and 6 is a super
        // boss region but 5 is not, the loop ends at 5.
        if (Progress.completed) region = CampaignTemplateList.GetMaxRegion(map = CampaignTemplateList.GetMapsCount());
        while (region >= 0 && CampaignTemplateList.IsSuperBossRegion(map, region)) region--;
        // Thrown before the indices are stored, so the profile does not receive a negative region
        // from here.
        if (region < 0) throw new InvalidOperationException("На карте нету обычных регионов");
        (UserProfile.LastMapIndex, UserProfile.LastRegionIndex) = (map, region);
    }

    void LoadData()
    {
        audioPlayer?.PlayCampaignMusic();
        isUIActive = true;
        (SelectedMapIndex, SelectedRegionIndex) = (UserProfile.LastMapIndex, UserProfile.LastRegionIndex);
        LobbyUI.SetLastScreen(LobbyScreen.Campaign);
        // The region's template is fetched first and the background second, because
        // OnRegionMapLoad needs both. Map 2 and region 3 give the key region_2_3.
        ResourcesManager.CampaignRegionsFactory.GetOriginalAssetAsync($"region_{SelectedMapIndex}_{SelectedRegionIndex}", region =>
            LoadBackground<CampaignView>(LobbyBackground.CampaignRegionGenericMap, found => OnRegionMapLoad(region, found)));
    }

    void OnRegionMapLoad(Template<SceneObject> region, CampaignView found)
    {
        campaignView = found;
        sea.Camera = campaignView.CampaignCameraController;
        // Markers animate at once, so the screen must already be shown.
        onInitComplete?.Invoke();
        // RefreshCampaignData comes through here too, and the callback must not run a second time
        // for one Init.
        onInitComplete = null;
        TopDataPanel.Enable(true);
        SetupTopPanel();
        // Fills the view's Data. Until then its list of waypoints is empty, so whatever is placed
        // by them has to come afterwards.
        campaignView.Init(region);
        CreateRegionObjects();
        campaignView.ShowMap(true);
        canvasGroup.Alpha = 1;
        ConfigureFightButton();
        IsDataLoaded = true;
        // Cleared on each load, so that a dialog closing later can still lead to the region's own
        // dialog.
        isRegionIntroduced = false;
        TryToShowRegionDialog();
        missionsNotifier?.TriggerDelayedNotifications(MissionsNotifier.Trigger.Campaign);
    }

    public override void Activate()
    {
        base.Activate();
        canvasGroup.Interactable = true;
    }

    /// <summary>The screen stays visible until the next one is ready, but a chest opened now could not show its reward.</summary>
    public override void HandleDeactivation()
    {
        base.HandleDeactivation();
        canvasGroup.Interactable = false;
    }

    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.ShowNamePanel($"region_name_{SelectedMapIndex}_{SelectedRegionIndex}");
    }

    void OnDialogClosed()
    {
        // A dialog that is showing or waiting goes first. Its own closing brings control back
        // here, and the region's dialog gets its turn then.
        if (!Activeted || !IsDataLoaded || IsDialogAhead) return;
        if (!isRegionIntroduced) TryToShowRegionDialog();
    }

    public override bool RequestDeactivation()
    {
        audioPlayer?.PlayLobbyMusic();
        return true;
    }
}
