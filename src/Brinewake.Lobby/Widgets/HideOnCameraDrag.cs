/*
 * Two global events start the fades, which share one tween, so a new fade replaces the one still
 * running.
 */
namespace Brinewake.Lobby.Widgets;

/// <summary>Fades its object out while the player moves the camera.</summary>
public sealed class HideOnCameraDrag : Component
{
    Tween? fading;
    Group canvasGroupToHide = null!;

    public float disappearTime = 0.25f;

    protected override void OnCreated() => canvasGroupToHide = Object.Get<Group>() ?? Object.Add<Group>();

    protected override void OnEnabled()
    {
        this.Listen(GlobalEvents.CameraDragStarted, Hide);
        this.Listen(GlobalEvents.CameraDragEnded, Show);
    }

    void Hide() => Fade(0);
    void Show() => Fade(1);

    void Fade(float to)
    {
        fading?.Stop();
        var from = canvasGroupToHide.Alpha;
        // The time depends on the distance left: from 0.4 to 1 it is 0.6 * 0.25 = 0.15, so an
        // interrupted fade keeps its speed.
        fading = Tween(from, to, MathF.Abs(to - from) * disappearTime, alpha => canvasGroupToHide.Alpha = alpha);
    }
}
