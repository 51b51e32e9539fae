/*
 * Sends the player's shop, offer and partner actions to the server as requests and carries the
 * answers into UserProfile.Instance. Ask hands a typed answer to its lambda, which converts the
 * data, updates the profile and passes the result to the caller's callback. Tell is used where no
 * answer is needed, so those methods leave the local profile as it is. Rewards go through
 * RewardOf, labelled with the source they came from.
 */
namespace Brinewake.Core.Server;

/// <summary>The shop, offers, sales, and partners who pay in gems. Rewards are added to the profile by the code that shows them.</summary>
public sealed partial class ServerConnection
{
    /// <param name="forceUpdate">Renews the products before the day is over, in return for an advertisement.</param>
    public static void GetEverydayProducts(string[] productIds, bool forceUpdate, Action<Dictionary<string, (bool IsTaken,
        Reward Reward)>> callback) =>
        Ask(new GetEverydayProductsRequest(productIds, forceUpdate), (GetEverydayProductsResponse answer) =>
        {
            // A product that the answer reports as not taken loses its noted time, before the
            // callback reads the profile. Products missing from the answer keep theirs.
            foreach (var (id, product) in answer.rewards) if (!product.Item1) UserProfile.Instance.freeProductsLastGet.Remove(id);
            callback(answer.rewards.ToDictionary(product => product.Key,
                product => (product.Value.Item1, RewardOf(product.Value.Item2, Reward.Source.Shop)!)));
        });

    public static void PurchaseItem(string productId, Action<Reward> callback) =>
        Ask(new ShopPurchaseItemRequest(productId), (ShopPurchaseItemResponse answer) =>
        {
            // The callback has to run first: if the server's time were stored before it, the
            // screens would overwrite it with their own. Without a takenTime, whatever they noted
            // stays.
            callback(RewardOf(answer.reward, Reward.Source.Shop)!);
            // The screens have noted the time of the answer, which is later.
            if (answer.takenTime is { } time) UserProfile.Instance.freeProductsLastGet[productId] = time;
        });

    /// <summary>Called after an advertisement has been watched to its end.</summary>
    public static void GetAdsReward(string productId, RewardsWindow.TagCategory rewardTag, Action<Reward> callback) =>
        Claim(new GetAdsRewardRequest(productId, rewardTag), Reward.Source.Ads, callback);

    // ---- purchases with real money

    /// <param name="callback">Receives the reward, chests to show after it, and whether this was the first purchase of its kind.</param>
    public static void IAPClaimProduct(string productId, Action<Reward?, List<RewardAdditionalData>?, bool> callback) =>
        Ask(new IAPSuccesfulPurchaseRequest(productId,
            ShopContentList.TryGetValue(productId, out var product) ? product.androidId : productId), (IAPSuccesfulPurchaseResponse answer) =>
        {
            // A sale that the profile doesn't know gives null and is skipped. Sales and offer are
            // updated before the callback, so its code already sees them as used.
            foreach (var sale in answer.usedSales) UserProfile.GetSaleData(sale)?.Use();
            // An answer without an adaptive offer clears the one in the profile.
            UserProfile.Instance.shipAdaptiveOfferData = answer.shipAdaptiveOffer?.ToClientData();
            callback(RewardOf(answer.reward, Reward.Source.IAP),
                answer.additionalRewards?.ConvertAll(ServerDataConverter.ConvertAdditionalReward), answer.firstTimePurchase);
        });

    /// <summary>
    /// The purchases in the profile are updated from the server's answer, not from the arguments.
    /// The caller gets no callback.
    /// </summary>
    public static void IAPSaveProductData(string shopId, string productId, string price) =>
        Ask(new IAPSavePurchaseRequest(shopId, productId, price), (IAPSavePurchaseResponse answer) =>
            UserProfile.Instance.UpdatePurchases(ServerDataConverter.ConvertPurchaseData(answer.purchases)));

    public static void ActivateSales(List<(string Sale, string Trigger, long End)> salesData) => Tell(new SalesStartedRequest(salesData));
    public static void EndActiveSales(List<string> sales) => Tell(new SalesEndedRequest(sales));
    public static void RemoveOutdatedSales(List<string> sales) => Tell(new SalesRemoveOutdatedRequest(sales));

    // ---- ships on trial

    public static void EnableOfferTrial(string offerId, Action? callback) =>
        Ask(new TrialOfferActivationRequest(offerId), (TrialOfferActivationResponse answer) =>
        {
            var profile = UserProfile.Instance;
            var ship = Board(answer.ship!, answer.shipEquipment!, profile);
            var slot = ServerDataConverter.ConvertLimitedSlot(answer.limitedSlot!);
            profile.limitedShipyard.AddSlot(slot);
            // Assigns a new collection with the ship's id at the end, so code that holds the
            // earlier one doesn't see the addition. The used offers below work the same way.
            profile.shipyard = [.. profile.shipyard, ship.id];
            profile.limitedShipyard.usedOffers = [.. profile.limitedShipyard.usedOffers, slot.relatedOfferId];
            // Comes last, so that the callback finds the ship, her limited slot and the used offer
            // in the profile.
            callback?.Invoke();
        });

    public static void DisableOfferTrial(string offerId) => Tell(new TrialOfferDeactivationRequest(offerId));

    // ---- partners

    public static void GetTapjoyReward(string currencyName, int amount, Action<Reward> callback) =>
        Claim(new GetTapjoyRewardRequest(currencyName, amount), Reward.Source.Tapjoy, callback);

    /// <summary>
    /// The id that is noted comes from the answer, not from the transaction passed in.
    /// </summary>
    public static void AddScutiTransaction(ScutiTransaction transaction) =>
        Ask(new ScutiAddTransactionRequest(transaction), (ScutiAddTransactionResponse answer) =>
            UserProfile.Instance.scutiTransactions.Add(answer.transactionId ?? ""));

    public static void ConsumeScutiTransaction(string transactionId, Action<Reward?> callback) =>
        Ask(new ScutiConsumeTransactionRequest(transactionId), (BaseRewardResponse answer) =>
            callback(RewardOf(answer.reward, Reward.Source.ScutiShop)));
}
