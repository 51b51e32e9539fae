/*
 * Takes a card from click to reward. OnCardClick stores it in selectedCard, which blocks further
 * clicks, and then asks for confirmation, plays a video or buys at once. PurchaseItem charges game
 * currency and asks the server, or hands over to the store dialog; both routes meet in
 * OnPurchaseComplete. Every route that ends must call ResetSelectedCard, or ForgetSelectedCard if
 * the card is about to be destroyed, as otherwise the shop accepts no more clicks.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>The part for purchases, from the click on a card to the reward. Only one can be under way.</summary>
public sealed partial class ShopDialog
{
    const string Purpose = "Shop purchase", NotEnough = "description_resourse_tips_not_enough_";

    /// <summary>
    /// Null means that no purchase is under way.
    /// </summary>
    ShopCard? selectedCard;

    void OnCardClick(ShopCard card)
    {
        // A question must not cover the reward of the last purchase, which may be opening.
        if (selectedCard != null || DialogController.DialogChanging)
        {
            // Another card is released at once. A repeated click on the selected card is ignored,
            // since ResetSelectedCard will release it when its purchase ends.
            if (selectedCard != card) card.OnCardClickHandled();
            return;
        }
        // Set before the branches because their callbacks rely on it. A price of 0 in Hard still
        // asks, while 0 in another currency falls through. A timed gift that is already due fails
        // IsAdsCanBeShown and so reaches PurchaseItem.
        selectedCard = card;
        // Gems are rare, so the player is asked even if a product costs none.
        if (card.Product.Currency is { } currency && (card.Price != 0 || currency == RewardItemType.Hard)) AskToPay(card, currency);
        else if (card.PriceType == PurchasePriceType.Time && IsAdsCanBeShown(card)) ShowAdsFor(card);
        else if (card.PriceType == PurchasePriceType.Free) ResetSelectedCard();
        else PurchaseItem(card);
    }

    void AskToPay(ShopCard card, RewardItemType currency)
    {
        if (!UserProfile.HasEnoughResource(currency, card.Price)) ExplainShortage(card, currency);
        else modalWindow.ShowConfirmOffer(OnConfirmPurchase, OnDeclinePurchase, card.GetConfirmationText(), card.RewardSummary, currency, card.Price);
    }

    void ExplainShortage(ShopCard card, RewardItemType currency)
    {
        popupHintMessage.Show(Localization.Instance.Get("title_resourse_tips_not_enough"),
            Localization.Instance.Get(NotEnough + Utils.WriteEnum(currency)), card.PurchaseButtonRT,
            () => GoToCategory(SellerOf(currency)), "", true);
        popupHintMessage.SetupButton("go_to_shop_button", RewardItemType.Null, 0);
        // If the hint is showing, the card stays selected until it is hidden; if it did not
        // appear, no hide callback can be expected, so the card is released here.
        if (popupHintMessage.Object.Active) popupHintMessage.HideCallback = ResetSelectedCard;
        else ResetSelectedCard();
    }

    static ShopCategory SellerOf(RewardItemType currency) => currency switch
    {
        RewardItemType.Hard => ShopCategory.Hard,
        RewardItemType.CaptainMedals => ShopCategory.Medals,
        _ => ShopCategory.Soft,
    };

    void OnConfirmPurchase()
    {
        modalWindow.Close();
        // The selection can be gone by now, because a reload of the daily products clears it.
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

    /// <summary>Called when a new day has removed the card while the player was being asked.</summary>
    void ForgetSelectedCard()
    {
        // Unlike ResetSelectedCard, this does not call back into the card, which the caller
        // destroys next.
        selectedCard = null;
        if (modalWindow.IsOpened) modalWindow.Close();
    }

    void PurchaseItem(ShopCard card)
    {
        World.Log.Info($"product: {card.ProductId}, product.priceType: {card.PriceType}");
        if (card.PriceType == PurchasePriceType.InApp)
        {
            BuyInStore(card);
            return;
        }
        // The currency is charged before the server is asked. A product without a currency skips
        // the charge, and a failed charge ends the purchase with an offer to buy more.
        if (card.Product.Currency is { } currency && !UserProfile.TryCharge(currency, card.Price, Purpose, card.ProductId))
        {
            ResetSelectedCard();
            if (currency == RewardItemType.Hard) modalWindow.ShowOfferToBuyHard(GotoHardCategory);
            else modalWindow.ShowOfferToBuySoft(GotoSoftCategory);
            return;
        }
        waitingScreen.EnableSneaky();
        ServerConnection.PurchaseItem(card.ProductId, reward => OnPurchaseComplete(card, reward, null));
        MarkTaken(card);
    }

    static void MarkTaken(ShopCard card)
    {
        // The lookup keeps a product that is no longer among today's from being added to the
        // dictionary. Only the first value of the entry changes; its reward is kept.
        if (card.Category == ShopCategory.Everyday && UserProfile.EverydayProducts.TryGetValue(card.ProductId, out var today))
            UserProfile.EverydayProducts[card.ProductId] = (true, today.Reward);
    }

    void BuyInStore(ShopCard card)
    {
        // The discounted product is bought, but the card's own id is passed along for the record.
        // Declining just releases the card.
        DialogController.BuyInStore(card.Product.GetDiscounted(), card.iapBuyButton.ShownPrice, (reward, additionalRewards) =>
        {
            GlobalEventManager.SendEvent(card.Category == ShopCategory.SpecialOffer
                ? GlobalEvents.OfferPurchaseComplete : GlobalEvents.ShopPurchaseComplete);
            UserProfile.DisableOfferTrial(card.ProductId);
            OnPurchaseComplete(card, reward, additionalRewards);
        }, ResetSelectedCard, card.ProductId);
    }

    void OnPurchaseComplete(ShopCard card, Reward reward, List<RewardAdditionalData>? additionalRewards)
    {
        waitingScreen.Disable();
        // Only a daily product that yields nothing but resources takes the quick route; extra
        // rewards or other items need the full presentation.
        var isAmount = card.Category == ShopCategory.Everyday && additionalRewards == null && !reward.HasNonResourceItems();
        if (isAmount) quickRewardHandler.HandleInstantWithPartsReward(reward);
        else rewardPresenter.ShowDefaultLogicReward(reward, additionalRewards);
        // The timer is set before the card is updated below, so that the update can see the new
        // waiting time.
        if (card.Product.IsFree) UserProfile.SetFreeProductTimer(card.ProductId);
        // The daily products may have been loaded again meanwhile, with new cards that do not know about this purchase.
        MarkTaken(card);
        // Found by id because a reload may have replaced the card that was clicked; null if the
        // product is no longer in the shop.
        var shown = products.Find(other => other.ProductId == card.ProductId);
        if (card.PriceType == PurchasePriceType.Time) shown?.UpdateForFreeProduct();
        else if (card.Category == ShopCategory.Everyday) shown?.SetupBuyButton(ShopCard.CardState.Locked);
        GlobalEventManager.SendEvent(GlobalEvents.ShopPurchaseComplete);
        ResetSelectedCard();
    }
}
