/*
 * Stores one trial as JSON: the ship, the battles left and the offer, written as "linked_offer".
 * The empty constructor leaves both ids null.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

public sealed class ServerLimitedShipyardSlot
{
    [JsonProperty("ship_id")] public string? shipId;
    [JsonProperty("battles_left")] public int battlesLeft;
    [JsonProperty("linked_offer")] public string? relatedOfferId;

    public ServerLimitedShipyardSlot() { }
    public ServerLimitedShipyardSlot(string shipId, int battlesLeft, string offerId) =>
        (this.shipId, this.battlesLeft, relatedOfferId) = (shipId, battlesLeft, offerId);
}
