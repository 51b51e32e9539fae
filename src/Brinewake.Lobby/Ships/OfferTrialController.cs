namespace Brinewake.Lobby.Ships;

/// <summary>Shows the offer of a ship on trial again after its last trial battle, so that the player can buy it.</summary>
public sealed class OfferTrialController : SceneInformationProvider
{
    readonly List<string> endedOffers = [];
    OffersController? offersController;

    public override InformationType InfoType => InformationType.OfferTrial;

    void Construct(OffersController? offersController) => this.offersController = offersController;

    bool IsLobbyQuiet => LobbyUI.DoesInstanceExist() && dialogController.IsFree
        && !(TutorialController.DoesInstanceExist() && TutorialController.Instance is { IsTutorialInProgress: true } or { CurrentSequence: not null })
        && UserProfile.IsTutorialBattlesPassed() && UserProfile.levelUpReward == null;

    public override bool HasInfoToShow()
    {
        if (offersController == null || !IsLobbyQuiet) return false;
        endedOffers.Clear();
        endedOffers.AddRange(UserProfile.Instance.limitedShipyard.slots.Where(slot => slot.battlesLeft < 1).Select(slot => slot.relatedOfferId));
        return endedOffers.Count > 0;
    }

    public override void ShowInfo()
    {
        var offer = endedOffers[0];
        endedOffers.RemoveAt(0);
        if (OffersExtraList.Contains(offer)) offersController?.ShowOfferByOfferId(offer, null, OfferDialog.Source.TrialBattles);
        // An update has removed the offer, whose dialog would have taken the ship back.
        else UserProfile.DisableOfferTrial(offer);
    }
}
