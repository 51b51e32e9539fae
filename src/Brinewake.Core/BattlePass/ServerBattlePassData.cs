/*
 * Keeps the progress in one battle pass: the points, whether premium is bought, and how often each
 * reward was collected. The record holds just the pass id; the template is looked up in
 * BattlePassTemplateList whenever it is needed, so id must be set before a tag, a limit or a claim
 * is asked for. A reward is identified by its level together with its premium flag.
 * CalculateRewardCount passes points, limit and count to BattlePassMilestones, and AddRewardCount
 * then records what was taken.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.BattlePass;

public sealed class ServerBattlePassData
{
    [JsonProperty("battle_pass_id")] public string? id;
    [JsonProperty("points")] public int points;
    [JsonProperty("claimed_reward_counts")] public List<RewardData>? collectedRewardCounts = [];
    [JsonProperty("purchased")] public bool purchased;

    public ServerBattlePassData() { }
    public ServerBattlePassData(string id) => this.id = id;

    BattlePassTemplate Template => BattlePassTemplateList.Get(id!);

    public string RewardTag() => Template.rewardTagPrefix;
    public string GetBaseMilestoneRewardTag(int level) => BattlePassMilestones.BaseRewardTag(Template, level);
    public static string FreeRewardTag(string prefix) => BattlePassMilestones.FreeRewardTag(prefix);
    public static string PremiumRewardTag(string prefix) => BattlePassMilestones.PremiumRewardTag(prefix);
    public void UnlockPremium() => purchased = true;

    public RewardData? GetRewardData(int level, bool isPremium) =>
        collectedRewardCounts?.Find(reward => reward.level == level && reward.isPremium == isPremium);

    /// <summary>
    /// The new entry is not stored here; AddRewardCount adds it to the list. Its limit is copied
    /// from the template, so a stored entry keeps the old limit until RenewLimits runs.
    /// </summary>
    public RewardData CreateRewardData(int level, bool isPremium) =>
        new() { level = level, isPremium = isPremium, maxCount = BattlePassMilestones.MaxCount(Template, level, isPremium) };

    /// <summary>A new version can let a milestone pay more often, also for players who have already collected it.</summary>
    public void RenewLimits()
    {
        foreach (var reward in collectedRewardCounts ?? []) reward.maxCount = BattlePassMilestones.MaxCount(Template, reward.level, reward.isPremium);
    }

    public void AddRewardCount(int level, bool isPremium, int count)
    {
        var reward = GetRewardData(level, isPremium);
        // The first collection creates the entry, and also the list if that is null.
        if (reward == null) (collectedRewardCounts ??= []).Add(reward = CreateRewardData(level, isPremium));
        reward.count += count;
    }

    public int CalculateRewardCount(int level, bool isPremium)
    {
        // A reward not collected yet is judged by a temporary entry with count 0, so asking does
        // not change the saved list.
        var reward = GetRewardData(level, isPremium) ?? CreateRewardData(level, isPremium);
        return BattlePassMilestones.Claimable(Template, points, level, reward.maxCount, reward.count);
    }

    public sealed class RewardData
    {
        [JsonProperty("level")] public int level;
        [JsonProperty("is_premium")] public bool isPremium;
        [JsonProperty("count")] public int count;
        [JsonProperty("max_count")] public int maxCount;
    }
}
