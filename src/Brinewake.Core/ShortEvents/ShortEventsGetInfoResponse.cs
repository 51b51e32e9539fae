/*
 * Returns the ids of the schedule records in progress, not those of their templates.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.ShortEvents;

public sealed class ShortEventsGetInfoResponse : BaseResponse
{
    [JsonProperty("active_events")] public string[] activeEvents = [];
}
