/*
 * Lists the active events as strings; the array is empty when the key is absent.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.ClosedModes;

public sealed class ShortEventsGetInfoResponse : BaseResponse
{
    [JsonProperty("active_events")] public string[] activeEvents = [];
}
