/*
 * Makes a ship of the profile the active one; an id that the profile does not hold is refused
 * before anything changes.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

public sealed class ChangeCurrentShipsRequest(string shipId) : ProfileRequest("ChangeSquadRequest")
{
    [JsonProperty("ship_id")] public string shipId = shipId;

    /// <summary>
    /// Starts with an empty id, which the JSON value then replaces.
    /// </summary>
    [JsonConstructor] ChangeCurrentShipsRequest() : this("") { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        if (container.profile.GetShip(shipId) == null) return Refuse($"Ship with id - {shipId} not found");
        container.profile.SetActiveShipId(shipId);
        return new BaseResponse();
    }
}
