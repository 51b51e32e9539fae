using Newtonsoft.Json;

namespace Brinewake.Core.Levels;

/// <summary>Levels that the player has reached, but that have not been announced to him yet.</summary>
public sealed class ServerUnseenLevels
{
    /// <summary>The last level that he knows of.</summary>
    [JsonProperty("known_level")] public int knownLevel;
    /// <summary>What they have brought. The player already has it.</summary>
    [JsonProperty("reward")] public ServerReward reward = new();

    public UnseenLevels ToClientData() => new(knownLevel, ServerDataConverter.ConvertReward(reward));
}
