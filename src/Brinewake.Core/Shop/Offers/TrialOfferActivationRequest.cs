/*
 * Handles the start of a ship trial. Execute looks up the show rule, refuses an offer already
 * used, generates the product's reward and takes its first ship. It then adds her to the profile
 * with a deck and a limited slot, marks the offer as used and makes her the active ship.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop.Offers;

/// <summary>Lends the offered ship to the player for a few battles, equipped like the build with the offer's id, if there is one.</summary>
public sealed class TrialOfferActivationRequest(string offerId) : ProfileRequest("TrialOfferActivationRequest")
{
    [JsonProperty("offer_id")] public string offerId = offerId;

    [JsonConstructor] TrialOfferActivationRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        // The request's id is the key of a show rule; the product comes from that rule's own
        // offerId.
        if (!OffersShowRulesTemplateList.TryGetValue(offerId, out var rule)) return Refuse($"Offer with {offerId} not found in OffersExtreList.json");
        if (profile.limitedShipyard.WasOfferUsed(offerId)) return Refuse($"Offer with {offerId} was already used");
        var reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(ShopContentList.Get(rule.offerId).rewardTag), profile);
        if (reward.ships is not [var ship, ..]) return Refuse($"Offer with {offerId} doesn't contains ship");

        ship.captain = GameParameters.defaultCaptain;
        profile.AddShip(ship);
        var deck = profile.equipmentMap[ship.id!] = DeckOf(ship);
        var slot = profile.limitedShipyard.AddSlot(ship.id!, GameParameters.OfferTryShipBattlesLeft, offerId);
        // A second request for the same offer is refused by the WasOfferUsed check above.
        profile.limitedShipyard.MarkOfferAsUsed(offerId);
        profile.activeShip = ship.id;
        profile.shipyard = [.. profile.shipyard, ship.id];
        return new TrialOfferActivationResponse { ship = ship, shipEquipment = deck, limitedSlot = slot };
    }

    /// <summary>
    /// The build must have the offer's id and the same ship template, otherwise the deck is empty.
    /// Slots are deep copies, so changes to the player's deck don't reach the shared build.
    /// </summary>
    List<ShipSlotInfo> DeckOf(ServerShipData ship) =>
        EquipmentTemplateList.TryGetValue(offerId, out var build) && build.shipTemplateId == ship.templateId
            ? [.. build.equipmentMap.Select(slot => slot.DeepCopy())] : [];
}
