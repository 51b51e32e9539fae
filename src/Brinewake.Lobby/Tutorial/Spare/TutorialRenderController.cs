namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>The camera for the tutorial's characters. In narrow windows it shows more at the top and bottom instead of less at the sides.</summary>
public sealed class TutorialRenderController : Component
{
    const float WidthByHeight = 16f / 9;

    float originalHeight;

    public required Camera cam;

    public Camera GetCamera() => cam;

    protected override void OnStarted()
    {
        originalHeight = cam.ViewHeight;
        this.Listen(GlobalEvents.ScreenAspectChanged, Fit);
    }

    void Fit() => cam.ViewHeight = originalHeight * Math.Max(1, WidthByHeight * World.Ui.Screen.Y / World.Ui.Screen.X);
}
