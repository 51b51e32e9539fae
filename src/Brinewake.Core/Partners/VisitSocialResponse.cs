using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

public sealed class VisitSocialResponse : BaseResponse
{
    [JsonProperty("social_id")] public string? socialId;
    /// <summary>What had led the player there; none when he had been there before.</summary>
    [JsonProperty("social_trigger_id")] public string? socialTriggerId;
}
