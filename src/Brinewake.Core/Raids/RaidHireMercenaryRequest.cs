/*
 * Records a hired ship in the player's raid data after checking that a raid is active, that the id
 * is not yet hired in it and that the build has a price.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

/// <summary>Hires a ship for the rest of the raid.</summary>
public sealed class RaidHireMercenaryRequest(ServerRaidShipData? mercenary) : ProfileRequest("RaidHireMercenaryRequest")
{
    /// <summary>Its unique id is the id of its build.</summary>
    [JsonProperty("mercenary", NullValueHandling = NullValueHandling.Ignore)] public ServerRaidShipData? mercenary = mercenary;

    [JsonConstructor] RaidHireMercenaryRequest() : this(null) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        if (ServerRaidData.ActiveRaidId is not { } active) return ServerRaidData.NotStarted;
        var (profile, id) = (container.profile, mercenary?.uniqueId ?? "");
        // Only hires of the active raid count; a list left from an earlier one does not block a
        // new hire.
        if (profile.raidData is { } running && running.raidRecordId == active && running.mercenaries.Contains(id))
            return Refuse("Mercenary already hired", 0);
        if (RaidSettings.Instance.GetMercenaryPrice(id) is not { } price) return Refuse("Bad price of mercenary " + id, 0);
        profile.ChargeHardCash(price);
        var raid = profile.raidData ??= new();
        // Must come before the id is added, as entering another raid empties the list.
        raid.Enter(active);
        raid.mercenaries.Add(id);
        // With no fleet yet only the id is kept, since RaidStartRequest replaces the whole list.
        if (raid.playerShips.Count > 0) raid.playerShips.Add(mercenary!);
        return new BaseResponse();
    }
}
