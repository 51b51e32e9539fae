/*
 * Checks the claim against the running battle pass, rolls the reward, adds it to the profile and
 * records how often it was collected. The refusals come before the last two steps, so a refused
 * claim is neither granted nor counted.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.BattlePass;

/// <summary>Grants all rewards due for one milestone on one of the two tracks.</summary>
public sealed class BattlePassCollectRewardRequest(int level, bool isPremium) : ProfileRequest("BattlePassCollectRewardRequest")
{
    [JsonProperty("level")] public int level = level;
    [JsonProperty("is_premium")] public bool isPremium = isPremium;

    [JsonConstructor] BattlePassCollectRewardRequest() : this(0, false) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (profile.battlePass is not { } pass) return Refuse("Trying to collect reward from null battlepass");
        // A used-up milestone gets its own message here. A maximum of 0 means no limit and passes.
        if (pass.GetRewardData(level, isPremium) is { maxCount: > 0 } paid && paid.count >= paid.maxCount)
            return Refuse("Attempt to collect an already received reward");
        var milestone = pass.GetBaseMilestoneRewardTag(level);
        var tag = isPremium ? ServerBattlePassData.PremiumRewardTag(milestone) : ServerBattlePassData.FreeRewardTag(milestone);
        if (!RewardTemplateList.HasRewardsWithTag(tag)) return Refuse($"BattlePass reward with tag {tag} not found");
        // Taken before the claim is recorded, which would lower it. The roll, the record and the
        // response must all use this same number, or the counts of client and profile drift apart.
        var count = pass.CalculateRewardCount(level, isPremium);
        // No reward from the roll is reported as too few points.
        if (ServerSimulator.RollMilestone(profile, tag, count) is not { } reward)
            return Refuse($"User have not enough points to earn BattlePass {level} milestone reward with tag {tag}");
        profile.AddReward(reward, [RewardSourceTag.BattlePass]);
        pass.AddRewardCount(level, isPremium, count);
        return new BattlePassCollectRewardResponse { reward = reward, count = count };
    }
}
