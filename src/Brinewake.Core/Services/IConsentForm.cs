namespace Brinewake.Core.Services;

/// <summary>Asks the player in its own form whether advertisements may use his data.</summary>
public interface IConsentForm
{
    /// <param name="consentResult">Receives "True" or "False", a comma and a message.</param>
    /// <param name="canRequestAds">Receives "True" or "False".</param>
    void GetConsent(Action<string> consentResult, Action<string> canRequestAds);
    void ResetConsent();
}
