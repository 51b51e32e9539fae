/*
 * Stores the player's points in one scheduled run of an event, identified by its schedule record
 * rather than its template.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.ShortEvents;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerShortEventPlayerData
{
    [JsonProperty("event")] public string? eventRecordTemplateId;
    [JsonProperty("points")] public int points;

    public ServerShortEventPlayerData() { }
    public ServerShortEventPlayerData(string eventId) => Reinit(eventId);

    public void Reinit(string eventId) => (eventRecordTemplateId, points) = (eventId, 0);

    /// <summary>Returns the points actually added, which are limited by the event's last milestone.</summary>
    public int AddPoints(int more)
    {
        // With 90 points and a maximum of 100, adding 20 stores 100 and returns 10. For an unknown
        // record nothing is added and 0 is returned.
        var before = points;
        if (ShortEventsScheduleTemplateList.TryGetValue(eventRecordTemplateId, out var record))
            points = Math.Min(points + more, record.Event.MaxPoints);
        return points - before;
    }
}
