namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>The part that offers an extra reward for an advertisement, once among the contents of the chests.</summary>
public sealed partial class RewardDialogObject
{
    AdsService? adsService;
    AdsButton? additionalAdsRewardButton;
    bool isAdsRewardTaken;

    public required Template<AdsButton> additionalAdsRewardButtonTemplate;

    bool IsAdsRewardAvailable =>
        Pass > 0 && !isAdsRewardTaken && rewardData.ViewType == AdditionalViewType.Lootbox && UserProfile.IsPredefinedEnemiesCompleted()
        && adsService is { RewardedVideoReady: true };

    void CreateAdsButton()
    {
        additionalAdsRewardButton = additionalAdsRewardButtonTemplate.Copy(itemsCardsContainer);
        additionalAdsRewardButton.Object.Active = false;
        additionalAdsRewardButton.Init(OnAdsWatched);
    }

    void OnAdsWatched()
    {
        isAdsRewardTaken = true;
        ServerConnection.GetAdsReward("additional_ad_reward_" + rewardData.LootboxAdditionalData![0].lootboxTemplateId,
            RewardsWindow.TagCategory.RewardTag, AddAdsReward);
    }

    /// <summary>If the player has already gone on, the reward is added without being shown.</summary>
    void AddAdsReward(Reward reward)
    {
        if (isGiven)
        {
            UserProfile.AddReward(reward, true);
            return;
        }
        rewardData.AddToOtherReward(reward);
        if (additionalAdsRewardButton == null) return;
        additionalAdsRewardButton.Object.Destroy();
        additionalAdsRewardButton = null;
        foreach (var line in new RewardSummary(reward).items) CreateCard(line, null);
        ShowCards();
    }
}
