/*
 * Opens no offer: both methods call onClose at once, so the caller can continue.
 */
namespace Brinewake.Lobby.Shop;

public sealed class OffersController
{
    public void ShowOfferByRulesId(string offerId, Action onClose) => onClose();

    public void ShowOfferByOfferId(string offerId, Action? onClose, bool instantShowCloseButton, OfferDialog.Source source) => onClose?.Invoke();
}
