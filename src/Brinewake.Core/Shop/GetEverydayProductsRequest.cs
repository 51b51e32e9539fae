/*
 * Serves the day's products from the profile, and draws a new set when forced, when none is stored
 * or when the refresh time has come. The set is saved in the profile, so repeated requests get the
 * same rewards, and the product ids sent matter just when a new set is drawn.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

/// <summary>Returns today's products. They are chosen once a day, and again for an advertisement.</summary>
public sealed class GetEverydayProductsRequest(string[] productIds, bool forceUpdate) : ProfileRequest("GetEverydayProductsRequest")
{
    /// <summary>
    /// Limits the draws for one product, the first included, so the search ends even if the player
    /// owns all the gear it can give.
    /// </summary>
    const int MostDrawn = 50;

    [JsonProperty("product_ids")] public string[] productIds = productIds;
    [JsonProperty("force_update")] public bool forceUpdate = forceUpdate;

    [JsonConstructor] GetEverydayProductsRequest() : this([], false) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, ads) = (container.profile, container.profile.adsData);
        // TryUse takes the counter by reference, so it is reached for forced updates alone and an
        // ordinary request uses up no advertisement.
        if (forceUpdate && !ads.TryUse(AdAllowance.EverydayProducts, ref ads.refreshEverydayShopCategoryAdsUsed))
            return Refuse("GetEverydayProductsRequest ads refresh error. Ads on cooldown.");
        if (forceUpdate || IsDue(profile.productsInfo)) GenerateNewEverydayProducts(profile);
        return new GetEverydayProductsResponse { rewards = profile.productsInfo.everydayProducts! };
    }

    static bool IsDue(ProductsInfo shop) => shop.everydayProducts is not { Count: > 0 } || Utils.GetTimeLeft(shop.everydayProductsRefreshTime) < 1;

    void GenerateNewEverydayProducts(ServerProfileData profile)
    {
        // The new set replaces the old one before it is filled, so nothing from the previous day
        // remains.
        var products = profile.productsInfo.everydayProducts = [];
        foreach (var id in productIds)
        {
            // Unknown ids and products not available at the player's level are passed over, so the
            // answer can be shorter than the request.
            if (!ShopContentList.TryGetValue(id, out var product) || !product.IsAvailableForUser(profile.level)) continue;
            var reward = Draw(product, profile);
            // Draws again while the reward is a single piece of gear that the player owns. After
            // 50 draws the last one is kept, owned or not.
            for (var drawn = 1; drawn < MostDrawn && IsOwned(reward, profile); drawn++) reward = Draw(product, profile);
            if (reward.IsEmpty()) continue;
            // False marks the product as not bought yet.
            products.Add(id, new(false, reward));
            profile.productsInfo.freeProductsLastGet?.Remove(id);
        }
        // Adding the time left in the day puts the refresh at the change of day, not a full day
        // after this request.
        profile.productsInfo.everydayProductsRefreshTime = Utils.GetCurrentTime() + Utils.GetNextDayTimeLeft();
    }

    static ServerReward Draw(ShopProduct product, ServerProfileData profile) =>
        RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(product.rewardTag), profile,
            addAltRewardsAboveFragmentsLimit: !GameParameters.isCompensationForFragmentsEnabled, generateCompensation: false);

    /// <summary>Gear that the player already has would be a useless offer.</summary>
    static bool IsOwned(ServerReward reward, ServerProfileData profile) =>
        reward.shipGear is [var piece] && profile.shipGear.Any(mine => mine.templateId == piece.templateId);
}
