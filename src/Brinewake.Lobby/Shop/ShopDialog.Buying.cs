namespace Brinewake.Lobby.Shop;

/// <summary>From the press on a card to the reward. One purchase at a time.</summary>
public sealed partial class ShopDialog
{
    const string Purpose = "Shop purchase", NotEnough = "description_resourse_tips_not_enough_";

    ShopCard? selectedCard;

    void OnCardClick(ShopCard card)
    {
        if (selectedCard != null)
        {
            if (selectedCard != card) card.OnCardClickHandled();
            return;
        }
        selectedCard = card;
        var price = card.Price;
        switch (card.PriceType)
        {
            case PurchasePriceType.Soft when price != 0:
                if (UserProfile.Instance.softCash < price) ExplainShortage(card, "soft", GotoSoftCategory);
                else modalWindow.ShowConfirmOffer(OnConfirmPurchase, OnDeclinePurchase, card.GetConfirmationText(), card.RewardSummary, RewardItemType.Soft, price);
                break;
            case PurchasePriceType.Hard:
                if (UserProfile.Instance.hardCash < price) ExplainShortage(card, "hard", GotoHardCategory);
                else modalWindow.ShowConfirmOffer(OnConfirmPurchase, OnDeclinePurchase, card.ProductName, card.RewardSummary, RewardItemType.Hard, price);
                break;
            case PurchasePriceType.Time when IsAdsCanBeShown(card): ShowAdsFor(card); break;
            case PurchasePriceType.Free: ResetSelectedCard(); break;
            default: PurchaseItem(card); break;
        }
    }

    void ExplainShortage(ShopCard card, string currency, Action goThere)
    {
        popupHintMessage.Show(Localization.Instance.Get("title_resourse_tips_not_enough"), Localization.Instance.Get(NotEnough + currency), card.PurchaseButtonRT, goThere, "", true);
        popupHintMessage.SetupButton("go_to_shop_button", RewardItemType.Null, 0);
        popupHintMessage.HideCallback = ResetSelectedCard;
    }

    void OnConfirmPurchase()
    {
        modalWindow.Close();
        if (selectedCard != null) PurchaseItem(selectedCard);
    }

    void OnDeclinePurchase()
    {
        ResetSelectedCard();
        modalWindow.Close();
    }

    void ResetSelectedCard()
    {
        selectedCard?.OnCardClickHandled();
        selectedCard = null;
    }

    /// <summary>A new day has taken the card away while the player was asked.</summary>
    void ForgetSelectedCard()
    {
        selectedCard = null;
        if (modalWindow.IsOpened) modalWindow.Close();
    }

    void PurchaseItem(ShopCard card)
    {
        World.Log.Info($"product: {card.ProductId}, product.priceType: {card.PriceType}");
        var price = card.Price;
        switch (card.PriceType)
        {
            case PurchasePriceType.Soft when UserProfile.Instance.softCash < price:
                ResetSelectedCard();
                modalWindow.ShowOfferToBuySoft(GotoSoftCategory);
                break;
            case PurchasePriceType.Hard when UserProfile.Instance.hardCash < price:
                ResetSelectedCard();
                modalWindow.ShowOfferToBuyHard(GotoHardCategory);
                break;
            case PurchasePriceType.InApp: BuyInStore(card); break;
            default:
                if (card.PriceType == PurchasePriceType.Soft) UserProfile.ChargeSoftCash(price, Purpose, card.ProductId);
                else if (card.PriceType == PurchasePriceType.Hard) UserProfile.ChargeHardCash(price, Purpose, card.ProductId);
                waitingScreen.EnableSneaky();
                ServerConnection.PurchaseItem(card.ProductId, reward => OnPurchaseComplete(card, reward, null));
                MarkTaken(card);
                break;
        }
    }

    static void MarkTaken(ShopCard card)
    {
        if (card.Category == ShopCategory.Everyday && UserProfile.EverydayProducts.TryGetValue(card.ProductId, out var today)) UserProfile.EverydayProducts[card.ProductId] = (true, today.Reward);
    }

    void BuyInStore(ShopCard card)
    {
        DialogController.BuyInStore(card.Product.GetDiscounted(), card.iapBuyButton.ShownPrice, (reward, additionalRewards) =>
        {
            GlobalEventManager.SendEvent(card.Category == ShopCategory.SpecialOffer ? GlobalEvents.OfferPurchaseComplete : GlobalEvents.ShopPurchaseComplete);
            UserProfile.DisableOfferTrial(card.ProductId);
            OnPurchaseComplete(card, reward, additionalRewards);
        }, ResetSelectedCard, card.ProductId);
    }

    void OnPurchaseComplete(ShopCard card, Reward reward, List<RewardAdditionalData>? additionalRewards)
    {
        waitingScreen.Disable();
        var isAmount = card.Category == ShopCategory.Everyday && additionalRewards == null && !reward.HasNonResourceItems();
        if (isAmount) quickRewardHandler.HandleInstantWithPartsReward(reward);
        else rewardPresenter.ShowDefaultLogicReward(reward, additionalRewards);
        if (card.Product.IsFree) UserProfile.SetFreeProductTimer(card.ProductId);
        // The list of the day may have arrived once more on the way, with new cards and without this purchase.
        MarkTaken(card);
        var shown = products.Find(other => other.ProductId == card.ProductId);
        if (card.PriceType == PurchasePriceType.Time) shown?.UpdateForFreeProduct();
        else if (card.Category == ShopCategory.Everyday) shown?.SetupBuyButton(ShopCard.CardState.Locked);
        GlobalEventManager.SendEvent(GlobalEvents.ShopPurchaseComplete);
        UpdateCards();
        UpdateCategories();
        ResetSelectedCard();
    }
}
