/*
 * Stores the trial slots and the used offers as JSON. Adding a slot and marking its offer as used
 * are separate calls, and neither makes the other. Unlike in LimitedShipyard, removing a slot here
 * deletes only the entry and not the ship.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

/// <summary>Ships on trial, and the offers whose trial has been used.</summary>
public sealed class ServerLimitedShipyard
{
    [JsonProperty("slots")] public ServerLimitedShipyardSlot[] slots = [];
    [JsonProperty("used_offers")] public string[] usedOffers = [];

    public bool WasOfferUsed(string offerId) => usedOffers.Contains(offerId);
    /// <summary>
    /// Does not look for the id first, so marking an offer twice lists it twice; WasOfferUsed
    /// answers the same.
    /// </summary>
    public void MarkOfferAsUsed(string offerId) => usedOffers = [.. usedOffers, offerId];

    public ServerLimitedShipyardSlot AddSlot(string shipId, int battlesLeft, string offerId)
    {
        var slot = new ServerLimitedShipyardSlot(shipId, battlesLeft, offerId);
        AddSlot(slot);
        return slot;
    }

    public void AddSlot(ServerLimitedShipyardSlot slot) => slots = [.. slots, slot];

    /// <summary>
    /// Takes an offer id, while the int overload takes an array index. An offer without a slot is
    /// ignored.
    /// </summary>
    public void RemoveSlot(string offerId)
    {
        if (GetSlotByOfferId(offerId) is { } slot) RemoveSlot(Array.IndexOf(slots, slot));
    }

    public void RemoveSlot(int slotIndex) => ArrayHelper.DeleteArrayElement(ref slots, slotIndex);

    public bool IsShipTrial(string? shipId) => GetSlot(shipId) != null;
    public ServerLimitedShipyardSlot? GetSlot(string? shipId) => slots.FirstOrDefault(slot => slot.shipId == shipId);
    public ServerLimitedShipyardSlot? GetSlotByOfferId(string offerId) => slots.FirstOrDefault(slot => slot.relatedOfferId == offerId);
}
