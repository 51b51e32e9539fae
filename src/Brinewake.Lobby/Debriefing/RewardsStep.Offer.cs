/*
 * Shows the skulls of the lost streak, then offers to restore it and holds the step until the
 * player has decided. OfferStreak pauses the debriefing; paying or watching an advertisement goes
 * through Hold, a server call and Restore, while declining goes straight to Resume. Resume lifts
 * the pause and ends the step in both cases. The choices share debriefing.IsPause, IsSkipping and
 * PlayedTime, so a path that calls Hold must reach Resume.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>The offer to keep the winning streak for gems or an advertisement.</summary>
public sealed partial class RewardsStep
{
    const float OfferSeconds = 2.9f, ThinkSeconds = 1.75f, RestoredSeconds = 1.5f;

    /// <summary>Turns a skull away. The victory then takes its place.</summary>
    const string skullMarkerUnsetAnimationName = "SkullMarkerUnset";

    Routine? restoring;

    public required SceneObject saveStreakPanelRT, descriptionSaveStreakRT, buttonSaveStreakRT, buttonSaveStreakAdsRT;
    public required ButtonWithPrice buttonSaveStreak;
    public required DebriefingAnimation buttonSaveStreakAnimation, buttonSaveStreakAdsAnimation;
    public required LocalizationKey descriptionSaveStreakText;

    int Streak => debriefing.BeforeSkirmishStreakCount;
    int Price => Utils.GetSaveStreakPrice(Streak);
    bool streakCanBeSavedByAds => adsService is { RewardedVideoReady: true } && StreakCanBeSavedByAds();

    public bool StreakCanBeSavedByAds()
    {
        var (ads, used) = (Player.adsData, Player.adsData.skirmishStreakAdsUsed);
        // The first use needs the restock time to have ended; later uses need only stay below the
        // view limit. With a limit of 3, used counts of 1 and 2 pass and 3 doesn't. The streak
        // limit applies either way.
        return (used == 0 && ads.RestockTimeEnds(AdsData.SkirmishStreakSaveId) || used >= 1 && used < GameParameters.streakSaveAdsViewLimit)
            && Streak <= GameParameters.streakSaveAdsVictoryLimits;
    }

    void SetupOffer() => descriptionSaveStreakText.Localize($"{Player.hardCash}");

    IEnumerator<Wait> OfferStreak()
    {
        buttonSaveStreak.Init(OnSaveFromHardComplete, "", "");
        buttonSaveStreak.ResetData();
        buttonSaveStreak.AddCurrency(RewardItemType.Hard, Price);
        ShowHard(true);
        winStreakChestRT.Active = true;
        yield return PlayAnimation(winStreakChestAnimation);
        // One skull for each victory in the streak; further markers stay as they are.
        foreach (var skull in longStreak.CreatedMarkers.Take(Streak))
        {
            yield return PlayAnimation(skull.clip);
            PlaySound("effect_hit_flesh");
        }
        saveStreakPanelRT.Active = true;
        yield return EnableRT(descriptionSaveStreakRT);
        buttonSaveStreakRT.Active = true;
        yield return PlayAnimation(buttonSaveStreakAnimation);
        if (streakCanBeSavedByAds)
        {
            buttonSaveStreakAdsRT.Active = true;
            yield return PlayAnimation(buttonSaveStreakAdsAnimation);
        }
        // Input is enabled only after the whole offer has appeared.
        canvasGroup!.Interactable = true;
        yield return WaitSeconds(ThinkSeconds);
        debriefing.IsPause = true;
        yield return Wait.Until(() => !debriefing.IsPause);
        // If the player continued, he has seen the offer; after a purchase the step continues by itself.
        if (!IsSkipping) PlayedTime = StepTime;
    }

    // ---- the player's choice

    /// <summary>The price button handles the purchase; if it fails, the offer stays open.</summary>
    public void OnSaveStreakClick() => debriefing.IsPause = true;

    public void OnSaveFromHardComplete()
    {
        // A failed charge returns before Hold, so the buttons stay usable.
        if (!UserProfile.TryCharge(RewardItemType.Hard, Price, "Save streak purchase")) return;
        Hold();
        audioPlayer?.Play("add_hard");
        ServerConnection.BuySaveSkirmishStreak(Streak, false, OnBuySaveStreakComplete);
    }

    public void OnSaveStreakAdsClick()
    {
        Hold();
        adsService?.ShowRewardedAds("streak_save", OnAdsUsed, OnNoSaveStreakClick);
    }

    void Hold()
    {
        // Prevents a second choice while the first is under way; IsSkipping keeps the step's time
        // still meanwhile.
        canvasGroup!.Interactable = false;
        IsSkipping = debriefing.IsPause = true;
    }

    void OnAdsUsed()
    {
        audioPlayer?.Play("add_hard");
        ServerConnection.BuySaveSkirmishStreak(Streak, true, OnAdsSaveStreakComplete);
    }

    void OnAdsSaveStreakComplete()
    {
        OnBuySaveStreakComplete();
        // Counted only on this path, so gem purchases don't use up the advertisement limit.
        Player.adsData.IncreaseSkirmishStreakAdsUsed();
    }

    void OnBuySaveStreakComplete()
    {
        if (this.Exists()) restoring = Run(Restore());
    }

    IEnumerator<Wait> Restore()
    {
        saveStreakPanelRT.Active = false;
        // Plays clips and sounds directly instead of through PlayAnimation and PlaySound, so that
        // a skip neither rewinds nor silences the restoring. Each skull has to turn away before
        // the victory takes its place.
        for (var i = 0; i < Streak; i++)
        {
            yield return Run(longStreak.CreatedMarkers[i].clip.Play(skullMarkerUnsetAnimationName));
            audioPlayer?.Play("get_trophy_common");
            yield return Run(longStreak.Restore(i).clip.Play());
        }
        yield return Wait.Seconds(RestoredSeconds);
        Resume();
    }

    public void OnNoSaveStreakClick()
    {
        Resume();
        audioPlayer?.Play("action_denial");
    }

    void Resume()
    {
        IsSkipping = debriefing.IsPause = false;
        // Puts the time at the end, so StayUntilSeen passes without a further click.
        PlayedTime = StepTime;
    }

    void ShowHard(bool value)
    {
        if (topDataPanel == null) return;
        // Whichever value is given, experience, soft currency, medals and the shop button are
        // hidden.
        topDataPanel.Enable(true);
        topDataPanel.ShowExperiencePanel(false);
        topDataPanel.ShowRightPanel(value);
        topDataPanel.ShowSoft(false);
        topDataPanel.ShowHard(value);
        topDataPanel.ShowCaptainMedals(false);
        // The rating lost in this battle is deducted later, so until then the counter would contradict the result.
        topDataPanel.ShowRating(!value);
        topDataPanel.ShowShopButton(false);
    }
}
