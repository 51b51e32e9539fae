/*
 * Init prepares the steps and starts DebriefingProcess, a routine that plays the needed ones in
 * array order and waits for each to stop playing. Beside it, UpdateProgressBar advances the
 * current step's PlayedTime, which fills that step's segment of the bar. Clicks and holding act on
 * the same state: they move PlayedTime, set IsPause or, through isNextHurried, reach the step to
 * come. After the last step, CloseDebriefing hands over the reward, hides the window and closes
 * it, with an advertisement in between if one is due.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>
/// Shows the results of a battle as a sequence of steps. A click completes the current step, the next one leaves it, and holding the button pauses.
/// At the end the reward is added to the profile, and its amounts fly to the counters in the lobby.
/// </summary>
public sealed class BattleDebriefing : AbstractDialog
{
    /// <param name="cover">Hides the finished results and then calls back, so that they can close unseen. If it returns false, they fade out.</param>
    public readonly record struct Settings(RewardsWindow.RewardData rewardData, bool battleResult, BattleEndParams battleEndParams,
        Func<Action, bool>? cover = null);

    /// <summary>
    /// A press released before this time is a click; a longer one pauses.
    /// </summary>
    const float HoldSeconds = 0.35f;

    AdsService? adsService;
    QuickRewardHandler? quickRewardHandler;
    PopupHintWindow? popupHintWindow;
    Func<Action, bool>? cover;
    DebriefingStep? currentStep;
    Routine? tapping;
    /// <summary>
    /// isNextHurried keeps a click made while a step was already leaving, until the next step
    /// starts.
    /// </summary>
    bool isDown, isNextHurried;

    public required AbstractFadeAnimation fadeAnimation;
    public required Group dialogCG, backgroundCG;
    public required Rect progressBarRT;
    public required SceneObject progressHintText;
    /// <summary>
    /// Runs parallel to debriefingSteps: the segment at index i belongs to the step at index i, so
    /// both arrays need the same order.
    /// </summary>
    public required StepProgressBar[] stepSliders;
    public required DebriefingStep[] debriefingSteps;

    public RewardsWindow.RewardData RewardData { get; private set; } = null!;
    public bool IsVictory { get; private set; }
    public BattleEndParams EndParams { get; private set; } = null!;
    public int BeforeSkirmishStreakCount => EndParams.beforeSkirmishStreakCount;
    public int BeforeSkirmishBasicCount => EndParams.beforeSkirmishBasicCount;
    /// <summary>The scale from which panels grow and to which they shrink.</summary>
    public Vector3 OutScale { get; } = new(0.55f, 0.55f, 0.55f);
    /// <summary>Pauses all waiting times of all steps.</summary>
    public bool IsPause { get; set; }
    public DebriefingStep? CurrentStep => currentStep;
    public new DialogController DialogController => base.DialogController;
    public Group DialogCanvasGroup => dialogCG;

    void Construct(QuickRewardHandler? quickRewardHandler, PopupHintWindow? popupHintWindow, AdsService? adsService) =>
        (this.quickRewardHandler, this.popupHintWindow, this.adsService) = (quickRewardHandler, popupHintWindow, adsService);

    public override void Init(object? obj, Action onInitComplete)
    {
        var settings = (Settings)obj!;
        (RewardData, IsVictory, EndParams, cover) = (settings.rewardData, settings.battleResult, settings.battleEndParams, settings.cover);
        (IsPause, isNextHurried, currentStep) = (false, false, null);
        // CloseDebriefing switched it off at the end of the previous battle.
        dialogCG.Interactable = true;
        fadeAnimation.SetVisible(false);
        base.Init(obj, onInitComplete);
        AudioPlayer?.PlayBattleMusic("music_result");
        for (var i = 0; i < debriefingSteps.Length; i++) debriefingSteps[i].Init(this, AudioPlayer, i);
        Run(DebriefingProcess());
        popupHintWindow?.Hide(false);
    }

    IEnumerator<Wait> DebriefingProcess()
    {
        foreach (var segment in stepSliders) segment.Object.Active = false;
        // Waits for all steps, even those that will not be shown.
        yield return Wait.Until(() => Array.TrueForAll(debriefingSteps, step => step.IsInitialized));
        ResetAll();
        fadeAnimation.FadeIn();
        // ResetAll switched this off; from here on OnBackgroundClick accepts clicks.
        backgroundCG.Interactable = true;
        foreach (var step in debriefingSteps)
        {
            if (!step.NeedShowThisStep) continue;
            currentStep = step;
            step.Object.Active = true;
            // Steps without a duration have their own button.
            progressHintText.Active = step.StepTime > 0;
            // Must precede the stored click, which is ignored unless the step is playing.
            step.StartProcess();
            if (isNextHurried) OnBackgroundClick();
            isNextHurried = false;
            // Runs beside the step instead of being awaited, because the step itself decides when
            // it has stopped playing.
            Run(UpdateProgressBar(step));
            yield return Wait.Until(() => !step.IsPlaying);
        }
        progressHintText.Active = false;
        CloseDebriefing();
    }

    /// <summary>The last step stays visible until the results close, so that the screen is never empty.</summary>
    public bool IsLast(DebriefingStep step) => Array.FindLast(debriefingSteps, one => one.NeedShowThisStep) == step;

    /// <summary>Waits for some time, which stands still while the player pauses.</summary>
    public IEnumerator<Wait> Rest(float left, Func<bool>? isHurried = null)
    {
        // Asked again in every frame, so a hurried caller stops waiting at the next frame. With 1
        // s left and a pause of 5 s, the wait takes 6 s.
        while (left > 0 && isHurried?.Invoke() != true)
        {
            var from = World.Time;
            yield return Wait.Frame;
            if (!IsPause) left -= (float)(World.Time - from);
        }
    }

    void ResetAll()
    {
        backgroundCG.Interactable = false;
        progressHintText.Active = true;
        // Segments share the bar equally, so their width depends on how many steps will be shown.
        var shown = debriefingSteps.Count(step => step.NeedShowThisStep);
        for (var i = 0; i < stepSliders.Length; i++)
        {
            stepSliders[i].stepSlider.Value = 0;
            stepSliders[i].Object.Active = debriefingSteps[i].NeedShowThisStep;
            // One gap is taken off for each segment: a bar 400 wide with gaps of 10 and four steps
            // gives (400 - 40) / 4 = 90.
            stepSliders[i].Rect.Width = (progressBarRT.Width - progressBarRT.Gap * shown) / shown;
        }
        foreach (var step in debriefingSteps) step.ResetAll();
    }

    IEnumerator<Wait> UpdateProgressBar(DebriefingStep step)
    {
        var bar = stepSliders[step.StepIndex].stepSlider;
        // Hurry sets PlayedTime directly, so the loop notices a jump in the next frame. A step
        // without a duration never enters the loop, which also avoids dividing by zero.
        while (step.PlayedTime < step.StepTime)
        {
            var from = World.Time;
            bar.Value = step.PlayedTime / step.StepTime;
            yield return Wait.Frame;
            // The time stands still during a skip, a pause, or once a step with advice is fully
            // shown; such a step leaves when the player clicks.
            if (!step.IsSkipping && !IsPause && !(step is { HasAdvice: true, IsShowed: true })) step.PlayedTime += (float)(World.Time - from);
        }
        bar.Value = 1;
    }

    // ---- clicking and holding

    public void OnBackgroundDown()
    {
        // A quick second press must not swallow the first click.
        if (tapping is { Done: false } && !isDown) OnBackgroundClick();
        // Only one routine may watch isDown; two would turn a single release into two clicks.
        tapping?.Stop();
        isDown = true;
        tapping = Run(Tapping());
    }

    /// <summary>
    /// Clears the flag only. Tapping sees it in a later frame and decides whether the press was a
    /// click or a pause.
    /// </summary>
    public void OnBackgroundUp() => isDown = false;

    IEnumerator<Wait> Tapping()
    {
        // Ends at the release or after 0.35 s. A release after 0.2 s is a click; one after 2 s
        // pauses for the remaining 1.65 s and does not click.
        for (var pressed = World.Time; isDown && World.Time - pressed < HoldSeconds;) yield return Wait.Frame;
        if (!isDown)
        {
            OnBackgroundClick();
            yield break;
        }
        while (isDown)
        {
            // Set in each frame, so the pause holds even if something else clears it while the
            // button is down.
            IsPause = true;
            yield return Wait.Frame;
        }
        IsPause = false;
    }

    public void OnBackgroundClick()
    {
        // Clicks count for nothing before the first step and while the background is locked.
        if (currentStep is not { } step || !backgroundCG.Interactable) return;
        // During a pause, a click resumes and does nothing else.
        if (IsPause) IsPause = false;
        else if (!step.IsPlaying) return;
        else if (!step.IsForceFinishing && !step.IsShowed) StepToFinish();
        else if (step is { IsShowed: true, IsFinished: false }) StepContinueClose();
        // The step is leaving already, so the click is meant for the next one.
        else isNextHurried = step is { IsFinished: true, StepTime: > 0 };
    }

    /// <summary>
    /// Jumps to the moment at which the step is fully shown; StepContinueClose jumps to its end.
    /// Both need a current step.
    /// </summary>
    public void StepToFinish() => Hurry("window_open", currentStep!.ToFinishTime);
    public void StepContinueClose() => Hurry("window_close", currentStep!.StepTime);

    void Hurry(string sound, float to)
    {
        IsPause = false;
        AudioPlayer?.Play(sound);
        // Moved before ForceFinish, so the bar and the step agree on how far the step has come.
        currentStep!.PlayedTime = to;
        currentStep.ForceFinish();
    }

    // ---- closing

    void CloseDebriefing()
    {
        dialogCG.Interactable = false;
        // Comes before the window is hidden, so the reward is handed over whichever way the
        // closing then goes.
        quickRewardHandler?.HandleDeferredReward(RewardData.reward);
        // A cover that returns true takes over the duty to call TryClose; with no cover, or one
        // that returns false, the fade calls it. Either way it should run once.
        if (cover?.Invoke(TryClose) != true) fadeAnimation.FadeOut(TryClose);
    }

    /// <summary>
    /// An advertisement needs a victory, a due date in the profile and the service. OnAdsFailed
    /// also serves when none is to be shown, so each outcome ends in Close.
    /// </summary>
    void TryClose()
    {
        var ads = UserProfile.Instance.adsData;
        if (IsVictory && ads.NeedShowBattleEndAd && adsService != null)
            adsService.ShowInterstitialAds("interstitial_battle_end", OnAdsSuccess, OnAdsFailed);
        else OnAdsFailed();
    }

    void OnAdsSuccess()
    {
        // Starts the count of wins anew and records that this battle was followed by an
        // advertisement.
        var ads = UserProfile.Instance.adsData;
        (ads.FirstBattleInterstitialShow, ads.WinsCounter, ads.lastBattleAdsIsShowed) = (false, 0, true);
        Close();
    }

    void OnAdsFailed()
    {
        UserProfile.Instance.adsData.lastBattleAdsIsShowed = false;
        Close();
    }

    public void Close() => TryToDeactivate();

    public override void Deactivate()
    {
        base.Deactivate();
        // Called after the base class has deactivated the dialog, so whoever opened the results
        // takes over once they are gone.
        onCloseAction?.Invoke();
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.SetAllButtonsInteractable(false);
        TopDataPanel.DisableBackButton();
        TopDataPanel.ShowExperiencePanel(false);
        TopDataPanel.HideNamePanel();
        // currentStep is read at the time of the call, so the panel follows a change of step only
        // when this method runs again.
        TopDataPanel.ShowRightPanel(currentStep is RewardsStep);
        TopDataPanel.ShowSoft(false);
        TopDataPanel.ShowShopButton(false);
    }
}
