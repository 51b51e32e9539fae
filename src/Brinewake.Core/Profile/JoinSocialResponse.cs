/*
 * Extends the common reward answer with social_id, null if absent.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

public sealed class JoinSocialResponse : BaseRewardResponse
{
    [JsonProperty("social_id")] public string? socialId;
}
