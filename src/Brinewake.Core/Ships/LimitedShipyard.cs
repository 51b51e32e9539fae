/*
 * Keeps the trials in an array of slots, each tying a ship to an offer and its remaining battles.
 * Look-ups return the first match or null. Removal by offer ends in removal by index, which
 * changes both this object and the shipyard of UserProfile.Instance.
 */
namespace Brinewake.Core.Ships;

/// <summary>Ships on trial, and the offers whose trial has been used.</summary>
public sealed class LimitedShipyard
{
    public LimitedShipyardSlot[] slots = [];
    public string[] usedOffers = [];

    public LimitedShipyardSlot AddSlot(string shipId, int battlesLeft, string offerId)
    {
        var slot = new LimitedShipyardSlot(shipId, battlesLeft, offerId);
        AddSlot(slot);
        return slot;
    }

    /// <summary>
    /// Builds a new array, so a reference to the old one does not see the addition.
    /// </summary>
    public void AddSlot(LimitedShipyardSlot slot) => slots = [.. slots, slot];

    public void RemoveSlot(string offerId)
    {
        if (GetSlotByOffer(offerId) is { } slot) RemoveSlotByIndex(Array.IndexOf(slots, slot));
    }

    /// <summary>Also removes the ship from the player's shipyard.</summary>
    public void RemoveSlotByIndex(int slotIndex)
    {
        var profile = UserProfile.Instance;
        // The ship goes first, because its id is read from the slot that the next step deletes.
        ArrayHelper.DeleteArrayElement(ref profile.shipyard, profile.GetShipyardSlotByShipId(slots[slotIndex].shipId));
        ArrayHelper.DeleteArrayElement(ref slots, slotIndex);
    }

    public LimitedShipyardSlot? GetSlotByShipId(string? shipId) => Array.Find(slots, slot => slot.shipId == shipId);
    public LimitedShipyardSlot? GetSlotByOffer(string offerId) => Array.Find(slots, slot => slot.relatedOfferId == offerId);
    public bool IsShipTrial(string? id) => GetSlotByShipId(id) != null;
    public bool IsOfferUsed(string id) => usedOffers.Contains(id);
    /// <summary>
    /// An offer without a slot gives false, as does one with 1 battle left; 0 gives true.
    /// </summary>
    public bool AreTrialBattlesFinished(string offerId) => GetSlotByOffer(offerId) is { battlesLeft: < 1 };
}
