/*
 * Compares the length of the current session with a limit kept in seconds: "5" becomes 300, and
 * the condition is met once the session is longer.
 */
namespace Brinewake.Core.Shop.Triggers;

public struct SessionLengthGreater : IOfferTrigger, IRateTrigger
{
    int sessionLength;

    /// <param name="value">In minutes.</param>
    public void Setup(string value) => sessionLength = TriggerTexts.ReadNumber(value) * Utils.SECONDS_IN_MINUTE;
    public readonly bool Check() => UserProfile.SessionLength > sessionLength;
    public readonly bool HasPass() => Check();
    public override readonly string ToString() => TriggerTexts.Print(nameof(SessionLengthGreater), sessionLength);
}
