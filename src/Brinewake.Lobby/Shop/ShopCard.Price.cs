namespace Brinewake.Lobby.Shop;

/// <summary>The part for the price and the purchase button.</summary>
public sealed partial class ShopCard
{
    public enum CardState { Normal, Free, Locked }

    public required Button buyButton;
    public required Text priceText;
    public required SceneObject priceSoftIcon, priceHardIcon, adsIcon, clockIcon, checkIcon;
    public required IAPBuyButton iapBuyButton;
    /// <summary>Names of button styles in the theme.</summary>
    public PaintKey freePriceImage = "button.primary", normalPriceImage = "button.price", lockedPriceImage = "tag";

    public Colour shortColour;

    /// <summary>The element beside which hints are shown.</summary>
    public Rect PurchaseButtonRT => buyButton.Rect;

    /// <summary>For daily products the table's price is per piece.</summary>
    public int Price => TodaysReward is { } today ? shopProduct.price * today.Reward.CalcRewardItemsCount() : shopProduct.price;

    (bool IsTaken, Reward Reward)? TodaysReward =>
        Category == ShopCategory.Everyday && UserProfile.EverydayProducts.TryGetValue(ProductId, out var today) ? today : null;

    protected override void OnCreated() => buyButton.Clicked += OnCardClick;

    /// <summary>Disables the buttons until the dialog has handled the click.</summary>
    public void OnCardClick()
    {
        buyButton.Interactable = iapBuyButton.Button.Interactable = false;
        UpdateAffordability();
        onCardClick?.Invoke(this);
    }

    public void OnCardClickHandled()
    {
        buyButton.Interactable = buyButton.Rect.Paint != lockedPriceImage;
        iapBuyButton.UpdateInteractability();
        UpdateAffordability();
    }

    void PriceSetup(ShopProduct product)
    {
        var isInMoney = product.priceType == PurchasePriceType.InApp;
        (buyButton.Object.Active, iapBuyButton.Object.Active) = (!isInMoney, isInMoney);
        adsIcon.Active = false;
        switch (product.priceType)
        {
            case var _ when product.Currency != null:
                SetupBuyButton(TodaysReward is { IsTaken: true } ? CardState.Locked : Price < 1 ? CardState.Free : CardState.Normal);
                break;
            case PurchasePriceType.Time: UpdateForFreeProduct(); break;
            case PurchasePriceType.InApp: iapBuyButton.Init(product, null); break;
            default: SetupBuyButton(CardState.Free); break;
        }
    }

    public void SetupBuyButton(CardState state)
    {
        buyButton.Interactable = state != CardState.Locked;
        buyButton.Rect.Paint = state switch { CardState.Free => freePriceImage, CardState.Locked => lockedPriceImage, _ => normalPriceImage };
        priceSoftIcon.Active = state == CardState.Normal && shopProduct.Currency == RewardItemType.Soft;
        priceHardIcon.Active = state == CardState.Normal && shopProduct.Currency == RewardItemType.Hard;
        clockIcon.Active = state == CardState.Locked && PriceType == PurchasePriceType.Time;
        checkIcon.Active = state == CardState.Locked && PriceType != PurchasePriceType.Time;
        priceText.Value = state switch
        {
            CardState.Free => Localization.Instance.Get("shop_free_product_button"),
            CardState.Locked => Localization.Instance.Get("shop_product_retrieved"),
            _ => $"{Price}",
        };
        // Units of time stay in lower case.
        priceText.Capitals = state == CardState.Free;
        UpdateAffordability();
    }

    /// <summary>Colours the price if the player cannot pay it. The button stays enabled, since text on a grey one would be hard to read.</summary>
    public void UpdateAffordability()
    {
        var isShort = buyButton.Interactable && buyButton.Rect.Paint == normalPriceImage && shopProduct.Currency is { } currency
            && !UserProfile.HasEnoughResource(currency, Price);
        priceText.Colour = isShort ? shortColour : default;
    }
}
