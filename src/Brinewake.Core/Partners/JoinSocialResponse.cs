/*
 * Answers JoinSocialRequest with the reward and the service it was for.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

public sealed class JoinSocialResponse : BaseRewardResponse
{
    [JsonProperty("social_id")] public string? socialId;
}
