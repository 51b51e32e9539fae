namespace Brinewake.Lobby.Options;

/// <summary>
/// Determines the best picture quality for the machine: it measures medium quality first, then high. The measurement runs while the player is in the
/// first lobby, so that he need not wait.
/// </summary>
public sealed class BenchmarkTest : SingletonAutoCreateBehaviour<BenchmarkTest>
{
    public const int FPS_HIGH_QUALITY = 25, FPS_MEDIUM_QUALITY = 25, FRAMES_TO_COUNT = 120, START_WAITING_TIME = 3, LAG_WAITING_TIME = 1;
    const float SlowFrame = 0.1f;
    /// <summary>If not all frames have been counted by then, the machine is too slow anyway.</summary>
    const float LongestPass = (float)FRAMES_TO_COUNT / FPS_MEDIUM_QUALITY;

    readonly int[] avarageFps = new int[3];
    Action? onComplete;
    QualityLevel measured;
    bool isRunning, isCalculating, isSceneHidden;
    float deltaTime, fpsSum, lagWaitingTimer, passTime;
    int frames;

    public bool IsComplete { get; private set; }

    /// <summary>A window with a still picture behind it costs little, so nothing is measured while one is open.</summary>
    protected override void OnAwake()
    {
        this.Listen(GlobalEvents.BackgroundCameraDeactivate, () => isSceneHidden = true);
        this.Listen(GlobalEvents.BackgroundCameraActivate, () => isSceneHidden = false);
        this.Listen(GlobalEvents.ScreenFadeOut, () => isSceneHidden = false);
    }

    /// <summary>Starts when the first screen has opened, if this machine has not been measured yet.</summary>
    public void RunWhenScreenOpens()
    {
        if (Settings.Instance.RestartBenchmark) this.Listen(GlobalEvents.ScreenFadeOut, OnScreenOpened);
    }

    void OnScreenOpened()
    {
        GlobalEventManager.Unsubscribe(GlobalEvents.ScreenFadeOut, OnScreenOpened);
        Run(ApplySettingsAfterBenchmark);
    }

    public void Run(Action? onComplete = null)
    {
        Array.Clear(avarageFps);
        this.onComplete = onComplete;
        IsComplete = false;
        StartPass(QualityLevel.Medium, START_WAITING_TIME);
    }

    void StartPass(QualityLevel quality, float waitForLags)
    {
        Settings.Instance.SetQualityLevel(measured = quality);
        (deltaTime, fpsSum, frames, passTime, isCalculating, lagWaitingTimer, isRunning) = (0, 0, 0, 0, false, waitForLags, true);
    }

    protected override void OnFrame(float seconds)
    {
        // A minimised window has few frames, whatever the machine can do.
        if (!isRunning || isSceneHidden || !World.Display.HasFocus || World.RealSeconds <= 0) return;
        deltaTime += (World.RealSeconds - deltaTime) * 0.1f;
        if (isCalculating) Count();
        else if (deltaTime < SlowFrame || lagWaitingTimer <= 0) isCalculating = true;
        else lagWaitingTimer -= World.RealSeconds;
    }

    void Count()
    {
        fpsSum += 1 / World.RealSeconds;
        passTime += World.RealSeconds;
        if (++frames >= FRAMES_TO_COUNT || passTime > LongestPass) EndPass();
    }

    void EndPass()
    {
        isRunning = false;
        if (Settings.Instance.Quality != measured)
        {
            // The player has changed the quality himself in the meantime, so his choice is kept.
            Settings.Instance.SetBenchmarkCompleted();
            Settings.Instance.Save();
            return;
        }
        avarageFps[(int)measured] = (int)MathF.Ceiling(fpsSum / frames);
        if (measured == QualityLevel.Medium && avarageFps[(int)measured] >= FPS_MEDIUM_QUALITY) StartPass(QualityLevel.High, LAG_WAITING_TIME);
        else Finish();
    }

    void Finish()
    {
        IsComplete = true;
        // The player may have chosen another limit meanwhile.
        if (Settings.Instance.FPS == FPSLimit.Limit60) Settings.Instance.SetFPSLimit(FPSLimit.Optimal);
        onComplete?.Invoke();
    }

    /// <summary>Sets the quality by the result. Does nothing if there was no measurement in this run.</summary>
    public void ApplySettingsAfterBenchmark()
    {
        if (!IsComplete) return;
        var (medium, high) = (avarageFps[(int)QualityLevel.Medium], avarageFps[(int)QualityLevel.High]);
        var (quality, result, fps) =
            high >= FPS_HIGH_QUALITY ? (QualityLevel.High, "high", high)
            : medium >= FPS_MEDIUM_QUALITY ? (QualityLevel.Medium, "medium", medium)
            : (QualityLevel.Low, "low", medium);
        World.Log.Info($"{(quality == QualityLevel.High ? "High" : "Medium")} FPS: {fps}. Setting {result} quality");
        Settings.Instance.SetBenchmarkCompleted();
        Settings.Instance.SetQualityLevel(quality);
        Settings.Instance.Save();
        Report(medium, high, result);
    }

    static void Report(int medium, int high, string result)
    {
        var parameters = new Dictionary<string, object> { ["average_fps"] = medium, ["result"] = result };
        if (high > 0) parameters["average_fps_high"] = high;
        AnalyticsUtils.SendEvent("benchmark", parameters);
    }
}
