namespace Brinewake.Lobby.Cameras;

/// <summary>Animates a camera to its zoom each time the zoom is set.</summary>
public sealed class UIAppearAnimationCamera : Component
{
    float originalZoom, offScreenZoom, shownZoom, time;
    bool started;

    public required Camera cam;
    public float delay, offScreenZoomMult = 0.8f;
    public UIAppearAnimationSettings settings = new();

    float Zoom
    {
        get => cam.ViewAngle > 0 ? cam.ViewAngle : cam.ViewHeight;
        set
        {
            if (cam.ViewAngle > 0) cam.ViewAngle = value;
            else cam.ViewHeight = value;
        }
    }

    protected override void OnStarted() => this.Listen(GlobalEvents.CameraZoomConfigured, OnZoomConfigured, getLastEvent: true);

    /// <summary>The same event may come again while the camera is on its way.</summary>
    void OnZoomConfigured(object? camera)
    {
        if (camera != cam || started && Zoom == shownZoom) return;
        originalZoom = Zoom;
        offScreenZoom = originalZoom * offScreenZoomMult;
        (started, time, Enabled) = (true, 0, true);
        Show(offScreenZoom);
    }

    void Show(float zoom)
    {
        Zoom = zoom;
        shownZoom = Zoom;
    }

    protected override void OnFrame(float seconds)
    {
        if (!started) return;
        if (Zoom != shownZoom)
        {
            // The player has zoomed by himself, or the window has changed its shape.
            started = false;
            return;
        }
        time += seconds;
        if (World.Display.ReducedMotion || time >= settings.duration + delay) Enabled = false;
        else if (time > delay) Show(float.Lerp(offScreenZoom, originalZoom, settings.animationCurve.At((time - delay) / settings.duration)));
        else return;
        GlobalEventManager.SendEvent(GlobalEvents.CameraZoomAnimated);
    }

    protected override void OnDisabled()
    {
        if (!started) return;
        Zoom = originalZoom;
        started = false;
    }
}
