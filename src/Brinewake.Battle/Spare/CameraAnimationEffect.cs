/*
 * Moves the battle camera into the effect's container, and passes the time scale and loading
 * screen opacity that clips animate on to the game. OnStarted freezes the camera and holds the
 * animator until the camera has arrived. After that OnFrame forwards changed values, while OnApply
 * and OnAnimationEnd are entry points for the effect's key moments. OnDestroyed makes up for
 * whichever of these two has not happened.
 */
namespace Brinewake.Battle.Spare;

/// <summary>An effect that uses the battle's camera for its own shot, optionally in slow motion.</summary>
public sealed class CameraAnimationEffect : Component
{
    public bool captureCamera;
    public SceneObject? cameraContainer;
    public Animator? animator;
    /// <summary>Both are animated by the effect's clips.</summary>
    public float TimeScale { get; set; } = 1;
    public float LoadingScreenAlpha { get; set; }

    /// <summary>
    /// The values last passed on. Comparing with them means the world and the interface are written
    /// to only when a clip changes something.
    /// </summary>
    float prevTimeScale, prevLoadingScreenAlpha;
    Action? onApplyCallback;
    bool wasApplied, cameraRestored;

    public void SetOnApplyCallback(Action callback) => onApplyCallback = callback;

    protected override void OnStarted()
    {
        // Starting from the world's current scale keeps the first frame from changing it.
        TimeScale = prevTimeScale = World.TimeScale;
        // Clearing the flag also makes RestoreCamera leave the camera manager alone later.
        if (World.Display.ReducedMotion) captureCamera = false;
        if (!captureCamera || cameraContainer == null || !CameraManager.DoesInstanceExist()) return;
        var rig = CameraManager.Instance;
        rig.FreezeCamera();
        rig.cam.Object.MoveTo(cameraContainer, keepPlace: true);
        if (animator != null) animator.Enabled = false;
        // Checks the animator again because the callback may run after it has been cleared.
        rig.AnimateCameraMoveToZero(() => { if (animator != null) animator.Enabled = true; });
    }

    protected override void OnFrame(float seconds)
    {
        if (TimeScale != prevTimeScale) World.TimeScale = prevTimeScale = TimeScale;
        if (LoadingScreenAlpha == prevLoadingScreenAlpha) return;
        prevLoadingScreenAlpha = LoadingScreenAlpha;
        if (AbstractBattleUI.DoesInstanceExist()) AbstractBattleUI.Instance.SetLoadngScreenValue(LoadingScreenAlpha);
    }

    /// <summary>
    /// Runs the callback at most once, however often it is called.
    /// </summary>
    public void OnApply()
    {
        if (wasApplied) return;
        wasApplied = true;
        onApplyCallback?.Invoke();
    }

    public void OnAnimationEnd()
    {
        if (!cameraRestored) RestoreCamera();
    }

    void RestoreCamera()
    {
        if (captureCamera && cameraContainer != null && CameraManager.DoesInstanceExist()) CameraManager.Instance.RestoreCamera(true);
        (captureCamera, cameraRestored) = (false, true);
    }

    /// <summary>
    /// Whoever waits for the callback still gets it if the effect is destroyed before its clip
    /// reaches OnApply.
    /// </summary>
    protected override void OnDestroyed()
    {
        if (!cameraRestored) RestoreCamera();
        OnApply();
    }
}
