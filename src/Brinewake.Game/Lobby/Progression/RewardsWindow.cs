/*
 * Carries a battle's outcome to the result screen; both the reward and the list of lootbox rewards
 * may be null.
 */
namespace Brinewake.Lobby.Progression;

public static class RewardsWindow
{
    /// <summary>
    /// The numbers are explicit, so reordering the names does not change their values.
    /// </summary>
    public enum AdditionalViewType { None = 0, BattleWin = 1, BattleLost = 2, SkirmishWin = 9, SkirmishLost = 10 }
    public sealed record RewardData(Reward? reward, AdditionalViewType view, EndGameType endGameType, List<RewardAdditionalData>? aditionalLootboxRewards);
}
