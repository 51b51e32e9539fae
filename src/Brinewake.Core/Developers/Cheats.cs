namespace Brinewake.Core.Developers;

/// <summary>Sent as numbers, so new ones belong at the end.</summary>
public enum Cheats
{
    SoftCash, HardCash, Fragments, ResetSiegeCooldown, ResetShopCooldown, ResetDailyCooldown, ResetSkirmishChestsCooldown, LevelUp,
    GiveAll, UnlockCampaign, ResetAdsLimit, ShowFPS, SkirmishSkip, CaptainsMedals, GetAFKIncome, SetRating, SetLevel, BattlePassPoints, AllResources,
    ResetEverydayProductsCooldown, SetGameDay, DailyTaskPoints, AddReward, ResetRaid, SetRatingArmada, ResetShipAdaptiveOffer,
}
