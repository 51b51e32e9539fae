using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

public sealed class VisitSocialResponse : BaseResponse
{
    [JsonProperty("social_id")] public string? socialId;
    /// <summary>The prompt that led the player there; null if a reward was already waiting.</summary>
    [JsonProperty("social_trigger_id")] public string? socialTriggerId;
}
