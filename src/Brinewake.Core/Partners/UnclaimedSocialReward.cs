/*
 * Remembers which prompt led to a service, until JoinSocialRequest removes it.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Partners;

public sealed class UnclaimedSocialReward
{
    [JsonProperty("social_id")] public string? socialId;
    [JsonProperty("trigger_id")] public string? triggerId;
}
