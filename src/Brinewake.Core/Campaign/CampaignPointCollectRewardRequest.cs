/*
 * Draws the reward for rewardId, adds it to the profile and records pointId as claimed. An unknown
 * reward tag is refused before anything changes. The profile must have campaign data.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Campaign;

/// <summary>Collects a treasure on the map. Only the map prevents a treasure from being collected twice.</summary>
public sealed class CampaignPointCollectRewardRequest(string rewardId, string pointId) : ProfileRequest("CampaignPointCollectRewardRequest")
{
    [JsonProperty("reward_id")] public string rewardId = rewardId;
    [JsonProperty("point_id")] public string pointId = pointId;

    /// <summary>
    /// Lets the JSON reader create the request first and then fill the fields by their property
    /// names.
    /// </summary>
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
