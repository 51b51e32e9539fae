/*
 * Ends a ship trial by finding its slot by offer id and removing the ship from the profile, the
 * shipyard and the limited slots. Without a slot or ship id it changes nothing and still answers
 * normally.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop.Offers;

/// <summary>Takes the lent ship back. Her offer has no second trial.</summary>
public sealed class TrialOfferDeactivationRequest(string offerId) : ProfileRequest("TrialOfferDeactivationRequest")
{
    [JsonProperty("offer_id")] public string offerId = offerId;

    [JsonConstructor] TrialOfferDeactivationRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (profile.limitedShipyard.GetSlotByOfferId(offerId) is not { shipId: { } shipId }) return new BaseResponse();
        profile.RemoveShip(shipId);
        profile.shipyard = [.. profile.shipyard.Where(id => id != shipId)];
        // Falls back to the first remaining ship, so the profile must hold another one.
        if (profile.activeShip == shipId) profile.activeShip = profile.ships[0].id;
        profile.limitedShipyard.RemoveSlot(offerId);
        return new BaseResponse();
    }
}
