/*
 * Carries the player's campaign data under the JSON name campaign_data.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Campaign;

public sealed class CampaignGetDataResponse : BaseResponse
{
    [JsonProperty("campaign_data")] public ServerCampaignData? campaignData;
}
