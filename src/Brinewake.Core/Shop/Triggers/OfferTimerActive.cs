/*
 * Reads the offer's current timer at each check. An offer without a timer is neither met nor
 * passed.
 */
namespace Brinewake.Core.Shop.Triggers;

/// <summary>Met while an offer is in the shop for its regular time.</summary>
public struct OfferTimerActive : IOfferTrigger
{
    string offerId;

    public void Setup(string value) => offerId = value;
    public readonly bool Check() => Timer is { isLastChance: false } timer && Utils.GetCurrentTime() < timer.timerEnds;
    /// <summary>
    /// A last chance means that the regular time is over, even though its own timer may still be
    /// running.
    /// </summary>
    public readonly bool HasPass() => Timer is { } timer && (timer.isLastChance || timer.timerEnds < Utils.GetCurrentTime());
    readonly OfferTimer? Timer => UserProfile.GetOfferEndShowTimer(offerId);
    public override readonly string ToString() => TriggerTexts.Print(nameof(OfferTimerActive), offerId);
}
