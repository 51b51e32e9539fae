/*
 * Carries a player's name and avatar in JSON; both can be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Profile.Document;

public sealed class ServerPlayerInfo
{
    [JsonProperty("name")] public string? name;
    [JsonProperty("avatar")] public string? avatar;
}
