/*
 * Returns the player's campaign data, or null when the key is absent.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Campaigns;

public sealed class CampaignGetDataResponse : BaseResponse
{
    [JsonProperty("campaign_data")] public ServerCampaignData? campaignData;
}
