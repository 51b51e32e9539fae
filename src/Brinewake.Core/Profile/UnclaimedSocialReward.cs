/*
 * Pairs a social id with a trigger id for ServerProfileData's unclaimed rewards.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

public sealed class UnclaimedSocialReward
{
    [JsonProperty("social_id")] public string? socialId;
    [JsonProperty("trigger_id")] public string? triggerId;
}
