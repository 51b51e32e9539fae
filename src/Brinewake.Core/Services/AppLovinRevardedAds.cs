namespace Brinewake.Core.Services;

/// <summary>Videos that the player watches for a reward.</summary>
public sealed class AppLovinRevardedAds : AbstractAds
{
    Action? onSuccessAdsShow, onFailedAdsShow, onAdsHidden;

    public bool IsAdsInProgress { get; private set; }

    public AppLovinRevardedAds(IAdsSdk sdk) : base(sdk.Rewarded, sdk.RewardedAdUnitId, GameParameters.trustedAdUnitsReward)
    {
        ads.RewardReceived += () => End(onSuccessAdsShow);
        ads.Hidden += () => EndAndLoad(onAdsHidden);
        ads.DisplayFailed += () => EndAndLoad(onFailedAdsShow);
    }

    /// <summary>Calls one of the three actions at the end. While a video is running, another request ends at once.</summary>
    public void Show(string placementId, Action? onSuccess, Action? onError, Action? onHidden)
    {
        if (IsAdsInProgress) onHidden?.Invoke();
        else if (!ads.IsReady(currentAdUnitId)) onError?.Invoke();
        else
        {
            (IsAdsInProgress, onSuccessAdsShow, onFailedAdsShow, onAdsHidden) = (true, onSuccess, onError, onHidden);
            ads.Show(currentAdUnitId, placementId);
        }
    }

    void End(Action? outcome)
    {
        (IsAdsInProgress, onSuccessAdsShow, onFailedAdsShow, onAdsHidden) = (false, null, null, null);
        outcome?.Invoke();
    }

    void EndAndLoad(Action? outcome)
    {
        End(outcome);
        Load();
    }
}
