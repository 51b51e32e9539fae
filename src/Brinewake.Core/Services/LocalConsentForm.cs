namespace Brinewake.Core.Services;

/// <summary>Shows no form: the player's answer at the first start also applies to advertisements.</summary>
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

    /// <summary>The player is asked again at the next start.</summary>
    public void ResetConsent() => World.Current.Preferences.Set("gdpr_shown_status", 0);
}
