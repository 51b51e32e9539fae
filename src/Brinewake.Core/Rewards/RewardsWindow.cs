/*
 * Groups the types that describe a reward to be shown: the reward itself, the occasion, how the
 * battle ended and the contents of loot boxes that came with it.
 */
namespace Brinewake.Core.Rewards;

public static class RewardsWindow
{
    public enum AdditionalViewType
    {
        None, BattleWin, BattleLost, LeaguePromote, LeagueInstantPromote, LeagueRemain, Mission, Achievement, DailyTask, SkirmishWin,
        SkirmishLost, CommonBox, RareBox,
    }

    /// <summary>What the id of an advertisement's reward refers to.</summary>
    public enum TagCategory { RewardTag, ShopProduct }
    public sealed record RewardData(Reward? reward, AdditionalViewType view, EndGameType endGameType,
        List<RewardAdditionalData>? aditionalLootboxRewards);
}
