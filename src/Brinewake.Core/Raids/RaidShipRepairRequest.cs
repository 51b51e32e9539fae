/*
 * Charges the repair price of the ship's template and then restores the ship within the stored
 * fleet.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

/// <summary>Repairs a lost ship, which can then fight again in the raid.</summary>
public sealed class RaidShipRepairRequest(int shipIndex) : ProfileRequest("RaidShipRepairRequest")
{
    [JsonProperty("ship_index")] public int shipIndex = shipIndex;

    [JsonConstructor] RaidShipRepairRequest() : this(0) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        // The index is a position in the fleet as started; raid data must exist and the index be
        // within it.
        var ship = container.profile.raidData!.playerShips[shipIndex];
        container.profile.ChargeHardCash(ShipTemplateList.Get(ship.shipTemplateId!).repairCostHard);
        ship.Repair();
        return new BaseResponse();
    }
}
