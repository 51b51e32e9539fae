/*
 * Counts the advertisements a player has watched for each purpose and keeps restock times by id.
 * The counting methods leave limits and cooldowns to AdAllowance, handing it the shared restockAds
 * and a counter by reference. The dictionary may be null, so reads allow for that and writes
 * create it first.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

public sealed class ServerAdsData
{
    [JsonProperty("restock_ads")] public Dictionary<string, long>? restockAds = [];
    [JsonProperty("skirmish_streak_ads_used")] public int skirmishStreakAdsUsed;
    [JsonProperty("skirmish_enemy_change_ads_used")] public int skirmishEnemyChangedAdsUsed;
    [JsonProperty("skirmish_chest_ads_used")] public int skirmishChestAdsUsed;
    [JsonProperty("repair_ship_ads_used")] public int repairShipAdsUsed;
    [JsonProperty("refresh_everyday_shop_category_ads_used")] public int refreshEverydayShopCategoryAdsUsed;

    public ServerAdsData() { }

    public ServerAdsData(AdsData ads)
    {
        // A new dictionary, so restock times added here don't change the source object.
        restockAds = new(ads.restockAds);
        skirmishStreakAdsUsed = ads.skirmishStreakAdsUsed;
        skirmishEnemyChangedAdsUsed = ads.skirmishEnemyChangedAdsUsed;
        skirmishChestAdsUsed = ads.skirmishChestAdsUsed;
        repairShipAdsUsed = ads.repairShipAdsUsed;
        refreshEverydayShopCategoryAdsUsed = ads.refreshEverydayShopCategoryAdsUsed;
    }

    public bool HasRestockTime(string id) => restockAds?.ContainsKey(id) == true;
    /// <summary>
    /// An unknown id gives 0; HasRestockTime tells that apart from a stored 0.
    /// </summary>
    public long GetRestockTime(string id) => restockAds?.GetValueOrDefault(id) ?? 0;
    public void AddRestockTime(string id, long time) => (restockAds ??= [])[id] = time;
    public bool RestockTimeEnds(string id) => AdAllowance.Ended(restockAds, id);

    public void IncreaseSkirmishStreakAdsUsed() => AdAllowance.SkirmishStreakSave.Count(restockAds ??= [], ref skirmishStreakAdsUsed);
    public void IncreaseSkirmishEnemyChangeAdsUsed() => AdAllowance.SkirmishEnemyChange.Count(restockAds ??= [], ref skirmishEnemyChangedAdsUsed);
    public void IncreaseSkirmishChestAdsUsed() => AdAllowance.SkirmishChest.Count(restockAds ??= [], ref skirmishChestAdsUsed);
    /// <summary>
    /// For a limit and cooldown chosen by the caller, who also owns the counter.
    /// </summary>
    public void IncreaseAdsUsed(string id, ref int counter, int limit, int cooldownSeconds) =>
        new AdAllowance(id, limit, cooldownSeconds).Count(restockAds ??= [], ref counter);

    /// <summary>Counts a watched advertisement; false if the limit is exceeded.</summary>
    internal bool TryUse(AdAllowance window, ref int used)
    {
        // The check comes before the count, so a refused advertisement leaves the counter and
        // restock times as they were.
        if (!window.IsOpen(restockAds, used)) return false;
        window.Count(restockAds ??= [], ref used);
        return true;
    }

    /// <summary>
    /// Resets the five counters together with the restock times, since AdAllowance works from both.
    /// </summary>
    public void Clear()
    {
        restockAds = [];
        skirmishStreakAdsUsed = skirmishEnemyChangedAdsUsed = skirmishChestAdsUsed = repairShipAdsUsed = refreshEverydayShopCategoryAdsUsed = 0;
    }
}
