/*
 * Shows a stage's chest on the region map and lets the player claim it. Init puts the marker into
 * its locked, done or default state, and SetLerpedDefaultIcon later fades an available chest to
 * its default look. A click goes through OnClick to the server, and the answer returns to Give,
 * which marks the chest as done and shows the reward. isAvailable and isClaimed decide at each
 * step whether the chest may still be opened.
 */
using Line = Brinewake.Engine.Space.Line;

namespace Brinewake.Lobby.Campaign.Map;

/// <summary>A chest beside the route. It can be opened once its stage has been won.</summary>
public sealed class RewardWaypointButton : CustomWaypointButton
{
    const float ClaimSeconds = 0.3f;

    QuickRewardHandler? quickRewardHandler;
    DialogController dialogController = null!;
    IAudioService? audioPlayer;
    bool isAvailable, isClaimed;

    public required Image portrait;
    public required Button claimButton;
    public required AnimationService doneAnimation;
    /// <summary>Played while the chest can be opened.</summary>
    public required Animator invitation;

    public CampaignTemplate CampaignTemplate { get; private set; } = null!;
    public bool NeedAnimateLine { get; private set; }
    /// <summary>The line to the chest, and its look once the chest can be reached.</summary>
    public Line? DrawedLine { get; set; }
    public Template<SceneObject>? CompleteLineTemplate { get; set; }

    void Construct(QuickRewardHandler? quickRewardHandler, DialogController dialogController, IAudioService? audioPlayer) =>
        (this.quickRewardHandler, this.dialogController, this.audioPlayer) = (quickRewardHandler, dialogController, audioPlayer);

    protected override void OnCreated()
    {
        base.OnCreated();
        claimButton.Clicked += OnClick;
    }

    public void Init(CampaignTemplate campaignTemplate, bool isAvailable, bool isClaimed, bool needAnimateLine)
    {
        (CampaignTemplate, this.isAvailable, this.isClaimed, NeedAnimateLine) = (campaignTemplate, isAvailable, isClaimed, needAnimateLine);
        claimButton.Object.Active = isAvailable && !isClaimed;
        // A chest whose line is still to be drawn starts as locked even if it is available, so
        // that SetLerpedDefaultIcon has something to fade from.
        markerSwapper.InstantEnable(!isAvailable || needAnimateLine ? "locked" : isClaimed ? "done" : "default");
        invitation.Play(invitation.Clips[0].Name);
        if (!isClaimed) ShowPicture();
    }

    void ShowPicture()
    {
        // A chest with its own icon shows that; otherwise the first item of the reward stands for
        // the whole.
        if (CampaignTemplate.rewardPointLootboxIcon is { Length: > 0 } chest)
            ResourcesManager.ItemsIconsFactory.GetLootBoxIconAsync(chest, icon => { if (this.Exists()) portrait.Sprite = icon; });
        else if (new RewardSummary(CampaignTemplate.rewardPoint).items is [var first, ..])
            portrait.Sprite = RewardItemSpritesData.GetItemSprite(first.GetItemType);
    }

    /// <summary>Called when the line has reached the chest.</summary>
    public void SetLerpedDefaultIcon()
    {
        if (this.Exists() && isAvailable && !isClaimed) markerSwapper.LerpEnable("default", FadeSeconds);
    }

    public void OnClick()
    {
        if (!isAvailable || isClaimed) return;
        // Set before the request, so that a second click returns at the check above while the
        // answer is on its way.
        isClaimed = true;
        LobbyUI.Instance.CanvasGroup.Interactable = claimButton.Object.Active = false;
        ServerConnection.CollectCampaingRewardPoint(CampaignTemplate.rewardPoint, CampaignTemplate.id, Give);
    }

    void Give(Reward? reward)
    {
        // Outside the check below, because the whole lobby was disabled in OnClick and must
        // respond again even if this button has gone.
        LobbyUI.Instance.CanvasGroup.Interactable = true;
        if (this.Exists())
        {
            audioPlayer?.Play("chest_open");
            doneAnimation.Object.Active = true;
            doneAnimation.Play();
            markerSwapper.LerpEnable("done", ClaimSeconds);
        }
        // Only a chest with an icon and an actual reward gets the chest dialog.
        if (CampaignTemplate.rewardPointLootboxIcon.Length == 0 || reward == null) quickRewardHandler?.HandleInstantWithPartsReward(reward);
        else dialogController.OpenReward(reward, viewType: AdditionalViewType.CampaignChest);
    }
}
