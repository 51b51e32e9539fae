/*
 * Turns an offer's reward tag into a row of cards. Init stores the settings and calls BeforeInit;
 * InitReward then empties the container and fills it from the reward summary. Subclasses can
 * override PutRewardsIntoContainer and still use PutRewardIntoContainer for single cards.
 */
namespace Brinewake.Lobby.Shop.Offers;

/// <summary>Shows the rewards of an offer as cards. Subclasses add what is special about their kind of offer.</summary>
public class DefaultOfferContentPanel : Component
{
    public required SceneObject rewardContainer;
    public required Template<RewardCard> rewardCard;

    protected OfferSettings Settings { get; private set; } = null!;

    public void Init(OfferSettings settings)
    {
        // Assigned before the hook runs, so that overrides of BeforeInit can read it.
        Settings = settings;
        BeforeInit();
    }

    protected virtual void BeforeInit() { }

    public void EnableRewardContainer(bool value) => rewardContainer.Active = value;

    public void InitReward(string rewardTag)
    {
        // Makes repeated calls replace the cards instead of adding to them.
        rewardContainer.DestroyChildren();
        PutRewardsIntoContainer(RewardSummary.GetForShop(rewardTag));
    }

    protected virtual void PutRewardsIntoContainer(List<RewardItemData> summary) => summary.ForEach(PutRewardIntoContainer);

    protected void PutRewardIntoContainer(RewardItemData item)
    {
        var card = rewardCard.Copy(rewardContainer);
        card.hidePlusOnValue = true;
        card.Setup(item, true);
        card.ActivateFragments(false);
    }
}
