/*
 * Computes the character's position from the camera's view height and the window's aspect, again
 * whenever the aspect changes. The camera comes from SetCamera or, failing that, from a
 * TutorialRenderController above.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Keeps a character at the same place in the camera's picture, whatever the width of the window.</summary>
public sealed class TutorialAnimationAnchor : Component
{
    float depth;

    public ScreenPosition position;
    public Camera? cam;

    protected override void OnStarted()
    {
        depth = Object.Position.Z;
        this.Listen(GlobalEvents.ScreenAspectChanged, UpdatePosition);
        if (cam == null && Object.FindAbove<TutorialRenderController>() is { } scene) SetCamera(scene.GetCamera());
    }

    public void SetCamera(Camera cam)
    {
        this.cam = cam;
        UpdatePosition();
    }

    void UpdatePosition()
    {
        if (cam == null) return;
        var place = (int)position;
        // Counts row by row from the top left: 5 gives across 5 % 3 - 1 = 1 and up 1 - 5 / 3 = 0,
        // the middle of the right edge. Values outside the range give the centre.
        var (across, up) = position is < ScreenPosition.TopLeft or > ScreenPosition.BottomRight ? (0, 0) : (place % 3 - 1, 1 - place / 3);
        var (half, aspect) = (cam.ViewHeight / 2, World.Ui.Screen.X / World.Ui.Screen.Y);
        Object.Position = new(aspect * half * across, half * up, depth);
    }
}
