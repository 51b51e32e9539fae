namespace Brinewake.Lobby.Shop.Offers;

/// <summary>What an offer holds. Each kind of offer has its own view.</summary>
public class OfferViewBase : Component
{
    protected OfferDialog offerDialog { get; private set; } = null!;
    protected OfferSettings settings { get; private set; } = null!;

    public required DefaultOfferContentPanel offerContentPanel;

    public virtual void Setup(OfferDialog offerDialog, OfferSettings settings, string rewardTag)
    {
        (this.offerDialog, this.settings) = (offerDialog, settings);
        offerContentPanel.Init(settings);
        offerContentPanel.EnableRewardContainer(rewardTag.Length > 0);
        if (rewardTag.Length > 0) offerContentPanel.InitReward(rewardTag);
    }
}
