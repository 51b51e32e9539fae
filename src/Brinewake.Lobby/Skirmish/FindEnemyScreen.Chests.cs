/*
 * Handles the two chest rows of the search screen, one for counted wins and one for a winning
 * streak, and the rewarded advertisements. AskForChests fetches the chest times and redraws both
 * rows. Each advertisement button goes through ShowAds, and its success callback uses up an
 * allowance and either asks for the chests again or looks for another opponent. UpdateAdsButtons
 * decides which buttons show, using isDataReceived and resetEnemiesPrice from the search.
 */
namespace Brinewake.Lobby.Skirmish;

public sealed partial class FindEnemyScreen
{
    const string BASIC_THREE_WINS = "lootbox_1_skirmishCounter", STREAK_WINS = "lootbox_2_skirmishSeries";

    AdsService? adsService;

    public required SkirmishChestRow shortStreak, longStreak;
    public required Button refreshAdsButton;

    /// <summary>
    /// Subscribed only while the screen is enabled; OnDisabled must mirror this.
    /// </summary>
    protected override void OnEnabled() { if (adsService != null) adsService.onAdsLoaded += UpdateAdsButtons; }
    protected override void OnDisabled() { if (adsService != null) adsService.onAdsLoaded -= UpdateAdsButtons; }

    void ShowWins()
    {
        shortStreak.series.Create(GameParameters.skirmishWinCounterLength, UserProfile.Instance.skirmishBasicRewardCounter);
        longStreak.series.Create(GameParameters.skirmishWinStreakLength, UserProfile.Instance.skirmishStreakRewardCounter);
    }

    /// <summary>
    /// The form without arguments serves as the callback that the chest rows receive.
    /// </summary>
    void AskForChests() => AskForChests(false, false);

    void AskForChests(bool usedStreakAds, bool usedWinsAds) => ServerConnection.GetSkirmishChestInfo(usedStreakAds, usedWinsAds, (wins, streak) =>
    {
        // The answer can come after the screen is gone.
        if (!this.Exists()) return;
        var profile = UserProfile.Instance;
        // Adds the chest's full duration in seconds to the number received: 1000 with a one-hour
        // chest gives 4600.
        shortStreak.ShowChest(profile.skirmishWinsChestAvailableCount, wins + (long)GameParameters.SkirmishWinsChestTime.TotalSeconds, AskForChests);
        longStreak.ShowChest(profile.skirmishStreakChestAvailableCount,
            streak + (long)GameParameters.SkirmishStreakChestTime.TotalSeconds, AskForChests);
        UpdateAdsButtons();
    });

    // ---- chests for an advertisement

    void UpdateAdsButtons()
    {
        var (profile, isReady) = (UserProfile.Instance, adsService is { RewardedVideoReady: true });
        // Both chests draw on one shared allowance, so an advertisement for either counts against
        // the other.
        var isChestOffered = isReady && AdAllowance.SkirmishChest.IsOpen(profile.adsData.restockAds, profile.adsData.skirmishChestAdsUsed);
        shortStreak.adButton.Object.Active = isChestOffered && profile.skirmishWinsChestAvailableCount == 0;
        longStreak.adButton.Object.Active = isChestOffered && profile.skirmishStreakChestAvailableCount == 0;
        // The division tells which refresh comes next, as the price grows by one base price each
        // time. With a base of 10 and a limit of 3, the button shows at 10, 20 and 30 but not at
        // 40. Paid refreshes count too.
        refreshAdsButton.Object.Active = isReady && isDataReceived
            && resetEnemiesPrice / GameParameters.skirmishEnemyResetHardPrice <= GameParameters.enemyChangeAdsChangesLimits
            && AdAllowance.SkirmishEnemyChange.IsOpen(profile.adsData.restockAds, profile.adsData.skirmishEnemyChangedAdsUsed);
    }

    void ShowAds(string source, Action onSuccess)
    {
        // Hidden at once so that no second advertisement can be started; UpdateAdsButtons brings
        // back those still allowed.
        shortStreak.adButton.Object.Active = longStreak.adButton.Object.Active = refreshAdsButton.Object.Active = false;
        adsService!.ShowRewardedAds(source, onSuccess, UpdateAdsButtons, UpdateAdsButtons);
    }

    public void OnRefreshAdsClick() => ShowAds("enemy_change", () =>
    {
        // Costs nothing, yet raises the price of the next refresh like a paid one. The counter
        // below is increased in time, because the button stays hidden until the new opponent is
        // shown.
        ResetEnemiesInternal(0, isAdUsed: true);
        UserProfile.Instance.adsData.IncreaseSkirmishEnemyChangeAdsUsed();
    });

    public void OnWinsChestAdsClick() => ShowAds("skirmish_chest", () => TakeChest(isStreak: false));
    public void OnStreakChestAdsClick() => ShowAds("skirmish_chest_rare", () => TakeChest(isStreak: true));

    void TakeChest(bool isStreak)
    {
        // Counted before the request, so the button update in its answer sees the new number.
        UserProfile.Instance.adsData.IncreaseSkirmishChestAdsUsed();
        AskForChests(isStreak, !isStreak);
    }
}
