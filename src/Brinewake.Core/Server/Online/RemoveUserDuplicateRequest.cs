using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Keeps one of several profiles of a player.</summary>
public sealed class RemoveUserDuplicateRequest(int mainUserId) : OnlineRequest<RemoveUserDuplicateResponse>("RemoveUserProfileDuplicatesRequest")
{
    [JsonProperty("main_user_id")] public int mainUserId = mainUserId;

    [JsonConstructor] RemoveUserDuplicateRequest() : this(0) { }
}
