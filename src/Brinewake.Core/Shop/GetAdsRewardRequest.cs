/*
 * Pays out for a watched advertisement, either directly from a reward tag or through a shop
 * product. The tag field therefore holds a reward tag in the first case and a product id in the
 * second. Both ways end in Grant, which generates the reward and adds it to the profile.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

/// <summary>Grants the reward for a watched advertisement. A shop product can be had this way once per restock time.</summary>
public sealed class GetAdsRewardRequest(string tag, RewardsWindow.TagCategory tagCategory) : ProfileRequest("AdsRewardRequest")
{
    [JsonProperty("tag")] public string tag = tag;
    [JsonProperty("tag_category")] public RewardsWindow.TagCategory tagCategory = tagCategory;

    [JsonConstructor] GetAdsRewardRequest() : this("", default) { }

    /// <summary>
    /// An unlisted category gets an empty response, and nothing is granted.
    /// </summary>
    public override BaseResponse Execute(SimulatorProfileContainer container) => tagCategory switch
    {
        RewardsWindow.TagCategory.RewardTag => Grant(container.profile, tag, RewardSourceTag.Ads),
        RewardsWindow.TagCategory.ShopProduct => GrantProduct(container.profile),
        _ => new BaseRewardResponse(),
    };

    static BaseRewardResponse Grant(ServerProfileData profile, string rewardTag, params RewardSourceTag[] sources)
    {
        var reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(rewardTag), profile);
        profile.AddReward(reward, sources);
        return new BaseRewardResponse { reward = reward };
    }

    BaseResponse GrantProduct(ServerProfileData profile)
    {
        if (!ShopContentList.TryGetValue(tag, out var product)) return Refuse("Product not found");
        // Has to come before Grant, which already changes the profile.
        if (!profile.IsRewardForAdsAvailable(tag)) return Refuse("Ads product not available");
        var answer = Grant(profile, product.rewardTag, RewardSourceTag.Ads, RewardSourceTag.Shop);
        // The next time is worked out from the product's entry in freeProductsLastGet, or from 0
        // if there is none. It is set after the grant, so a refused request starts no wait.
        profile.AddAdsRestockTime(tag, product.NextAdTime(profile.freeProductsLastGet?.GetValueOrDefault(tag) ?? 0));
        ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.GetAdsItem, 0, 0);
        return answer;
    }
}
