/*
 * Checks the price list and the player's hard cash before it changes the profile, so a refused
 * request adds and charges nothing.
 */
namespace Brinewake.Core.Ships;

/// <summary>Buys another shipyard slot; each costs more than the last.</summary>
public sealed class BuyShipyardSlotRequest() : ProfileRequest("BuySlotRequest")
{
    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, prices) = (container.profile, GameParameters.shipyardSlotPriceArray ?? []);
        // The number of slots already bought is the index of the next price: after 2 purchases,
        // prices[2] is due.
        var held = profile.GetPurchasedSlotsCount();
        if (held >= prices.Length) return Refuse("Too many shipyard slots");
        if (profile.hardCash < prices[held]) return Refuse("Not enoung HARD to buy shipyard slot");
        profile.AddShipyardSlot();
        // Uses the count read before the slot was added, so the price checked is the price
        // charged.
        profile.ChargeHardCash(prices[held]);
        ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.ShipyardSlotUnlocked);
        return new BuyShipyardSlotResponse { emptySlots = profile.emptyShipSlots };
    }
}
