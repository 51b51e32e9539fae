using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

public sealed class AuthorizationResponse : BaseResponse
{
    [JsonProperty("user_id")] public int userId;
    /// <summary>Only a summary; the profile itself is in its slot.</summary>
    [JsonProperty("@profile_data")] public ServerProfileData? profile;
    [JsonProperty("ab_group")] public int abGroup;
    /// <summary>Other profiles of this device or account, of which the player keeps one.</summary>
    [JsonProperty("other_suitable_users", NullValueHandling = NullValueHandling.Ignore)] public ServerProfileForSelect[]? otherSuitableUsers;
}
