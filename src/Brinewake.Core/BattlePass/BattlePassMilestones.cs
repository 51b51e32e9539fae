namespace Brinewake.Core.BattlePass;

/// <summary>
/// The rewards of battle pass milestones. Client and rules service share this count, so that no reward is shown which is then refused.
/// </summary>
static class BattlePassMilestones
{
    public static int Reached(BattlePassTemplate pass, int points) => pass.pointsPerMilestone == 0 ? 0 : points / pass.pointsPerMilestone;

    public static int MaxCount(BattlePassTemplate pass, int level, bool isPremium)
    {
        var repeats = pass.GetAdditionalDataForLevel(level);
        return isPremium ? repeats.repeatsPremium : repeats.repeatsFree;
    }

    /// <summary>One reward for reaching the level and one for each milestone after it, up to the maximum if there is one.</summary>
    public static int Claimable(BattlePassTemplate pass, int points, int level, int maxCount, int claimed)
    {
        var earned = Reached(pass, points) - level + 1;
        if (maxCount > 0) earned = Math.Min(earned, maxCount);
        return Math.Max(0, earned - claimed);
    }

    public static string BaseRewardTag(BattlePassTemplate pass, int level) => $"{pass.rewardTagPrefix}milestone{level}_";
    public static string FreeRewardTag(string prefix) => prefix + "free";
    public static string PremiumRewardTag(string prefix) => prefix + "premium";
}
