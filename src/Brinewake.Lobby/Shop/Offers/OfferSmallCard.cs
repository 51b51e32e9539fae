/*
 * Shows one offer as a small card with name, discount, remaining time and picture. Init can be
 * called again to show another offer on the same card.
 */
namespace Brinewake.Lobby.Shop.Offers;

public sealed class OfferSmallCard : Component
{
    SalesController? salesController;

    void Construct(SalesController? salesController) => this.salesController = salesController;

    public required Image icon;
    public required LocalizationKey offerName;
    public required Text benefit;
    public required Widgets.Timer selectedOfferTimer;

    public OfferSettings? Settings { get; private set; }

    public void Init(OfferSettings settings, long endTime)
    {
        Settings = settings;
        offerName.SetTextId(settings.name);
        // As in the offer's dialog, the discount of a sale replaces the offer's own.
        var saved = salesController?.DiscountOf(settings.id)?.benefit ?? settings.benefitValue;
        benefit.Value = saved.Length > 0 ? "−" + saved : "";
        selectedOfferTimer.StartTimer(endTime, Utils.FormatTimeForDailyProduct);
        // The picture may arrive late. It is used only if the card still exists and still has the
        // same settings, or a reused card could get its former offer's picture.
        if (ShopContentList.TryGetValue(settings.id, out var product))
            product.LoadPicture(sprite => { if (this.Exists() && Settings == settings) icon.Sprite = sprite; });
    }
}
