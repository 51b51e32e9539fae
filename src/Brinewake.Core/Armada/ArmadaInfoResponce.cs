/*
 * Brings the client the remaining armadas and the time from which the next is counted.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

public sealed class ArmadaInfoResponce : BaseResponse
{
    [JsonProperty("armada_available_fights")] public int availableFights;
    [JsonProperty("armada_available_fights_added_last_time")] public long availableFightsAddedLastTime;
}
