namespace Brinewake.Core.Services;

/// <summary>Whoever supplies adverts. An edition that has some adds one of these to the services; without it the game offers none.</summary>
public interface IAdsSdk
{
    bool IsInitialized { get; }
    event Action? Initialized;
    /// <summary>Places for adverts in the account of whoever runs the game.</summary>
    string RewardedAdUnitId { get; }
    string InterstitialAdUnitId { get; }
    IAdsKind Rewarded { get; }
    IAdsKind Interstitial { get; }

    void Initialize(IReadOnlyList<string> adUnitIds);
    void SetMuted(bool value);
    void SetPrivacy(bool userConsent, bool doNotSell, bool ageRestrictedUser);
    void ShowMediationDebugger();
    void ShowCreativeDebugger();
}
