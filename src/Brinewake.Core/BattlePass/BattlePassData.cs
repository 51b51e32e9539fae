/*
 * Keeps the client's view of a battle pass: points, premium access and, for each milestone and
 * track, how often the reward was collected. Limits and tags come from the template found by id,
 * and BattlePassMilestones does the counting. CalculateRewardCount joins these with the stored
 * record, and the methods that look for available rewards ask it for each reached milestone.
 */
namespace Brinewake.Core.BattlePass;

public sealed class BattlePassData
{
    public string id = "";
    public int points;
    public List<RewardData> collectedRewardsCount = [];
    public bool purchased;

    /// <summary>
    /// Looked up at each use, so it follows a change of id.
    /// </summary>
    BattlePassTemplate Template => BattlePassTemplateList.Get(id);

    public string RewardTag() => Template.rewardTagPrefix;
    public string GetBaseMilestoneRewardTag(int level) => BattlePassMilestones.BaseRewardTag(Template, level);
    public static string FreeRewardTag(string prefix) => BattlePassMilestones.FreeRewardTag(prefix);
    public static string PremiumRewardTag(string prefix) => BattlePassMilestones.PremiumRewardTag(prefix);

    public void AddPoints(int value) => points += value;
    public void UnlockPremium() => purchased = true;

    public void UpdateCollectedRewardCount(int level, bool isPremium, int count)
    {
        var reward = GetRewardData(level, isPremium);
        // Compares by reference: a record that GetRewardData has just made is not in the list yet
        // and must be added, or its count would be lost.
        if (!collectedRewardsCount.Contains(reward)) collectedRewardsCount.Add(reward);
        reward.count += count;
    }

    /// <summary>
    /// How often the reward can be collected now. With 100 points per milestone, 520 points reach
    /// 5; level 3 has then earned 5 - 3 + 1 = 3, and with a maximum of 2 and 1 already collected, 1
    /// is left. Premium access is not checked here, so callers must look at purchased themselves.
    /// </summary>
    public int CalculateRewardCount(int level, bool isPremium)
    {
        if (BattlePassMilestones.Reached(Template, points) < level) return 0;
        var reward = GetRewardData(level, isPremium);
        return BattlePassMilestones.Claimable(Template, points, level, reward.maxCount, reward.count);
    }

    public bool IsAnyRewardAvailable() => CountAvailableRewards() > 0;

    /// <summary>Number of cells on both tracks that hold something to collect.</summary>
    public int CountAvailableRewards() =>
        Enumerable.Range(0, Math.Min(BattlePassMilestones.Reached(Template, points) + 1, Template.milestones))
            .Sum(level => (CalculateRewardCount(level, false) > 0 ? 1 : 0) + (purchased && CalculateRewardCount(level, true) > 0 ? 1 : 0));

    /// <summary>A new record is not stored until something is collected: showing the road changes nothing.</summary>
    public RewardData GetRewardData(int level, bool isPremium) =>
        collectedRewardsCount.Find(reward => reward.level == level && reward.isPremium == isPremium)
        ?? new() { level = level, isPremium = isPremium, maxCount = BattlePassMilestones.MaxCount(Template, level, isPremium) };

    /// <summary>
    /// Makes new records, so that counting on one side does not change the other. A null list stays
    /// null.
    /// </summary>
    public static List<RewardData>? ConvertRewardData(List<ServerBattlePassData.RewardData>? rewards) => rewards?.ConvertAll(reward =>
        new RewardData { level = reward.level, isPremium = reward.isPremium, count = reward.count, maxCount = reward.maxCount });

    public sealed class RewardData
    {
        public int level;
        public bool isPremium;
        /// <summary>
        /// A maxCount of 0 means no limit.
        /// </summary>
        public int count, maxCount;
    }
}
