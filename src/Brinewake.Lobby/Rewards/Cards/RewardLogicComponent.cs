namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Shows a reward as a row of cards.</summary>
public sealed class RewardLogicComponent : Component
{
    AdsButton? additionalAdsRewardButton;

    public required SceneObject cardsContainer;
    public required Template<RewardCard> cardTemplate;
    public Template<AdsButton>? additionalAdsRewardButtonTemplate;
    /// <summary>If false, the owner shows the cards one after the other.</summary>
    public bool showAfterInstantiate = true;
    /// <summary>Whether the reward was added to the profile before it is shown.</summary>
    public bool isReceived;

    public List<RewardCard> RewardObjects { get; } = [];
    public int RewardObjectsCount => RewardObjects.Count;
    public RewardCardAnimation? AdsCardAnimation => additionalAdsRewardButton?.Object.Get<RewardCardAnimation>();

    /// <returns>False if there is nothing to show. The old cards then stay.</returns>
    public bool Init(string rewardTag, bool showAfterInstantiate) => rewardTag.Length > 0 && Init(new RewardSummary(rewardTag), showAfterInstantiate);
    public bool Init(Reward? reward, bool showAfterInstantiate) => reward != null && Init(new RewardSummary(reward), showAfterInstantiate);

    public bool Init(RewardSummary summary, bool showAfterInstantiate) => Init(summary.items, showAfterInstantiate);

    public bool Init(List<RewardItemData> lines, bool showAfterInstantiate)
    {
        if (lines.Count == 0) return false;
        this.showAfterInstantiate = showAfterInstantiate;
        RewardObjects.Clear();
        cardsContainer.DestroyChildren();
        additionalAdsRewardButton = null;
        AddCards(lines);
        return true;
    }

    void AddCards(List<RewardItemData> lines)
    {
        foreach (var line in lines)
        {
            var card = cardTemplate.Copy(cardsContainer);
            RewardObjects.Add(card);
            card.isReceived = isReceived;
            card.Setup(line, true);
            card.Object.Active = showAfterInstantiate;
        }
    }

    // ---- an extra reward for watching an advertisement

    public void SetupAdditionalAdsReward(Action onSuccesAddedAdsReward, bool hideButton)
    {
        additionalAdsRewardButton = additionalAdsRewardButtonTemplate!.Copy(cardsContainer);
        additionalAdsRewardButton.Init(onSuccesAddedAdsReward);
        additionalAdsRewardButton.Object.Active = showAfterInstantiate;
        HideAdsButton(hideButton);
    }

    public void HideAdsButton(bool hide) => additionalAdsRewardButton?.Object.Get<Group>()!.Alpha = hide ? 0 : 1;

    public void AddAdditionalAdsReward(Reward reward)
    {
        AddCards(new RewardSummary(reward).items);
        additionalAdsRewardButton?.Object.Index = RewardObjects.Count;
    }
}
