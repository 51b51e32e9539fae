/*
 * OnStarted records the resting place and moves the element out, then OnFrame brings it back after
 * the delay and disables the component. Enabling it again resets the clock and repeats the slide
 * between the same two positions.
 */
namespace Brinewake.Lobby.Spare;

/// <summary>Slides an element in from an edge of the screen when it appears.</summary>
public sealed class UIAppearAnimation : Component
{
    public enum HorizontalType { None, Left, Right }
    public enum VerticalType { None, Top, Bottom }

    Vector2 originalPosition, offScreenPosition;
    float time;

    public float delay;
    public HorizontalType horizontal;
    public VerticalType vertical;
    public UIAppearAnimationSettings settings = new();

    protected override void OnStarted()
    {
        // The slide needs a Rect, so an object without one logs an error and switches this
        // component off.
        if (Object.Rect is not { } rect)
        {
            World.Log.Error("UIAppearAnimation on simple transform disabled");
            Enabled = false;
            return;
        }
        var (place, size) = (rect.Offset, rect.Size);
        originalPosition = place;
        // An axis set to None keeps its value. With place.X 10 and size.X 100, Right starts at 190
        // and Left at -210.
        offScreenPosition = new(
            horizontal switch { HorizontalType.Right => 2 * size.X - place.X, HorizontalType.Left => -place.X - 2 * size.X, _ => place.X },
            vertical switch { VerticalType.Top => 2 * size.Y - place.Y, VerticalType.Bottom => -place.Y - 2 * size.Y, _ => place.Y });
        rect.Offset = offScreenPosition;
    }

    protected override void OnEnabled() => time = 0;

    protected override void OnFrame(float seconds)
    {
        time += seconds;
        // Reduced motion ends the slide on the first frame. As this test comes first, a duration
        // of zero never reaches the division below.
        if (World.Display.ReducedMotion || time >= settings.duration + delay)
        {
            Enabled = false;
            // Set exactly, since the last interpolated frame may fall short of the end.
            Rect.Offset = originalPosition;
        }
        else if (time > delay)
            Rect.Offset = Vector2.Lerp(offScreenPosition, originalPosition, settings.animationCurve.At((time - delay) / settings.duration));
    }
}
