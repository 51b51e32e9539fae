namespace Brinewake.Lobby.Shop.Offers;

/// <summary>A ship can be tried for some battles before the player decides.</summary>
public sealed class OfferViewShip : OfferViewBase
{
    public required SceneObject tryShipContainer, trialEnded;
    public required LocalizationKey tryShipBattlesCountText;

    public override void Setup(OfferDialog offerDialog, OfferSettings settings, string rewardTag)
    {
        base.Setup(offerDialog, settings, rewardTag);
        var yard = UserProfile.Instance.limitedShipyard;
        var isLastChance = UserProfile.GetOfferEndShowTimer(settings.id) is { isLastChance: true };
        trialEnded.Active = yard.AreTrialBattlesFinished(settings.id);
        if (trialEnded.Active || isLastChance) UserProfile.DisableOfferTrial(settings.id);
        tryShipContainer.Active = !isLastChance && !yard.IsOfferUsed(settings.id);
        tryShipBattlesCountText.Localize($"{GameParameters.OfferTryShipBattlesLeft}");
    }

    public void OnActivateTrial()
    {
        tryShipContainer.Active = false;
        ServerConnection.EnableOfferTrial(settings.id, () =>
        {
            LobbyEventManager.SendEvent(LobbyEvents.OfferTrialEvent);
            if (offerDialog.Exists() && offerDialog.IsOpened) offerDialog.TryToDeactivate();
        });
    }
}
