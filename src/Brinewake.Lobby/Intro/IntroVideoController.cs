namespace Brinewake.Lobby.Intro;

/// <summary>Plays the film at the end of the intro. The lobby follows when it ends, fails, is missing or is skipped.</summary>
public sealed class IntroVideoController : Component
{
    const float FadeSeconds = 0.5f;

    IAudioService? audioService;
    bool fadeInProgress, isPrepared, isLeaving;
    float skipButtonTimer;

    public required SceneObject videoCanvas, videoTexture, skipButton;
    public required Group fade;
    public required VideoSubtitles videoSubtitles;
    public float skipButtonShowTime = 3;
    /// <summary>Skips the whole intro. It works only once.</summary>
    public Button? introSkipButton;

    public IVideoPlayer? videoPlayer { get; set; }

    void Construct(IAudioService? audioService) => this.audioService = audioService;

    protected override void OnCreated()
    {
        videoCanvas.Active = skipButton.Active = false;
        this.Listen(GlobalEvents.AndroidBackButtonPressed, OnBack);
    }

    public void LaunchVideo()
    {
        audioService?.StopAll();
        HideIntroButton();
        videoCanvas.Active = fadeInProgress = true;
        videoTexture.Active = false;
        if (videoPlayer is { } player)
        {
            player.Prepared += OnVideoPrepareCompleted;
            player.Failed += SkipVideo;
            player.Ended += SkipVideo;
            player.Prepare();
        }
        Tween(0, 1, FadeSeconds, alpha => fade.Alpha = alpha).Then(OnFaded);
    }

    void OnFaded()
    {
        fadeInProgress = false;
        if (videoPlayer == null) SkipVideo();
        else if (isPrepared) Play();
    }

    void OnVideoPrepareCompleted()
    {
        isPrepared = true;
        if (!fadeInProgress) Play();
    }

    void Play()
    {
        videoTexture.Active = true;
        videoPlayer!.Play();
        videoSubtitles.Play();
    }

    // ---- skipping

    /// <summary>A click on the film shows the button for a while.</summary>
    public void ShowSkipButton()
    {
        skipButtonTimer = skipButtonShowTime;
        skipButton.Active = true;
    }

    protected override void OnFrame(float seconds)
    {
        if (!skipButton.Active) return;
        if (skipButtonTimer > 0) skipButtonTimer -= seconds;
        else skipButton.Active = false;
    }

    public void OnSkipButtonClick() => SkipVideo();

    /// <summary>The first Escape shows the button, the second one skips.</summary>
    void OnBack()
    {
        if (skipButton.InUse) OnSkipButtonClick();
        else if (videoTexture.InUse) ShowSkipButton();
    }

    public void SkipVideo()
    {
        if (isLeaving) return;
        isLeaving = true;
        HideIntroButton();
        videoSubtitles.Stop();
        Run(LeaveBattle());
    }

    /// <summary>Hidden during the film, which has its own button.</summary>
    void HideIntroButton() => introSkipButton?.Object.Active = false;

    /// <summary>Waits for the curtain: if it were still opening, it could not be closed again.</summary>
    static IEnumerator<Wait> LeaveBattle()
    {
        yield return Wait.Until(() => BattleUI.Instance.IsScreenLoaded);
        BattleLogic.Instance.ForceExitBattle();
    }
}
