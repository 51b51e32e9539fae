namespace Brinewake.Core.Services;

/// <summary>A supplier of advertisements. Versions that have one add it to the services; without it the game offers none.</summary>
public interface IAdsSdk
{
    bool IsInitialized { get; }
    event Action? Initialized;
    /// <summary>Ids of the advertisement units in the operator's account.</summary>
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
