/*
 * Extends a reward response with social_id, which may be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Players;

public sealed class JoinSocialResponse : BaseRewardResponse
{
    [JsonProperty("social_id")] public string? socialId;
}
