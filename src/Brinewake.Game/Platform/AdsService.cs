namespace Brinewake.Platform;

/// <summary>Films in exchange for a reward. This edition has none, so each wish for one ends as if none had come.</summary>
public sealed class AdsService
{
    public bool RewardedVideoReady => false;

    public void ShowRewardedAds(string source, Action? onSuccess, Action? onError, Action? onHidden = null)
    {
        AnalyticsUtils.SendEvent("ad_request", new Dictionary<string, object> { ["source"] = source });
        onError?.Invoke();
    }

    public void ShowInterstitialAds(string source, Action? onSuccess, Action? onError) => onError?.Invoke();
}
