using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>One of several profiles to choose from at login.</summary>
public sealed class ServerProfileForSelect
{
    [JsonProperty("user_id")] public int userId;
    [JsonProperty("data")] public ServerProfileData? data;
}
