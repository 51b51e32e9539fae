/*
 * Keeps a player's points for one short event; Reinit moves to another event and starts again from
 * zero.
 */
using Newtonsoft.Json;

namespace Brinewake.Profile.Document;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerShortEventPlayerData
{
    [JsonProperty("event")] public string? eventRecordTemplateId;
    [JsonProperty("points")] public int points;

    public ServerShortEventPlayerData() { }
    public ServerShortEventPlayerData(string eventId) => Reinit(eventId);

    public void Reinit(string eventId) => (eventRecordTemplateId, points) = (eventId, 0);

    /// <summary>Gives back the points really added: an event has an end to its rewards.</summary>
    public int AddPoints(int more)
    {
        var before = points;
        // The total stops at MaxPoints: with 90 points and a maximum of 100, adding 25 stores 100
        // and returns 10. The event id must be set before this lookup.
        points = Math.Min(points + more, ShortEventsScheduleTemplateList.Get(eventRecordTemplateId!).Event.MaxPoints);
        return points - before;
    }
}
