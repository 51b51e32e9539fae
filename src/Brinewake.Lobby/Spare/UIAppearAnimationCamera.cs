/*
 * Waits until its camera's zoom is configured, takes that as the target, and animates towards it
 * from a scaled value. Disabling restores the target and clears started, which ends one run and
 * allows the next.
 */
namespace Brinewake.Lobby.Spare;

/// <summary>Animates a camera to its zoom each time the zoom is set.</summary>
public sealed class UIAppearAnimationCamera : Component
{
    float originalZoom, offScreenZoom, time;
    bool started;

    public Camera? cam;
    public float delay, offScreenZoomMult = 0.8f;
    public UIAppearAnimationSettings settings = new();

    float Zoom
    {
        // A positive ViewAngle serves as the zoom, otherwise ViewHeight does; the setter chooses
        // in the same way.
        get => cam!.ViewAngle > 0 ? cam.ViewAngle : cam.ViewHeight;
        set
        {
            if (cam!.ViewAngle > 0) cam.ViewAngle = value;
            else cam.ViewHeight = value;
        }
    }

    protected override void OnStarted()
    {
        if (cam == null) World.Log.Error("UIAppearAnimationCamera camera not set");
        else this.Listen(GlobalEvents.CameraZoomConfigured, OnZoomConfigured, getLastEvent: true);
    }

    void OnZoomConfigured(object? camera)
    {
        // Events for other cameras are ignored, as are those during a run, when Zoom would hold an
        // intermediate value instead of the target.
        if (camera != cam || started) return;
        originalZoom = Zoom;
        // With the default multiplier, a zoom of 60 starts at 48.
        Zoom = offScreenZoom = originalZoom * offScreenZoomMult;
        (started, time, Enabled) = (true, 0, true);
    }

    protected override void OnFrame(float seconds)
    {
        if (!started) return;
        time += seconds;
        // The final zoom is not set here but in OnDisabled, which also covers a run that is cut
        // short.
        if (World.Display.ReducedMotion || time >= settings.duration + delay) Enabled = false;
        else if (time > delay) Zoom = float.Lerp(offScreenZoom, originalZoom, settings.animationCurve.At((time - delay) / settings.duration));
        else return;
        // Sent for frames that animate or finish, but not during the delay.
        GlobalEventManager.SendEvent(GlobalEvents.CameraZoomAnimated);
    }

    protected override void OnDisabled()
    {
        if (!started) return;
        Zoom = originalZoom;
        started = false;
    }
}
