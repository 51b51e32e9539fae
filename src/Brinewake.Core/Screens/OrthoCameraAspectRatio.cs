namespace Brinewake.Core.Screens;

/// <summary>Keeps as much of the scene's width in a narrow window as in a wide one.</summary>
public sealed class OrthoCameraAspectRatio : Component
{
    const float ReferenceAspect = 640f / 360;

    public required Camera cam;
    /// <summary>Half the height that a wide window shows.</summary>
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

    public void UpdateAspect()
    {
        cam.Screen = World.Ui.Screen;
        cam.ViewHeight = 2 * targetSize * Math.Max(1, ReferenceAspect / (cam.Screen.X / cam.Screen.Y));
    }
}
