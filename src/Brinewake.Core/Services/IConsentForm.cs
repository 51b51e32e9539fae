namespace Brinewake.Core.Services;

/// <summary>Asks the player, in a form of its own, whether adverts may know him.</summary>
public interface IConsentForm
{
    /// <param name="consentResult">Gets "True" or "False", a comma and a message.</param>
    /// <param name="canRequestAds">Gets "True" or "False".</param>
    void GetConsent(Action<string> consentResult, Action<string> canRequestAds);
    void ResetConsent();
}
