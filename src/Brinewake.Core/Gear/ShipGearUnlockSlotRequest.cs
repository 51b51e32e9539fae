/*
 * Opens one gear slot for a kind of ship if its level has earned enough points. Spent points are
 * not stored: they are worked out from the number of open slots, so a change of the price also
 * changes what was already spent.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Gear;

/// <summary>Unlocks a gear slot for points that a ship earns with its level.</summary>
public sealed class ShipGearUnlockSlotRequest(string shipTemplateId, int slotIndex) : ProfileRequest("ShipGearUnlockSlotRequest")
{
    [JsonProperty("ship_template_id")] public string shipTemplateId = shipTemplateId;
    /// <summary>The numeric value of the gear type.</summary>
    [JsonProperty("slot_index")] public int slotIndex = slotIndex;

    [JsonConstructor] ShipGearUnlockSlotRequest() : this("", 0) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        if (!Enum.IsDefined((GearType)slotIndex)) return Refuse($"Attempting to unlock slot: {slotIndex}. Slot index exceeds maximum");
        var (profile, price) = (container.profile, GameParameters.shipGearSlotPrice);
        // A ship without upgrade data is checked against a temporary record, so a refusal adds
        // nothing to the profile.
        var held = profile.GetShipUpgradeData(shipTemplateId) ?? new ServerShipUpgradeData(shipTemplateId);
        if (held.GetGearSlotState(slotIndex)) return Refuse($"Attempting to unlock slot: {slotIndex}. Slot is already unlocked");
        // With 5 points earned, one open slot and a price of 2, 3 remain and pay for another slot;
        // after that 1 remains and the next request is refused.
        var remaining = ShipUpgradeList.GetMaxGearPoints(shipTemplateId, held.level) - held.GetUnlockedGearSlotsCount() * price;
        if (remaining < price) return Refuse($"No unlock points left. Remaining points: {remaining}");
        // Written to the profile's own record, since the one checked above may be temporary.
        profile.DemandShipUpgradeData(shipTemplateId).SetGearSlotValue(slotIndex, true);
        return new BaseResponse();
    }
}
