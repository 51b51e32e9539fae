/*
 * Reports the booster id that was set, empty when the choice was cleared.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Boosters;

public sealed class BoosterSetResponse : BaseResponse
{
    [JsonProperty("booster_id")] public string? boosterId;
}
