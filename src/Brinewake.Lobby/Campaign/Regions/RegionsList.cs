/*
 * Fills the campaign dialog with one MapContainer for each map and leads the player to his current
 * region. Init starts the loading, each map reports to OnMapInitComplete, and the last report
 * reveals the content and scrolls to the current card. Activation can come before or after that,
 * so isDataPrepared and isActivated make whichever comes second start TryShowDialog. From there a
 * story dialog may be shown first, and TryPlayAnimation then unlocks the card if
 * PlayerUnlockRegion is set.
 */
namespace Brinewake.Lobby.Campaign.Regions;

/// <summary>All maps with their regions, side by side.</summary>
public sealed class RegionsList : WindowDialog
{
    IStorySystem? dialogSystem;
    readonly List<MapContainer> maps = [];
    SceneObject? endOfMap;
    int mapInitProgress;
    bool isDataPrepared, isActivated;

    public required SceneObject contentContainer, loadingContainer, cardsContainer;
    public required Scroll cardsScrollRect;
    public required Template<MapContainer> mapTemplate;
    public required Template<SceneObject> comingSoonMapTemplate;
    /// <summary>The theme has two backgrounds (map.NAME, region.NAME) for each; the maps use them in turn.</summary>
    public required string[] containerColors;

    /// <summary>The player has reached a region whose unlocking he has not seen yet.</summary>
    public static bool PlayerUnlockRegion { get => UserProfile.PlayerUnlockRegion; set => UserProfile.PlayerUnlockRegion = value; }

    void Construct(IStorySystem? dialogSystem) => this.dialogSystem = dialogSystem;

    public override void Init(object? obj, Action onInitComplete)
    {
        isDataPrepared = isActivated = contentContainer.Active = false;
        loadingContainer.Active = Object.Active = true;
        if (UserProfile.campaignData != null) CreateMaps();
        else ServerConnection.LoadCampaignData(CreateMaps);
        base.Init(obj, onInitComplete);
    }

    void CreateMaps()
    {
        if (!this.Exists()) return;
        var indexes = CampaignTemplateList.GetAllMapsIndexes();
        // Counter, containers and end marker are all in place before the first Init, because the
        // last map's report uses them and may come during the loop. The end marker is copied last
        // to stand after the maps.
        mapInitProgress = indexes.Length;
        for (var i = 0; i < indexes.Length; i++) maps.Add(mapTemplate.Copy(cardsContainer));
        endOfMap = comingSoonMapTemplate.Copy(cardsContainer);
        for (var i = 0; i < indexes.Length; i++)
            maps[i].Init(indexes[i], TryToDeactivate, OnMapInitComplete, containerColors[i % containerColors.Length]);
    }

    void OnMapInitComplete()
    {
        if (--mapInitProgress > 0) return;
        loadingContainer.Active = false;
        contentContainer.Active = isDataPrepared = true;
        // Activate ran while the maps were loading and left the dialog marked as not open, so its
        // opening is completed here.
        if (isActivated)
        {
            IsOpened = true;
            TryShowDialog();
            GlobalEventManager.SendEvent(GlobalEvents.DialogOpened, Dialog.Campaign);
        }
        // If no card matches the player's position, for example after the last map, the list
        // scrolls to the end marker.
        cardsScrollRect.Reveal((CurrentCard?.Object ?? endOfMap!).Rect!);
    }

    /// <summary>Map numbers need not start at 0.</summary>
    ICampaignCard? CurrentCard => maps.Find(map => map.MapIndex == UserProfile.campaignData!.map)?.GetRegionCard(UserProfile.campaignData!.region);

    public override void Activate()
    {
        base.Activate();
        isActivated = true;
        // The dialog only counts as open once the maps have been loaded.
        if (isDataPrepared) TryShowDialog();
        else IsOpened = false;
    }

    /// <summary>Before a super boss's card is unlocked, his story dialog is shown.</summary>
    void TryShowDialog()
    {
        var (map, region) = UserProfile.campaignData!.GetCampaignProgress();
        var dialogId = CampaignTemplateList.IsSuperBossRegion(map, region)
            ? Utils.CampaignIdToDialogId(CampaignTemplateList.GetRegionTemplates(map, region)[0].id) : "";
        if (dialogSystem != null && DialogsTemplateList.Instance.DialogExists(dialogId) && !UserProfile.SeenDialog(dialogId))
        {
            // Set so that TryPlayAnimation plays the unlocking once the story dialog closes.
            PlayerUnlockRegion = true;
            dialogSystem.ShowDialogOnBlur(dialogId, TryPlayAnimation, true);
        }
        else TryPlayAnimation();
    }

    void TryPlayAnimation()
    {
        if (!PlayerUnlockRegion || !this.Exists()) return;
        // Cleared before playing, so that the animation is not repeated the next time the list
        // opens.
        PlayerUnlockRegion = false;
        CurrentCard?.PlayUnlockAnimation();
    }

    public override void Deactivate()
    {
        base.Deactivate();
        // Init adds to this list, so maps from the last opening must not remain in it.
        maps.Clear();
        cardsContainer.DestroyChildren();
        onCloseAction?.Invoke();
    }
}
