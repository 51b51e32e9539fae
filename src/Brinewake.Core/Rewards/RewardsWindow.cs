namespace Brinewake.Core.Rewards;

public static class RewardsWindow
{
    public enum AdditionalViewType { None = 0, BattleWin = 1, BattleLost = 2, SkirmishWin = 9, SkirmishLost = 10 }
    /// <summary>What the reward of a film is named by.</summary>
    public enum TagCategory { RewardTag, ShopProduct }
    public sealed record RewardData(Reward? reward, AdditionalViewType view, EndGameType endGameType, List<RewardAdditionalData>? aditionalLootboxRewards);
}
