namespace Brinewake.Lobby.Shop.Offers;

public sealed class OfferSmallCard : Component
{
    public required Image icon;
    public required LocalizationKey offerName;
    public required Text benefit;
    public required Widgets.Timer selectedOfferTimer;

    public OfferSettings? Settings { get; private set; }

    public void Init(OfferSettings settings, long endTime, Action onTimerEnds)
    {
        Settings = settings;
        offerName.SetTextId(settings.name);
        benefit.Value = settings.benefitValue.Length > 0 ? "−" + settings.benefitValue : "";
        selectedOfferTimer.StartTimer(endTime, Utils.FormatTimeForDailyProduct, onTimerEnds);
        if (ShopContentList.TryGetValue(settings.id, out var product))
            ResourcesManager.ItemsIconsFactory.GetShopIconAsync(product.image, sprite => { if (this.Exists() && Settings == settings) icon.Sprite = sprite; });
    }
}
