/*
 * Ends a ship's repair by setting its repair time to zero, once one of two payments has gone
 * through. The free way uses up an advertisement allowance, the other charges hard cash. Both
 * refuse before the repair time is touched.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

/// <summary>Finishes a repair at once, for gems or an advertisement.</summary>
public sealed class InstantShipRepairRequest(string shipId, bool free, int agreedPrice = 0) : ProfileRequest("InstantShipRepairRequest")
{
    [JsonProperty("ship_id")] public string shipId = shipId;
    /// <summary>Whether an advertisement was watched.</summary>
    [JsonProperty] public bool free = free;
    /// <summary>What the player saw when he clicked. The price may have fallen since.</summary>
    [JsonProperty] public int agreedPrice = agreedPrice;

    [JsonConstructor] InstantShipRepairRequest() : this("", false) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (profile.GetShip(shipId) is not { } ship) return Refuse("Ship not found in profile. Id: " + shipId);
        if (free)
        {
            // The counter goes by reference, so TryUse can update it in the profile itself.
            if (!profile.adsData.TryUse(AdAllowance.ShipRepair, ref profile.adsData.repairShipAdsUsed))
                return Refuse("InstantShipRepairRequest ads save error. Ads on cooldown.");
        }
        else
        {
            // The higher price counts: if the player agreed to 10 and the rest of the repair now
            // costs 8, he pays 10. Without an agreed price, which is 0, the current one applies.
            var price = Math.Max(agreedPrice, PriceOf(ship));
            if (profile.hardCash < price) return Refuse($"Not enough hard cash for repair. Current: {profile.hardCash}, Needed: {price}");
            profile.ChargeHardCash(price);
        }
        // A repair lasts while the current time is before this value, so zero means that it is
        // over.
        ship.repairTime = 0;
        return new BaseResponse();
    }

    static int PriceOf(ServerShipData ship)
    {
        var template = ShipTemplateList.Get(ship.templateId!);
        return Utils.CalculatePriceForInstantOperationEnd(Utils.GetTimeLeft(ship.repairTime), Utils.GetTime(template.repairTime),
            template.repairCostHard);
    }
}
