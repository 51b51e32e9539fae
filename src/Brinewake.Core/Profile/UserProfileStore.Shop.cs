/*
 * Decides what the shop can sell or give for nothing, and keeps the times behind those answers in
 * the profile. The questions read Instance, ShopContentList and EverydayProducts; the last is
 * filled when the server answers UpdateEverydayProducts, so that call must come before products of
 * the day are judged. Offer timers move on when CheckOffersForDisplayingInShop runs, and each
 * change is sent to the server. Trial ships are told from owned ones by limitedShipyard, and sales
 * are kept in salesData under their id.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>Products, offers, trial ships and sales.</summary>
public sealed partial class UserProfileStore
{
    /// <summary>
    /// Returns before the answer is there: until the callback runs, EverydayProducts keeps its
    /// previous content. Code that needs the new products belongs in onProductsUpdated, which is
    /// called after they are stored.
    /// </summary>
    public void UpdateEverydayProducts(bool forceAdsUpdate, Action? onProductsUpdated = null)
    {
        string[] ids = [.. ShopContentList.AllFiltered(product => product.category == ShopCategory.Everyday).Select(product => product.id)];
        ServerConnection.GetEverydayProducts(ids, forceAdsUpdate, products =>
        {
            EverydayProducts = products;
            onProductsUpdated?.Invoke();
        });
    }

    /// <summary>
    /// The category alone is not enough, since the server picks from that category: the product
    /// must also be in its latest answer.
    /// </summary>
    public bool IsEverydayProduct(ShopProduct product) => product.category == ShopCategory.Everyday && EverydayProducts.ContainsKey(product.id);

    /// <summary>0 if it was never taken.</summary>
    public long GetFreeProductReceiveTime(string productId) => Instance.freeProductsLastGet.GetValueOrDefault(productId);

    /// <summary>Whether the shop has it for nothing now.</summary>
    public bool CanGetProductForFree(string productId)
    {
        // Unknown products, offers and products not on sale today are ruled out first, so the
        // rules below need not check for them.
        if (!ShopContentList.TryGetValue(productId, out var product) || product.IsOffer || !product.CanBeSellingToday()) return false;
        if (product.category == ShopCategory.Everyday && product.price == 0)
            return EverydayProducts.TryGetValue(productId, out var today) && !today.IsTaken;
        if (product.IsTapjoy) return !IsTapjoyShown;
        // The Currency case comes first, so priceType matters just for products without one. A
        // Time product never taken is free at once; otherwise its restock time must have run out.
        // Taken at 1000 with a RestockTime of 600, it is free again from 1600, when the time left
        // is 0.
        return product.priceType switch
        {
            _ when product.Currency != null => product.price < 1 && !IsGiftTaken(product),
            PurchasePriceType.Time => !Instance.freeProductsLastGet.ContainsKey(productId) || FreeProductTimeLeft(productId) <= 0,
            _ => false,
        };
    }

    public bool IsRewardForAdsAvailable(string id) => Instance.adsData.RestockTimeEnds(id);
    /// <summary>
    /// The next time is worked out from when the product was last received, or from 0 if it never
    /// was. The id must be in ShopContentList.
    /// </summary>
    public void MarkAdsAsSeed(string id) => Instance.adsData.AddRestockTime(id, ShopContentList.Get(id)!.NextAdTime(GetFreeProductReceiveTime(id)));

    public void UpdateShopContent(List<AbstractData>? items, long expirationTime)
    {
        // Null keeps the products already known, while the expiration time is replaced in either
        // case.
        shopContent = items ?? shopContent;
        shopUpdateTime = expirationTime;
    }

    public OfferTimer? GetOfferEndShowTimer(string offerId) => Instance.offersTimers.GetValueOrDefault(offerId);

    public void SetOfferEndShowTimestamp(string offerId, long timestamp, bool isExtraTime)
    {
        Instance.offersTimers[offerId] = new OfferTimer { timerEnds = timestamp, isLastChance = isExtraTime };
        // The whole dictionary is sent under one key, not just the changed timer, so it must be
        // updated first.
        ServerConnection.SetProfileAdditionalData(new Dictionary<string, string> { ["offers_show_time"] = JsonConvert.SerializeObject(Instance.offersTimers) });
    }

    public bool WasOfferBought(string offerId) => Instance.purchases.Any(purchase => purchase.shopId == offerId);
    /// <summary>Whether not to offer this again: it was bought once, or the player already owns the captain or ship it contains.</summary>
    public bool IsOfferSold(OfferSettings offer) => offer.singlePurchase && (WasOfferBought(offer.id) || OwnsThingOf(offer.id)) || IsGiftTaken(offer);

    /// <summary>
    /// A gift sold once counts as taken forever after its first receipt; other gifts count as taken
    /// for the current day.
    /// </summary>
    bool IsGiftTaken(OfferSettings offer) =>
        ShopContentList.TryGetValue(offer.id, out var product) && product.IsGift
            && (offer.singlePurchase && Instance.freeProductsLastGet.ContainsKey(offer.id) || IsGiftTaken(product));

    /// <summary>Gifts can be taken once a day. Those among the products of the day have their own mark.</summary>
    public bool IsGiftTaken(ShopProduct product) =>
        product.Currency != null && product.price < 1 && product.category != ShopCategory.Everyday
            && Utils.GetDate(GetFreeProductReceiveTime(product.id)).Date == Utils.GetCurrentDate().Date;

    /// <summary>
    /// One reward row the player already owns is enough. Borrowed ships are left out, so trying a
    /// ship does not make its offer count as sold.
    /// </summary>
    bool OwnsThingOf(string productId) =>
        ShopContentList.TryGetValue(productId, out var product) && RewardTemplateList.GetByTag(product.rewardTag).Any(row => row.type switch
        {
            RewardItemType.Captain => Instance.IsCaptainUnlocked(row.value),
            RewardItemType.Ship => Instance.ships.Exists(ship => ship.templateId == row.value && !IsShipTrial(ship.id)),
            _ => false,
        });

    /// <summary>Starts the timers of offers that stay in the shop, and their last chance afterwards.</summary>
    public void CheckOffersForDisplayingInShop()
    {
        foreach (var offer in OffersExtraList.Iterator)
        {
            var timer = GetOfferEndShowTimer(offer.id);
            // An offer passes through here at most twice. With stayInShopTime 100 and extra time
            // 50, a call at 1000 sets the end to 1100, and a call at 1150 sets it to 1200 as the
            // last chance. The isLastChance mark then keeps later calls from extending it again.
            if (timer == null && offer.stayInShopForever
                && OffersShowRulesTemplateList.GetRulesForOffer(offer.id).Any(rule => rule.CanTriggerOnlyOnce() && rule.CheckExcludeParamTriggers()))
                SetOfferEndShowTimestamp(offer.id, Utils.GetCurrentTime() + offer.stayInShopTime, false);
            else if (timer is { isLastChance: false } && timer.timerEnds < Utils.GetCurrentTime() && offer.stayInShopExtraTime > 0)
                SetOfferEndShowTimestamp(offer.id, Utils.GetCurrentTime() + offer.stayInShopExtraTime, true);
        }
    }

    /// <summary>Returns the borrowed ship.</summary>
    public void DisableOfferTrial(string offerId)
    {
        if (Instance.limitedShipyard.GetSlotByOffer(offerId) is not { } slot) return;
        if (Instance.GetShip(slot.shipId) is { } ship) Instance.RemoveShip(ship);
        // Runs after the removal, so that the replacement is picked from the ships that remain;
        // there must be at least one.
        if (Instance.activeShip == slot.shipId) Instance.activeShip = Instance.ships[0].id;
        Instance.limitedShipyard.RemoveSlot(offerId);
        ServerConnection.DisableOfferTrial(offerId);
        LobbyEventManager.SendEvent(LobbyEvents.OfferTrialEvent);
    }

    public bool IsShipTrial(string shipId) => Instance.limitedShipyard.IsShipTrial(shipId);

    public ShipData? GetFirstAvailableShip()
    {
        var ids = Instance.shipyard.Where(id => !string.IsNullOrEmpty(id)).ToArray();
        // Takes the first ship that is not on trial or still has trial battles left. If all trials
        // are used up, the first ship in the shipyard is returned anyway.
        return Instance.GetShip(ids.FirstOrDefault(id => Instance.limitedShipyard.GetSlotByShipId(id) is not { battlesLeft: < 1 })
            ?? ids.FirstOrDefault());
    }

    public SaleData? GetSaleData(string id) => Instance.salesData.GetValueOrDefault(id);
    public bool IsSaleUsed(string id) => GetSaleData(id) is { used: true };
    public void RemoveOutdatedSale(string saleId) => Instance.salesData.Remove(saleId);

    /// <summary>
    /// A timerEnds of 0 means that the sale has no end. A record without an active trigger is known
    /// but not active.
    /// </summary>
    public bool IsSaleActive(string id) =>
        GetSaleData(id) is { } sale && !string.IsNullOrEmpty(sale.activeTrigger) && (sale.timerEnds == 0 || sale.timerEnds > Utils.GetCurrentTime());

    public void ActivateSale(string saleId, string trigger, long timestamp)
    {
        // A known sale is changed in place, so its record is not swapped for a blank one.
        if (GetSaleData(saleId) is { } sale)
        {
            sale.timerEnds = timestamp;
            sale.ActivateTrigger(trigger);
        }
        else Instance.salesData[saleId] = new SaleData(timestamp, trigger);
    }
}
