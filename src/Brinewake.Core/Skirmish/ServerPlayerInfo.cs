/*
 * JSON form of a player's name and avatar, either of which may be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class ServerPlayerInfo
{
    [JsonProperty("name")] public string? name;
    [JsonProperty("avatar")] public string? avatar;
}
