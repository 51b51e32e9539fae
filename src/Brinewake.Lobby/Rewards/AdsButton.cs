namespace Brinewake.Lobby.Rewards;

/// <summary>
/// Offers an extra reward for watching an advertisement. Hidden while it plays; comes back if there is none or the player cancels it.
/// </summary>
public sealed class AdsButton : Component
{
    AdsService adsService = null!;
    Action? onSuccess;

    public required Button adsButton;
    public required AnimationService animationService;

    public bool IsAnimationPlaying => Object.InUse && !animationService.IsDone;

    void Construct(AdsService adsService) => this.adsService = adsService;

    public void Init(Action onSuccess) => this.onSuccess = onSuccess;

    protected override void OnEnabled()
    {
        adsService.onAdsLoaded += CheckAvailableAds;
        CheckAvailableAds();
    }

    protected override void OnDisabled() => adsService.onAdsLoaded -= CheckAvailableAds;

    void CheckAvailableAds() => adsButton.Interactable = adsService.RewardedVideoReady;

    public void OnAdsClick()
    {
        Object.Active = false;
        adsService.ShowRewardedAds(AdsService.SourceDialogReward, onSuccess, ComeBack, ComeBack);
    }

    void ComeBack() => Object.Active = true;

    public void PlayAnimation() => animationService.Play();
}
