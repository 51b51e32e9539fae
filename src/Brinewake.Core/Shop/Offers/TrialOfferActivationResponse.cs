/*
 * Brings the client the lent ship, her equipment and her limited shipyard slot after a trial has
 * started.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop.Offers;

public sealed class TrialOfferActivationResponse : BaseResponse
{
    [JsonProperty("ship")] public ServerShipData? ship;
    [JsonProperty("ship_equipment")] public List<ShipSlotInfo>? shipEquipment;
    [JsonProperty("limited_slot")] public ServerLimitedShipyardSlot? limitedSlot;
}
