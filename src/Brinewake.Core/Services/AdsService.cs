namespace Brinewake.Core.Services;

/// <summary>
/// Advertisements: rewarded videos, and interstitials between battles. They come from an <see cref="IAdsSdk"/>. This version has none, so no buttons
/// for them are shown, and requests end as if none were available.
/// </summary>
public class AdsService(IAdsSdk? sdk = null, IRoutineRunner? runner = null, UMPBridge? consent = null, AnrSupervisor? anrSupervisor = null)
{
    public const string SourceFreeChest = "free_chest", SourceStreakSave = "streak_save", SourceEnemyChange = "enemy_change",
        SourceSkirmishChest = "skirmish_chest", SourceSkirmishRareChest = "skirmish_chest_rare", SourceBattleEnd = "interstitial_battle_end",
        SourceDialogReward = "dialog_reward", SourceRepairShip = "repair_ship", SourceShop = "shop";

    const float PauseSeconds = 0.2f;

    AppLovinRevardedAds? rewardedAds;
    AppLovinInterstitialAds? interstitialAds;

    /// <summary>A video has been loaded.</summary>
    public event Action? onAdsLoaded;
    public virtual bool RewardedVideoReady => rewardedAds is { AdsLoaded: true };

    protected void OnAdsLoaded() => onAdsLoaded?.Invoke();

    /// <summary>Called at the start of the game and of each lobby, whose buttons subscribe again.</summary>
    public void Initialize()
    {
        onAdsLoaded = null;
        if (sdk is not { IsInitialized: false } || RestrictionByDeviceModelTemplateList.IsRestricted(AnrRestriction.Ads)) return;
        sdk.Initialized += () => runner?.StartRoutine(OnInitializationComplete(sdk));
        // Without a consent dialog there is no consent.
        if (consent == null) Start(sdk, isAllowed: false);
        else consent.GetConsent(null, isAllowed => Start(sdk, isAllowed));
    }

    static void Start(IAdsSdk sdk, bool isAllowed)
    {
        sdk.SetPrivacy(userConsent: isAllowed, doNotSell: false, ageRestrictedUser: false);
        sdk.SetMuted(GameParameters.AdsMuteSound);
        sdk.Initialize([sdk.InterstitialAdUnitId, sdk.RewardedAdUnitId]);
    }

    IEnumerator<Wait> OnInitializationComplete(IAdsSdk sdk)
    {
        yield return Wait.RealSeconds(PauseSeconds);
        rewardedAds = new(sdk);
        rewardedAds.onAdsLoaded += OnAdsLoaded;
        yield return Wait.RealSeconds(PauseSeconds);
        interstitialAds = new(sdk);
        while (true)
        {
            Tick();
            yield return Wait.Frame;
        }
    }

    public void Tick()
    {
        rewardedAds?.Tick();
        interstitialAds?.Tick();
    }

    /// <summary>Calls one of the actions: the video was watched, there was none, or the player closed it early.</summary>
    public virtual void ShowRewardedAds(string source, Action? onSuccess, Action? onError, Action? onHidden = null)
    {
        Report(source);
        if (rewardedAds == null) onError?.Invoke();
        else
        {
            anrSupervisor?.Start();
            rewardedAds.Show(source, Watched(onSuccess), Watched(onError), Watched(onHidden));
        }
    }

    public void ShowInterstitialAds(string source, Action? onSuccess, Action? onError)
    {
        if (interstitialAds == null) onError?.Invoke();
        else
        {
            anrSupervisor?.Start();
            interstitialAds.Show(source, Watched(() =>
            {
                onSuccess?.Invoke();
                Report(source);
            }), Watched(onError));
        }
    }

    /// <summary>The supervisor watches until the advertisement has ended in one way or another.</summary>
    Action? Watched(Action? outcome) => anrSupervisor == null ? outcome : anrSupervisor.StopBefore(outcome);

    static void Report(string source) => AnalyticsUtils.SendEvent("ad_request", new Dictionary<string, object> { ["source"] = source });

    public void ShowMediationDebugger() => sdk?.ShowMediationDebugger();
    public void ShowCreativeDebugger() => sdk?.ShowCreativeDebugger();
}
