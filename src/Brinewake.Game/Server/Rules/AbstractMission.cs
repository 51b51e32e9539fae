/*
 * Defines the stored fields shared by the different kinds of task, which derive from it and add
 * their own. Only members marked for JSON are written, and nulls are left out.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules;

/// <summary>A task of the player as it is stored. What it waits for follows from its template.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public abstract class AbstractMission
{
    [JsonProperty("template_id")] public string? TemplateId;
    /// <summary>
    /// A zero or false is not written, and a missing key leaves the field at that same default, so
    /// a fresh task stays short.
    /// </summary>
    [JsonProperty("progress", DefaultValueHandling = DefaultValueHandling.Ignore)] public int Value;
    /// <summary>
    /// Stored tasks carry this key exactly as written here; renaming it would make them read as not
    /// completed.
    /// </summary>
    [JsonProperty("complited", DefaultValueHandling = DefaultValueHandling.Ignore)] public bool IsCompleted;
    [JsonProperty("reward_claimed", DefaultValueHandling = DefaultValueHandling.Ignore)] public bool IsRewardClaimed;
    [JsonProperty("is_completion_shown", DefaultValueHandling = DefaultValueHandling.Ignore)] public bool IsCompletionShown;
    [JsonProperty("player_level", DefaultValueHandling = DefaultValueHandling.Ignore)] public int PlayerLevel;
    [JsonProperty("last_update", DefaultValueHandling = DefaultValueHandling.Ignore)] public long LastUpdate;
}
