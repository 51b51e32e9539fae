/*
 * Stores the chosen fleet and marks the active raid as started.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

/// <summary>Starts the raid with these ships, in this order.</summary>
public sealed class RaidStartRequest(IEnumerable<ServerRaidShipData> ships) : ProfileRequest("RaidStartRequest")
{
    [JsonProperty] public List<ServerRaidShipData> ships = [.. ships];

    [JsonConstructor] RaidStartRequest() : this([]) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        if (ServerRaidData.ActiveRaidId is not { } active) return ServerRaidData.NotStarted;
        // One unknown template refuses the whole fleet, before any raid data is touched.
        if (!ships.TrueForAll(ship => ShipTemplateList.Contains(ship?.shipTemplateId))) return Refuse("Only ships sail to a raid");
        var raid = container.profile.raidData ??= new();
        // Has to precede the assignment, because entering another raid clears the fleet. Within
        // the same raid, hires and victories are kept.
        raid.Enter(active);
        (raid.playerShips, raid.isStarted) = (ships, true);
        return new BaseResponse();
    }
}
