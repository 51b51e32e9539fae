/*
 * Run loads a scene, and Begin shows it at medium quality and starts a pass. OnFrame counts the
 * frames of a pass, and EndPass stores their average and either starts a second pass at high
 * quality or goes to Finish, which removes the scene and calls back. ApplySettingsAfterBenchmark
 * is a separate step for the caller, to be taken once IsComplete is true.
 */
namespace Brinewake.Core.Options;

/// <summary>Finds out on the first start which picture quality the machine sustains: medium first, then high.</summary>
public sealed class BenchmarkTest : SingletonAutoCreateBehaviour<BenchmarkTest>
{
    public const int FPS_HIGH_QUALITY = 25, FPS_MEDIUM_QUALITY = 25, FRAMES_TO_COUNT = 120, START_WAITING_TIME = 3, LAG_WAITING_TIME = 1;
    /// <summary>
    /// In seconds, so 10 frames per second.
    /// </summary>
    const float SlowFrame = 0.1f;

    /// <summary>
    /// Indexed by the number of the QualityLevel; 0 means not measured.
    /// </summary>
    readonly int[] avarageFps = new int[3];
    SceneObject? scene;
    Action? onComplete;
    bool isRunning, isCalculating, hasMeasured;
    float deltaTime, fpsSum, lagWaitingTimer;
    int framesLeft;

    /// <summary>The template that is shown while frames are counted.</summary>
    public string sceneReference = "";

    public bool IsComplete { get; private set; }

    public void Run(Action? onComplete = null)
    {
        // Otherwise a high result of an earlier run would count although this one stopped at
        // medium.
        Array.Clear(avarageFps);
        this.onComplete = onComplete;
        IsComplete = hasMeasured = false;
        // If the scene fails to load, the run still completes, but with hasMeasured false.
        World.Assets.Get<Template<SceneObject>>(sceneReference, Begin, Finish);
    }

    void Begin(Template<SceneObject> template)
    {
        Settings.Instance.SetQualityLevel(QualityLevel.Medium);
        scene = template.Copy(Object);
        StartPass(START_WAITING_TIME);
    }

    void StartPass(float waitForLags)
    {
        (deltaTime, fpsSum, isCalculating, framesLeft, lagWaitingTimer, isRunning) = (0, 0, false, FRAMES_TO_COUNT, waitForLags, true);
    }

    protected override void OnFrame(float seconds)
    {
        // Count divides by this time, so it must be above zero.
        if (!isRunning || World.RealSeconds <= 0) return;
        deltaTime += (World.RealSeconds - deltaTime) * 0.1f;
        if (isCalculating) Count();
        else if (deltaTime < SlowFrame || lagWaitingTimer <= 0) (isCalculating, deltaTime) = (true, 0);
        else lagWaitingTimer -= World.RealSeconds;
    }

    void Count()
    {
        // Averages rates, not times: frames of 0.02 and 0.04 seconds add 50 and 25.
        fpsSum += 1 / World.RealSeconds;
        if (--framesLeft <= 0) EndPass();
    }

    void EndPass()
    {
        isRunning = isCalculating = false;
        hasMeasured = true;
        // The current quality tells which pass has ended, so it must not change during one.
        var quality = Settings.Instance.Quality;
        // Rounded up, so an average of 24.2 becomes 25 and passes.
        avarageFps[(int)quality] = (int)MathF.Ceiling(fpsSum / FRAMES_TO_COUNT);
        if (quality == QualityLevel.Medium && avarageFps[(int)quality] >= FPS_MEDIUM_QUALITY)
        {
            Settings.Instance.SetQualityLevel(QualityLevel.High);
            StartPass(LAG_WAITING_TIME);
        }
        else Finish();
    }

    void Finish()
    {
        // Null when loading failed.
        scene?.Destroy();
        scene = null;
        IsComplete = true;
        Settings.Instance.SetFPSLimit(FPSLimit.Optimal);
        onComplete?.Invoke();
    }

    /// <summary>Chooses the quality. Without a measurement in this run everything stays.</summary>
    public void ApplySettingsAfterBenchmark()
    {
        if (!IsComplete || !hasMeasured) return;
        var (medium, high) = (avarageFps[(int)QualityLevel.Medium], avarageFps[(int)QualityLevel.High]);
        // Best first: medium 40 and high 20 give medium, while medium 18 gives low, as the high
        // pass never ran.
        var (quality, result, fps) =
            high >= FPS_HIGH_QUALITY ? (QualityLevel.High, "high", high)
            : medium >= FPS_MEDIUM_QUALITY ? (QualityLevel.Medium, "medium", medium)
            : (QualityLevel.Low, "low", medium);
        // Low is also judged by the medium pass, so the log calls its number medium.
        World.Log.Info($"{(quality == QualityLevel.High ? "High" : "Medium")} FPS: {fps}. Setting {result} quality");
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
