/*
 * Shows a region's progress and opens the region on a click. Init compares the region with the
 * player's progress and sets the card to locked, current or done, with Lock switching everything
 * that depends on the lock. MapContainer calls SetColor before Init, so the unlocked background
 * has its paint when Init calls Lock. PlayUnlockAnimation locks the card for show and unlocks it
 * when the animation ends.
 */
namespace Brinewake.Lobby.Campaign.Regions;

/// <summary>A region that is completed, in progress or locked. Clicking an unlocked one opens its map.</summary>
public sealed class RegionCard : Component, ICampaignCard
{
    const string OpenBackground = "panel.paper", ClosedBackground = "card.locked", ClosedWaters = "panel.well";

    IAudioService? audioPlayer;
    Action onClick = null!;
    string waters = "";
    int mapIndex, regionIndex;
    bool isLocked;

    public required LocalizationKey indexText, nameText;
    public required SceneObject progressContainer, doneContainer, currentRegionHighlight, lockContainer, notificationIcon;
    public required Text textProgres;
    public required Bar progresFill;
    public required Rect background;
    public required Button button;
    public required AnimationService unlockAnimation;

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated() => button.Clicked += OnCardClick;

    public void Init(int mapIndex, int regionIndex, Action onClick, Action onInit)
    {
        (this.mapIndex, this.regionIndex, this.onClick) = (mapIndex, regionIndex, onClick);
        var progress = UserProfile.campaignData!;
        progress.GetStagesCountForRegion(mapIndex, regionIndex, out var total, out var defeated);
        indexText.Localize($"{regionIndex + 1}");
        nameText.SetTextId($"region_name_{mapIndex}_{regionIndex}");
        // Pairs are compared by map first, then by region. With progress at (1, 2), the card (1,
        // 3) is locked, while (1, 2) and (0, 5) are open.
        Lock((mapIndex, regionIndex).CompareTo(progress.GetCampaignProgress()) > 0);
        var isCurrent = !isLocked && defeated < total;
        progressContainer.Active = currentRegionHighlight.Active = isCurrent;
        doneContainer.Active = !isLocked && !isCurrent;
        (textProgres.Value, progresFill.Value) = ($"{defeated} / {total}", (float)defeated / total);
        // Waypoints count from 0, so with 3 stages defeated those at 0, 1 and 2 are won. The icon
        // appears if one of them has a reward not yet claimed.
        notificationIcon.Active = !isLocked && CampaignTemplateList.GetRegionTemplatesWithRewards(mapIndex, regionIndex)
            .Any(stage => stage.wayPoint < defeated && !progress.rawardClaimedId.Contains(stage.id));
        onInit();
    }

    void Lock(bool value)
    {
        isLocked = lockContainer.Active = value;
        button.Interactable = !value;
        button.Rect.Paint = value ? ClosedBackground : OpenBackground;
        background.Paint = value ? ClosedWaters : waters;
        foreach (var picture in background.Object.FindAll<Image>()) picture.Grey = value ? 1 : 0;
    }

    public CampaignCardType GetCardType() => CampaignCardType.Region;

    public void SetColor(string color)
    {
        waters = "region." + color;
        // Lock chooses the background paint, so it runs again with the same state to apply the new
        // colour.
        Lock(isLocked);
    }

    /// <summary>Shown as locked again until the unlock animation has played.</summary>
    public void PlayUnlockAnimation()
    {
        Lock(true);
        progressContainer.Active = currentRegionHighlight.Active = false;
        unlockAnimation.Play(() =>
        {
            audioPlayer?.Play("plate_appear");
            Lock(false);
            progressContainer.Active = currentRegionHighlight.Active = true;
        });
    }

    void OnCardClick()
    {
        (UserProfile.LastMapIndex, UserProfile.LastRegionIndex) = (mapIndex, regionIndex);
        // On the campaign screen the list is closed and the screen refreshed with the indexes
        // stored above. From elsewhere the lobby opens the region and is handed onClick.
        if (LobbyUI.Instance.GetCurrentScreen() is CampaignScreen screen)
        {
            onClick();
            screen.RefreshCampaignData(false);
        }
        else LobbyUI.Instance.OpenCampaignRegion(onClick);
    }
}
