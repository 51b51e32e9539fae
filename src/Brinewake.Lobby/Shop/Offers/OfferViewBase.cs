namespace Brinewake.Lobby.Shop.Offers;

/// <summary>What an offer holds. Each kind of offer has its own view.</summary>
public class OfferViewBase : Component
{
    ModalWindow modalWindow = null!;

    protected OfferDialog offerDialog { get; private set; } = null!;
    protected OfferSettings settings { get; private set; } = null!;

    public required DefaultOfferContentPanel offerContentPanel;

    void Construct(ModalWindow modalWindow) => this.modalWindow = modalWindow;

    public virtual void Setup(OfferDialog offerDialog, OfferSettings settings, string rewardTag)
    {
        (this.offerDialog, this.settings) = (offerDialog, settings);
        offerContentPanel.Init(settings);
        offerContentPanel.EnableRewardContainer(rewardTag.Length > 0);
        if (rewardTag.Length > 0) offerContentPanel.InitReward(rewardTag);
    }

    // ---- leaving

    /// <summary>Neither is its time over, nor has its last chance begun.</summary>
    protected bool IsInTime =>
        UserProfile.GetOfferEndShowTimer(settings.id) is not { } timer || !timer.isLastChance && Utils.GetCurrentTime() <= timer.timerEnds;

    /// <returns>Whether the player has to answer before he goes.</returns>
    public virtual bool AskBeforeLeaving() => !IsInTime && Ask("offer_leave_title", "offer_leave_text", "store_accept", offerDialog.AcceptOffer);

    protected bool Ask(string titleId, string textId, string buttonTextId, Action buttonCallback, params string[] parameters)
    {
        modalWindow.ShowLeaveOffer(titleId, textId, buttonTextId, buttonCallback, offerDialog.Leave, parameters);
        return true;
    }
}
