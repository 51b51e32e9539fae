namespace Brinewake.Core.Services;

/// <summary>Films in exchange for a reward. This edition has none, so each wish for one ends as if none had come.</summary>
public class AdsService
{
    public const string SourceDialogReward = "dialog_reward", SourceFreeChest = "free_chest", SourceShop = "shop";

    /// <summary>A film has come.</summary>
    public event Action? onAdsLoaded;

    public virtual bool RewardedVideoReady => false;

    protected void OnAdsLoaded() => onAdsLoaded?.Invoke();

    /// <summary>Ends with one of the actions: the film was seen, there was none, or the player broke it off.</summary>
    public virtual void ShowRewardedAds(string source, Action? onSuccess, Action? onError, Action? onHidden = null)
    {
        AnalyticsUtils.SendEvent("ad_request", new Dictionary<string, object> { ["source"] = source });
        onError?.Invoke();
    }

    public void ShowInterstitialAds(string source, Action? onSuccess, Action? onError) => onError?.Invoke();
}
