using Newtonsoft.Json;

namespace Brinewake.Core.Campaign;

/// <summary>A treasure on the map. The map itself keeps the player from digging twice.</summary>
public sealed class CampaignPointCollectRewardRequest(string rewardId, string pointId) : ProfileRequest("CampaignPointCollectRewardRequest")
{
    [JsonProperty("reward_id")] public string rewardId = rewardId;
    [JsonProperty("point_id")] public string pointId = pointId;

    [JsonConstructor] CampaignPointCollectRewardRequest() : this("", "") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (!RewardTemplateList.HasRewardsWithTag(rewardId)) return Refuse($"Campaign reward with tag {rewardId} not found");
        var reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(rewardId), profile);
        profile.AddReward(reward, [RewardSourceTag.Campaign]);
        profile.campaignData!.rewardClaimedId.Add(pointId);
        return new BaseRewardResponse { reward = reward };
    }
}
