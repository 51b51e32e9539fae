namespace Brinewake.Core.Screens;

/// <summary>Shows the same width of the scene in narrow windows as in wide ones.</summary>
public sealed class OrthoCameraAspectRatio : Component
{
    const float ReferenceAspect = 640f / 360;

    public required Camera cam;
    /// <summary>Half the visible height in a wide window.</summary>
    public float targetSize = 5;

    public float CurrentSize => targetSize;

    protected override void OnStarted()
    {
        this.Listen(GlobalEvents.ScreenAspectChanged, UpdateAspect);
        UpdateAspect();
    }

    public void SetSize(float targetSize)
    {
        this.targetSize = targetSize;
        UpdateAspect();
    }

    public void UpdateAspect() => cam.ViewHeight = 2 * targetSize * Math.Max(1, ReferenceAspect / (cam.Screen.X / cam.Screen.Y));
}
