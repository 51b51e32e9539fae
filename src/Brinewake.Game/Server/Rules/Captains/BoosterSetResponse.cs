/*
 * Returns a booster id, or null when the key is absent.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Captains;

public sealed class BoosterSetResponse : BaseResponse
{
    [JsonProperty("booster_id")] public string? boosterId;
}
