/*
 * Records the chosen faction in the profile, once the request has found a running event and no
 * earlier choice for it.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Factions;

/// <summary>Joins a faction of the running event, which can be done once.</summary>
public sealed class FactionSelectRequest(string factionId) : ProfileRequest("FactionSelectRequest")
{
    const int RefusedQuietly = 0;

    [JsonProperty("faction_id")] public string factionId = factionId;

    [JsonConstructor] FactionSelectRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        if (ShortEventsScheduleTemplateList.GetFirstActiveEvent(EventType.Factions) is not { } active)
            return Refuse("Faction event is not started.", RefusedQuietly);
        var side = container.profile.factionData ??= new();
        // A choice left from another event is dropped here; otherwise the next check would refuse
        // the new event too.
        if (side.factionEventId != active.id) side.Clear();
        if (!string.IsNullOrEmpty(side.selectedFactionId)) return Refuse("User already selected faction.", RefusedQuietly);
        (side.factionEventId, side.selectedFactionId) = (active.id, factionId);
        // Comes after the choice is stored, so the mission check already sees the new faction.
        MissionsManager.CheckFactionMissions(container);
        return new BaseResponse();
    }
}
