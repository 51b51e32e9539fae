using Newtonsoft.Json;

namespace Brinewake.Core.Server;

/// <summary>The common part of all answers. Any status except 0 is a failure, after which the client restarts.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class BaseResponse
{
    [JsonProperty("@type", NullValueHandling = NullValueHandling.Ignore)] public string? type;
    [JsonProperty("@rid")] public int requestId;
    [JsonProperty("@status")] public int status;
    [JsonProperty("@timestamp", NullValueHandling = NullValueHandling.Ignore)] public string? timestamp;
    [JsonProperty("@error", NullValueHandling = NullValueHandling.Ignore)] public string? error;
    [JsonProperty("@profile_hash", NullValueHandling = NullValueHandling.Ignore)] public string? profileHash;
    [JsonProperty("profile_debug", NullValueHandling = NullValueHandling.Ignore)] public ServerProfileData? profileDebug;
    [JsonProperty("@tasks_progress", NullValueHandling = NullValueHandling.Ignore)] public Dictionary<string, ServerMissionData[]>? tasksProgress;
    /// <summary>Counted by the rules service, so that a new day begins at the same moment for both.</summary>
    [JsonProperty("@days_in_game", NullValueHandling = NullValueHandling.Ignore)] public int? daysInGame;

    public bool NoErrors => status == 0;
}
