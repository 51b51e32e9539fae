namespace Brinewake.Core.Services;

/// <summary>Shows no form: the player's answer at his first start holds for adverts too.</summary>
public sealed class LocalConsentForm : IConsentForm
{
    public void GetConsent(Action<string> consentResult, Action<string> canRequestAds)
    {
        void Answer(bool isGiven, string message)
        {
            consentResult($"{isGiven},{message}");
            canRequestAds($"{isGiven}");
        }
        Outside.Current.Ask(() => Answer(UserProfile.GDPRAccepted, "as at the first start"), () => Answer(false, "the form cannot be shown"));
    }

    /// <summary>He is asked again at the next start.</summary>
    public void ResetConsent() => World.Current.Preferences.Set("gdpr_shown_status", 0);
}
