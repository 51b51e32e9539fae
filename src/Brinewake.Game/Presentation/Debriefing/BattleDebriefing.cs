/*
 * Bundles the reward, the result and the end parameters of a battle.
 */
namespace Brinewake.Presentation.Debriefing;

public static class BattleDebriefing
{
    public readonly record struct Settings(RewardsWindow.RewardData rewardData, bool battleResult, BattleEndParams battleEndParams);
}
