using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

/// <summary>Another player's fleet, as the game server hands it out.</summary>
public sealed class ServerMMEnemyData
{
    [JsonProperty("uid")] public string? uid;
    [JsonProperty("name")] public string? name;
    [JsonProperty("info")] public string? info;
    [JsonProperty("build")] public string? build;
    [JsonProperty("rating")] public int rating;

    /// <summary>Name and avatar. The text comes from another player, so it may hold anything; then only the name is known.</summary>
    public ServerPlayerInfo ReadInfo()
    {
        try
        {
            if (!string.IsNullOrEmpty(info) && ServerDataConverter.Deserialize<ServerPlayerInfo>(info) is { } read) return read;
        }
        catch (JsonException) { }
        return new ServerPlayerInfo { name = name };
    }
}
