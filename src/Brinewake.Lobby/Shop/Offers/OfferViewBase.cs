namespace Brinewake.Lobby.Shop.Offers;

/// <summary>The contents of an offer. Kinds of offers have their own subclasses.</summary>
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

    /// <summary>False once the offer's time is over or its last chance has begun.</summary>
    protected bool IsInTime =>
        UserProfile.GetOfferEndShowTimer(settings.id) is not { } timer || !timer.isLastChance && Utils.GetCurrentTime() <= timer.timerEnds;

    /// <returns>Whether a question was opened that the player must answer first.</returns>
    public virtual bool AskBeforeLeaving() => !IsInTime && Ask("offer_leave_title", "offer_leave_text", "store_accept", offerDialog.AcceptOffer);

    protected bool Ask(string titleId, string textId, string buttonTextId, Action buttonCallback, params string[] parameters)
    {
        modalWindow.ShowLeaveOffer(titleId, textId, buttonTextId, buttonCallback, offerDialog.End, parameters);
        return true;
    }
}
