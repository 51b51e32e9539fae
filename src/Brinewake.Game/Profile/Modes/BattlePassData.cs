/*
 * Tracks battle pass points, the premium purchase and the rewards collected for each level.
 */
namespace Brinewake.Profile.Modes;

public sealed class BattlePassData
{
    public string id = "";
    public int points;
    public List<RewardData> collectedRewardsCount = [];
    public bool purchased;

    /// <summary>
    /// Changes the total alone; collectedRewardsCount stays as it is.
    /// </summary>
    public void AddPoints(int value) => points += value;
    public void UnlockPremium() => purchased = true;

    public sealed class RewardData
    {
        public int level;
        public bool isPremium;
        public int count, maxCount;
    }
}
