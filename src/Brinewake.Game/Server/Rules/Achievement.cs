/*
 * Adds the id of the current stage to the stored mission fields.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules;

public sealed class Achievement : AbstractMission
{
    [JsonProperty("stage_id")] public string? CurrentStageId;
}
