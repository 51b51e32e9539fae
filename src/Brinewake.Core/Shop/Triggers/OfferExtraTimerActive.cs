/*
 * Looks up the offer's timer anew at each check, and ignores it unless it is marked as the last
 * chance. Without such a timer, the condition is neither met nor passed.
 */
namespace Brinewake.Core.Shop.Triggers;

/// <summary>Met during an offer's last chance.</summary>
public struct OfferExtraTimerActive : IOfferTrigger
{
    string offerId;

    public void Setup(string value) => offerId = value;
    public readonly bool Check() => LastChance is { } timer && Utils.GetCurrentTime() < timer.timerEnds;
    public readonly bool HasPass() => LastChance is { } timer && timer.timerEnds < Utils.GetCurrentTime();
    readonly OfferTimer? LastChance => UserProfile.GetOfferEndShowTimer(offerId) is { isLastChance: true } timer ? timer : null;
    public override readonly string ToString() => TriggerTexts.Print(nameof(OfferExtraTimerActive), offerId);
}
