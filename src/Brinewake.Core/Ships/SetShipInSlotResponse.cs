using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

public sealed class SetShipInSlotResponse : BaseResponse
{
    [JsonProperty("Ship")] public ServerShipData? ship;
    [JsonProperty("ShipEquipment")] public List<ShipSlotInfo>? shipEquipment;
    /// <summary>Contains the recipe if this is the first ship of its type.</summary>
    [JsonProperty("Reward", NullValueHandling = NullValueHandling.Ignore)] public ServerReward? reward;
    [JsonProperty("AdaptiveOfferData")] public ServerShipAdaptiveOfferData? adaptiveOfferData;
    [JsonProperty("empty_slots")] public int emptySlots;
}
