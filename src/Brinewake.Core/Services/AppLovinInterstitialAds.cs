/*
 * Shows one advertisement and reports its outcome through one of two actions, kept from Show until
 * the advertisement is hidden or fails to display. Either way End then loads the next one.
 */
namespace Brinewake.Core.Services;

/// <summary>Advertisements between battles.</summary>
public sealed class AppLovinInterstitialAds : AbstractAds
{
    Action? onSuccessAdsShow, onFailedAdsShow;

    public AppLovinInterstitialAds(IAdsSdk sdk) : base(sdk.Interstitial, sdk.InterstitialAdUnitId, GameParameters.trustedAdUnitsInterstitial)
    {
        ads.Hidden += () => End(onSuccessAdsShow);
        ads.DisplayFailed += () => End(onFailedAdsShow);
    }

    public void Show(string placementId, Action? onSuccess, Action? onError)
    {
        if (!ads.IsReady(currentAdUnitId))
        {
            onError?.Invoke();
            return;
        }
        (onSuccessAdsShow, onFailedAdsShow) = (onSuccess, onError);
        ads.Show(currentAdUnitId, placementId);
    }

    void End(Action? outcome)
    {
        (onSuccessAdsShow, onFailedAdsShow) = (null, null);
        // The fields are already cleared, so actions stored by a new Show from within this call
        // are kept.
        outcome?.Invoke();
        Load();
    }
}
