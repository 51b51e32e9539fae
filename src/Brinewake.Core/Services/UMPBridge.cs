/*
 * Turns the consent form's text answers into typed callbacks. GetConsent stores the callbacks
 * before it asks the form, so that an immediate answer finds them; text that cannot be parsed is
 * logged and reaches no callback.
 */
namespace Brinewake.Core.Services;

/// <summary>Passes the answers of the consent form to the latest caller.</summary>
public sealed class UMPBridge(IConsentForm form)
{
    Action<bool, string>? consentResult;
    Action<bool>? canRequestAds;

    public bool IsAnswered { get; private set; }

    public void GetConsent(Action<bool, string>? consentResultAction, Action<bool>? canRequestAdsAction)
    {
        (consentResult, canRequestAds) = (consentResultAction, canRequestAdsAction);
        form.GetConsent(GetConsentResult, CanRequestAds);
    }

    public void ResetConsent() => form.ResetConsent();

    public void GetConsentResult(string data)
    {
        // "true,ok" gives true and "ok". Text without a comma is rejected, and parts after a
        // second comma are ignored.
        if (data.Split(',') is [var word, var message, ..] && bool.TryParse(word, out var isGiven))
        {
            // A refusal counts as an answer too.
            IsAnswered = true;
            consentResult?.Invoke(isGiven, message);
        }
        else Reject(data);
    }

    public void CanRequestAds(string data)
    {
        if (bool.TryParse(data, out var isAllowed)) canRequestAds?.Invoke(isAllowed);
        else Reject(data);
    }

    static void Reject(string data) => World.Current.Log.Error($"The consent form answers '{data}', which means nothing");
}
