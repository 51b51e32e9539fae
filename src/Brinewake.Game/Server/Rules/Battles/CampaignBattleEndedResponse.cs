/*
 * Returns the reward and campaign progress after a battle; either can be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Battles;

public sealed class CampaignBattleEndedResponse : BattleResponse
{
    [JsonProperty("reward")] public ServerReward? reward;
    [JsonProperty("campaign_data")] public ServerCampaignData? campaignData;
}
