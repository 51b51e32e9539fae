namespace Brinewake.Lobby.Shop.Offers;

/// <summary>Shows the price of an offer and the old one, and sells it at exactly this price.</summary>
public sealed class OfferPrice : Component
{
    OfferSettings? offer;
    DialogController dialogController = null!;
    WaitingScreen waitingScreen = null!;

    void Construct(DialogController dialogController, WaitingScreen waitingScreen) =>
        (this.dialogController, this.waitingScreen) = (dialogController, waitingScreen);

    public required IAPBuyButton buyButton;
    public required SceneObject benefitContainer;
    public required Text benefitValue;

    /// <summary>Says that no real money is charged; hidden for gifts.</summary>
    public SceneObject? priceNote;

    public ShopProduct Product { get; private set; } = null!;

    /// <param name="offer">Null for a product sold without an offer.</param>
    public void Setup(ShopProduct product, OfferSettings? offer)
    {
        (Product, this.offer) = (product, offer);
        priceNote?.Active = !product.IsGift;
        buyButton.Init(product, UpdateIAPPrice);
    }

    /// <summary>A sale reduces the price of the offer, so only the sale's discount is shown.</summary>
    void UpdateIAPPrice()
    {
        var offered = Product.GetDiscounted();
        if (Product.IsGift) buyButton.buttonText.Value = Localization.Instance.Get("shop_free_product_button");
        else buyButton.ShowPriceOf(offered);
        var benefit = buyButton.IsSaleActive ? buyButton.SaleBenefit : offer?.benefitValue ?? "";
        benefitContainer.Active = benefit.Length > 0;
        benefitValue.Value = "−" + benefit;
        if (buyButton.IsSaleActive || Product.IsGift) return;
        if (offered != Product) buyButton.ShowOldPrice(buyButton.PriceOf(Product).Text);
        else if (HasOldPrice(benefit)) buyButton.ShowOldPrice(Utils.CalculateOldPrice(buyButton.stringPrice, buyButton.decimalPrice, benefit));
    }

    /// <summary>No old price can be calculated if the discount contains no number or is 100 percent.</summary>
    static bool HasOldPrice(string benefit) =>
        int.TryParse(string.Concat(benefit.SkipWhile(letter => !char.IsAsciiDigit(letter)).TakeWhile(char.IsAsciiDigit)), out var percent)
        && percent < 100;

    /// <param name="onBought">Must show the reward.</param>
    public void Buy(Action<Reward, List<RewardAdditionalData>?> onBought)
    {
        if (Product.IsGift) Take(reward => Finish(reward, null));
        else dialogController.BuyInStore(Product.GetDiscounted(), buyButton.ShownPrice, Finish, null, Product.id);

        void Finish(Reward reward, List<RewardAdditionalData>? additionalRewards)
        {
            GlobalEventManager.SendEvent(Product.category == ShopCategory.SpecialOffer
                ? GlobalEvents.OfferPurchaseComplete : GlobalEvents.ShopPurchaseComplete);
            UserProfile.DisableOfferTrial(Product.id);
            onBought(reward, additionalRewards);
        }
    }

    void Take(Action<Reward> onTaken)
    {
        waitingScreen.EnableSneaky();
        ServerConnection.PurchaseItem(Product.id, reward =>
        {
            waitingScreen.Disable();
            UserProfile.SetFreeProductTimer(Product.id);
            onTaken(reward);
        });
    }
}
