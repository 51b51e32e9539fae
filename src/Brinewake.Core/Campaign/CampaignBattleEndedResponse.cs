/*
 * Carries the battle's reward and, after a victory only, the new campaign position.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Campaign;

public sealed class CampaignBattleEndedResponse : BattleResponse
{
    [JsonProperty("reward")] public ServerReward? reward;
    [JsonProperty("campaign_data")] public ServerCampaignData? campaignData;
}
