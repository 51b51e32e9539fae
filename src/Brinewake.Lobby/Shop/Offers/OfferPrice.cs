namespace Brinewake.Lobby.Shop.Offers;

/// <summary>The price of an offer, and the one it had before. The same price is asked for when the player takes it.</summary>
public sealed class OfferPrice : Component
{
    OfferSettings? offer;
    DialogController dialogController = null!;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    public required IAPBuyButton buyButton;
    public required SceneObject benefitContainer;
    public required Text benefitValue;

    public ShopProduct Product { get; private set; } = null!;


    /// <param name="offer">A product may be sold without one.</param>
    public void Setup(ShopProduct product, OfferSettings? offer)
    {
        (Product, this.offer) = (product, offer);
        buyButton.Init(product, UpdateIAPPrice);
    }

    /// <summary>A sale counts from the price of the offer, so only its own benefit is shown then.</summary>
    void UpdateIAPPrice()
    {
        var offered = ProductToGrant();
        buyButton.ShowPriceOf(offered);
        var benefit = buyButton.IsSaleActive ? buyButton.SaleBenefit : offer?.benefitValue ?? "";
        benefitContainer.Active = benefit.Length > 0;
        benefitValue.Value = "−" + benefit;
        if (buyButton.IsSaleActive) return;
        if (offered != Product) buyButton.ShowOldPrice(buyButton.PriceOf(Product).Text);
        else if (IAPBuyButton.HasOldPrice(benefit)) buyButton.ShowOldPrice(Utils.CalculateOldPrice(buyButton.stringPrice, buyButton.decimalPrice, benefit));
    }

    /// <summary>For a while after it was first shown, an offer may have a better one in its place.</summary>
    ShopProduct ProductToGrant() => offer is { HasDiscount: true } && UserProfile.GetOfferEndShowTimer(offer.id) is { } timer && Utils.GetCurrentTime() < timer.timerEnds
        && ShopContentList.TryGetValue(offer.discountProductId, out var better) ? better : Product;

    /// <param name="onBought">The reward has yet to be shown.</param>
    public void Buy(Action<Reward, List<RewardAdditionalData>?> onBought) => dialogController.BuyInStore(ProductToGrant(), buyButton.ShownPrice, (reward, additionalRewards) =>
    {
        GlobalEventManager.SendEvent(Product.category == ShopCategory.SpecialOffer ? GlobalEvents.OfferPurchaseComplete : GlobalEvents.ShopPurchaseComplete);
        UserProfile.DisableOfferTrial(Product.id);
        onBought(reward, additionalRewards);
    }, null, Product.id);
}
