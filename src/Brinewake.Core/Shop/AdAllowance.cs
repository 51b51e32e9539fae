namespace Brinewake.Core.Shop;

/// <summary>Limits how many advertisements of one kind can be watched before a waiting time.</summary>
public readonly record struct AdAllowance(string Id, int Limit, int CooldownSeconds)
{
    public static AdAllowance SkirmishStreakSave =>
        new(AdsData.SkirmishStreakSaveId, GameParameters.streakSaveAdsViewLimit, (int)GameParameters.streakSaveAdsCooldown.TotalSeconds);
    public static AdAllowance SkirmishEnemyChange =>
        new(AdsData.SkirmishEnemyChangeId, GameParameters.enemyChangeAdsViewLimit, (int)GameParameters.enemyChangeAdsCooldown.TotalSeconds);
    public static AdAllowance SkirmishChest =>
        new(AdsData.SkirmishChestSaveId, GameParameters.SkirmishChestAdsLimit, (int)GameParameters.SkirmishStreakChestAdsTime.TotalSeconds);

    public static AdAllowance ShipRepair =>
        new(AdsData.RepairShipId, GameParameters.repairShipAdsViewLimit, (int)GameParameters.repairShipAdsCooldown.TotalSeconds);
    public static AdAllowance EverydayProducts =>
        new(AdsData.RefreshEverydayShopCategoryId, GameParameters.refreshEverydayShopCategoryAdsViewLimit,
            (int)GameParameters.refreshEverydayShopCategoryAdsCooldown.TotalSeconds);

    /// <summary>Whether another advertisement of this kind is allowed.</summary>
    public bool IsOpen(Dictionary<string, long>? restock, int used) => used == 0 ? Ended(restock, Id) : used > 0 && used < Limit;

    public static bool Ended(Dictionary<string, long>? restock, string id) =>
        restock?.TryGetValue(id, out var time) != true || Utils.GetCurrentTime() >= time;

    /// <summary>Counts an advertisement. The first one starts the waiting time, the last one resets the counter.</summary>
    public void Count(Dictionary<string, long> restock, ref int used)
    {
        if (used == 0 || Ended(restock, Id))
        {
            restock[Id] = Utils.GetCurrentTime() + CooldownSeconds;
            used = 0;
        }
        if (++used >= Limit) used = 0;
    }
}
