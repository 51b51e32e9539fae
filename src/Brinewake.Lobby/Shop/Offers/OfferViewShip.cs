/*
 * Chooses the question asked on leaving: the base class's one when the time is over, a purchase
 * when the trial is over, otherwise a trial that is not yet used. Setup must run first, since it
 * stores whether the trial is over.
 */
namespace Brinewake.Lobby.Shop.Offers;

/// <summary>An offer for a ship, which the player may try for some battles before he decides.</summary>
public sealed class OfferViewShip : OfferViewBase
{
    bool isTrialOver;

    public override void Setup(OfferDialog offerDialog, OfferSettings settings, string rewardTag)
    {
        base.Setup(offerDialog, settings, rewardTag);
        isTrialOver = UserProfile.Instance.limitedShipyard.AreTrialBattlesFinished(settings.id);
        // OfferDialog.Init starts the time before it calls Setup, so a last chance that begins
        // with this showing is already seen here.
        if (isTrialOver || UserProfile.GetOfferEndShowTimer(settings.id) is { isLastChance: true }) UserProfile.DisableOfferTrial(settings.id);
    }

    public override bool AskBeforeLeaving()
    {
        if (!IsInTime) return base.AskBeforeLeaving();
        if (isTrialOver) return Ask("offer_trial_over_title", "offer_trial_over_text", "store_accept", offerDialog.AcceptOffer);
        return !UserProfile.Instance.limitedShipyard.IsOfferUsed(settings.id)
            && Ask("offer_try_title", "offer_try_text", "offer_try", OnActivateTrial, $"{GameParameters.OfferTryShipBattlesLeft}");
    }

    void OnActivateTrial() => ServerConnection.EnableOfferTrial(settings.id, () =>
    {
        LobbyEventManager.SendEvent(LobbyEvents.OfferTrialEvent);
        // The dialog may be gone by the time the server answers.
        if (offerDialog.Exists()) offerDialog.End();
    });
}
