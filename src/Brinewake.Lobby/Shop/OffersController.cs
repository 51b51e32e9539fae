namespace Brinewake.Lobby.Shop;

public sealed class OffersController
{
    public void ShowOfferByRulesId(string offerId, Action onClose) => onClose();
}
