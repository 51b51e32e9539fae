namespace Brinewake.Core.Developers;

/// <summary>The numbers are part of the operation.</summary>
public enum Cheats
{
    SoftCash, HardCash, Fragments, ResetSiegeCooldown, ResetShopCooldown, ResetDailyCooldown, ResetSkirmishChestsCooldown, LevelUp,
    GiveAll, UnlockCampaign, ResetAdsLimit, ShowFPS, SkirmishSkip, CaptainsMedals, GetAFKIncome, SetRating, SetLevel, BattlePassPoints, AllResources,
    ResetEverydayProductsCooldown, SetGameDay, DailyTaskPoints, AddReward, ResetRaid, SetRatingArmada, ResetShipAdaptiveOffer,
}
