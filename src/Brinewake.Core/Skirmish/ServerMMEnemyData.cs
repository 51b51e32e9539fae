using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

/// <summary>Another player's fleet, as sent by the game server.</summary>
public sealed class ServerMMEnemyData
{
    [JsonProperty("uid")] public string? uid;
    [JsonProperty("name")] public string? name;
    [JsonProperty("info")] public string? info;
    [JsonProperty("build")] public string? build;
    [JsonProperty("rating")] public int rating;

    /// <summary>Reads name and avatar. The text comes from another player; if it is invalid, only the name is used.</summary>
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
