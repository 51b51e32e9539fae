/*
 * Keeps the player's faction choice in the server's profile and converts it for the client.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Factions;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerFactionData
{
    [JsonProperty("faction_event_id")] public string? factionEventId;
    [JsonProperty("selected_faction_id")] public string? selectedFactionId;
    [JsonProperty("is_ended")] public bool isEnded;
    [JsonProperty("points")] public int points;

    /// <summary>
    /// The event id is compared too, so a choice made in an earlier event does not count in the
    /// running one.
    /// </summary>
    public bool IsFactionEventActive =>
        !string.IsNullOrEmpty(selectedFactionId) && ShortEventsScheduleTemplateList.GetFirstActiveEvent(EventType.Factions) is { } active
        && active.id == factionEventId;

    /// <summary>
    /// Keeps factionEventId, as the client's Clear does.
    /// </summary>
    public void Clear() => (selectedFactionId, isEnded, points) = (null, false, 0);

    /// <summary>
    /// Missing ids become empty strings, the client's sign for no choice.
    /// </summary>
    public FactionPlayerData ToClientData() =>
        new() { eventId = factionEventId ?? "", factionId = selectedFactionId ?? "", isEnded = isEnded, points = points };
}
