/*
 * Keeps a counter for each kind of rewarded advertisement and one shared table of restock times,
 * and leaves the counting rules to AdAllowance. A counter of 0 has two meanings: with a restock
 * time still ahead the kind is used up for now, otherwise a new round can start. Advertisements
 * after battles follow a separate rule, based on wins and on the player's cohort day.
 */
namespace Brinewake.Core.Shop;

/// <summary>Counts advertisements watched for a reward, and when the next ones are offered.</summary>
public sealed class AdsData
{
    public const string SkirmishStreakSaveId = "skirmish_streak_save";
    public const string SkirmishEnemyChangeId = "skirmish_enemy_change";
    public const string SkirmishChestSaveId = "skirmish_chest";
    public const string RepairShipId = "repair_ship";
    public const string RefreshEverydayShopCategoryId = "refresh_everyday_shop_category";

    /// <summary>
    /// Holds the time, on the clock of Utils.GetCurrentTime, at which each kind opens again. An id
    /// without an entry counts as ended.
    /// </summary>
    public Dictionary<string, long> restockAds = [];
    public int skirmishChestAdsUsed, skirmishStreakAdsUsed, skirmishEnemyChangedAdsUsed, repairShipAdsUsed, refreshEverydayShopCategoryAdsUsed;
    public bool FirstBattleInterstitialShow = true;
    public int WinsCounter;
    public bool lastBattleAdsIsShowed, adsInfoIsShown;

    public AdsData() { }

    /// <summary>
    /// The table is copied, so later changes here do not reach the server object. The wins counter
    /// and the flags are not taken from it and keep their initial values.
    /// </summary>
    public AdsData(ServerAdsData ads)
    {
        restockAds = new(ads.restockAds ?? []);
        skirmishChestAdsUsed = ads.skirmishChestAdsUsed;
        skirmishStreakAdsUsed = ads.skirmishStreakAdsUsed;
        skirmishEnemyChangedAdsUsed = ads.skirmishEnemyChangedAdsUsed;
        repairShipAdsUsed = ads.repairShipAdsUsed;
        refreshEverydayShopCategoryAdsUsed = ads.refreshEverydayShopCategoryAdsUsed;
    }

    public static long CohortDay => UserProfile.GetCohortDay();
    public static bool InterstitialNeedShow => CohortDay >= GameParameters.InterstitialStartDay && UserProfile.Instance.isTutorialEnded;
    /// <summary>
    /// The flag picks the threshold: if the first advertisement needs 3 wins and later ones 5, a
    /// player with 4 wins qualifies just while the flag is true.
    /// </summary>
    public bool NeedShowBattleEndAd =>
        InterstitialNeedShow
        && WinsCounter >= (FirstBattleInterstitialShow ? GameParameters.InterstitialFirstBattleWins : GameParameters.InterstitialBattleWins);

    public bool HasRestockTime(string id) => restockAds.ContainsKey(id);
    public long GetRestockTime(string id) => restockAds.GetValueOrDefault(id);
    public void AddRestockTime(string id, long time) => restockAds[id] = time;
    public bool RestockTimeEnds(string id) => AdAllowance.Ended(restockAds, id);

    /// <summary>
    /// Count changes both the table and the counter passed by reference. With a limit of 3 the
    /// counter goes 1, 2, 0, and the kind then stays closed until the time set by the first view.
    /// </summary>
    public void IncreaseSkirmishChestAdsUsed() => AdAllowance.SkirmishChest.Count(restockAds, ref skirmishChestAdsUsed);
    public void IncreaseSkirmishStreakAdsUsed() => AdAllowance.SkirmishStreakSave.Count(restockAds, ref skirmishStreakAdsUsed);
    public void IncreaseSkirmishEnemyChangeAdsUsed() => AdAllowance.SkirmishEnemyChange.Count(restockAds, ref skirmishEnemyChangedAdsUsed);
    public void IncreaseAdsUsed(string id, ref int counter, int limit, int cooldownSeconds) =>
        new AdAllowance(id, limit, cooldownSeconds).Count(restockAds, ref counter);

    public void Clear()
    {
        restockAds.Clear();
        skirmishChestAdsUsed = skirmishStreakAdsUsed = skirmishEnemyChangedAdsUsed = repairShipAdsUsed =
            refreshEverydayShopCategoryAdsUsed = WinsCounter = 0;
        FirstBattleInterstitialShow = true;
        lastBattleAdsIsShowed = adsInfoIsShown = false;
    }
}
