namespace Brinewake.Lobby.Shop;

/// <summary>What it costs, and what the player may do with it now.</summary>
public sealed partial class ShopCard
{
    public enum CardState { Normal, Free, Locked }

    public required Button buyButton;
    public required Text priceText;
    public required SceneObject priceSoftIcon, priceHardIcon, adsIcon, clockIcon, checkIcon;
    public required IAPBuyButton iapBuyButton;
    /// <summary>Grounds of the button.</summary>
    public string freePriceImage = "button.primary", normalPriceImage = "button.price", lockedPriceImage = "tag";

    public Colour shortColour;

    /// <summary>Hints are shown beside it.</summary>
    public Rect PurchaseButtonRT => buyButton.Rect;

    /// <summary>Products of the day have a price for each piece.</summary>
    public int Price => TodaysReward is { } today ? shopProduct.price * today.Reward.CalcRewardItemsCount() : shopProduct.price;

    (bool IsTaken, Reward Reward)? TodaysReward =>
        Category == ShopCategory.Everyday && UserProfile.EverydayProducts.TryGetValue(ProductId, out var today) ? today : null;

    protected override void OnCreated() => buyButton.Clicked += OnCardClick;

    /// <summary>One press is enough until the dialog has dealt with it.</summary>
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
        // Units of time are small letters.
        priceText.Capitals = state == CardState.Free;
        UpdateAffordability();
    }

    /// <summary>What the player cannot pay now is seen before he presses. On a grey button nobody could read it.</summary>
    public void UpdateAffordability()
    {
        var isShort = buyButton.Interactable && buyButton.Rect.Paint == normalPriceImage && shopProduct.Currency is { } currency
            && !UserProfile.HasEnoughResource(currency, Price);
        priceText.Colour = isShort ? shortColour : default;
    }
}
