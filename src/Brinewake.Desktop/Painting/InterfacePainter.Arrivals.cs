using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The part for animations when screens, lists and windows appear or disappear.</summary>
public sealed partial class InterfacePainter
{
    const float SlideSeconds = 0.3f, SlidePause = 0.03f, LongestArrival = 3, RiseSeconds = 0.18f, RiseWay = 16, RisePause = 0.025f;
    const int MostRising = 12, MostSliding = 5;
    const float EnterSeconds = 0.12f, LeaveSeconds = 0.14f, LeaveFrames = 3, LeaveScale = 0.96f;

    readonly record struct Moment(double Time, long Frame);

    readonly List<(SceneObject Window, Moment Since)> leaving = [];
    List<SceneObject> windows = [], windowsBefore = [];
    /// <summary>Windows below a cover. Nobody sees them, so they must not be seen fading out either.</summary>
    readonly List<SceneObject> windowsBelow = [];

    void NoteWindow(SceneObject window)
    {
        windows.Add(window);
        if (!covered) windowsBelow.Remove(window);
        else if (!windowsBelow.Contains(window)) windowsBelow.Add(window);
    }

    /// <summary>How much is visible of a page that may just have opened.</summary>
    float Enter(SceneObject page)
    {
        if (!motions.IsRunning(page, Motion.Enter)) motions.Forget(page, Motion.Enter);
        return motions.Rise(page, Motion.Enter, EnterSeconds);
    }

    Moment Now => new(world.RealTime, world.FrameCount);

    /// <summary>
    /// How far something that closed at a given moment has faded. The next window may take two frames to open, and on slow machines the screen would
    /// flash in between if the last one were already gone.
    /// </summary>
    float LeaveProgress(Moment since) =>
        Math.Min((float)(world.RealTime - since.Time) / LeaveSeconds, (world.FrameCount - since.Frame) / LeaveFrames);

    /// <summary>Closed windows are inactive, but they are still in the tree and can be drawn while they fade out.</summary>
    void PaintLeaving()
    {
        // Some windows fade by themselves before they close, and would be seen again.
        foreach (var window in windowsBefore)
            if (!windows.Contains(window) && !windowsBelow.Remove(window) && window.Exists() && !window.InUse
                && window.Get<Group>() is not { Alpha: <= 0 })
                leaving.Add((window, Now));
        (windows, windowsBefore) = (windowsBefore, windows);
        windows.Clear();
        if (leaving.Count == 0) return;
        leaving.RemoveAll(gone => LeaveProgress(gone.Since) >= 1 || !gone.Window.Exists() || gone.Window.InUse);
        foreach (var (window, since) in leaving)
        {
            var way = Ease.InQuad(LeaveProgress(since));
            var middle = world.Ui.Screen / 2;
            var smaller = Matrix3x2.CreateScale(ReducedMotion ? 1 : float.Lerp(1, LeaveScale, way), middle);
            brush.Layer(new(0, 0, world.Ui.Screen.X, world.Ui.Screen.Y), 1 - way);
            var around = new Around(smaller, new(0, 0, world.Ui.Screen.X, world.Ui.Screen.Y), plain, Faded: true);
            if (window.Active) Visit(window, around);
            else foreach (var child in window.Children) Visit(child, around);
            canvas.Restore();
        }
        windows.Clear();
    }

    /// <summary>
    /// Seconds since the parts began to move, or null when they have arrived. They are counted from the first picture on, since by the clock a screen
    /// that takes long to draw at first would already have arrived.
    /// </summary>
    float? Arriving(Arrival arrival)
    {
        if (ReducedMotion || world.RealTime - arrival.Since > LongestArrival) return null;
        var seconds = arrival.Delay + SlideSeconds + MostSliding * SlidePause;
        var way = motions.Rise(arrival, Motion.Arrive, seconds);
        return way < 1 ? way * seconds - arrival.Delay : null;
    }

    bool Filling(Scroll list) => !ReducedMotion && world.RealTime - list.Since < RiseSeconds + MostRising * RisePause;

    void VisitArriving(SceneObject thing, float time, in Around inside)
    {
        var number = 0;
        foreach (var child in thing.Children)
        {
            var way = child is { Active: true, Rect: { } rect } ? WayOut(rect.Place, Screen(SpotOf(child, rect, Matrix3x2.Identity), 0)) : default;
            if (way == default)
            {
                Visit(child, inside);
                continue;
            }
            way *= 1 - Ease.OutCubic(Math.Clamp((time - Math.Min(number++, MostSliding) * SlidePause) / SlideSeconds, 0, 1));
            Visit(child, inside with { Moved = Matrix3x2.CreateTranslation(MathF.Round(way.X), MathF.Round(way.Y)) * inside.Moved });
        }
    }

    /// <summary>
    /// The shortest way off the screen over an edge that the object is attached to, with y pointing down; zero for objects that are centred or fill
    /// the screen.
    /// </summary>
    Vector2 WayOut(Place place, in SKRect area)
    {
        var across = new Vector2(Way(place.Low.X, place.High.X, area.Right, world.Ui.Screen.X - area.Left), 0);
        var along = new Vector2(0, Way(1 - place.Low.Y, 1 - place.High.Y, area.Bottom, world.Ui.Screen.Y - area.Top));
        // At the top, parts would pass below the top panel.
        return across == default || along.Y > 0 && along.Y < MathF.Abs(across.X) ? along : across;

        static float Way(float low, float high, float before, float after) => low != high || low == 0.5f ? 0 : low < 0.5f ? -before : after;
    }

    /// <summary>Lets the cards of a list rise one after another. They may all be inside one box.</summary>
    void VisitRising(SceneObject thing, Scroll list, in Around inside)
    {
        while (thing.Children is [{ Active: true, Rect: not null } only] && only.Children.Length > 1 && only.Rect!.Paint == null) thing = only;
        var number = 0;
        foreach (var child in thing.Children)
        {
            if (!child.Active || child.Rect is not { } rect) continue;
            var way = Math.Clamp((float)(world.RealTime - list.Since - Math.Min(number++, MostRising) * RisePause) / RiseSeconds, 0, 1);
            var risen = inside with
            {
                Moved = Matrix3x2.CreateTranslation(0, MathF.Round(RiseWay * (1 - Ease.OutCubic(way)) * brush.Scale)) * inside.Moved,
                Faded = true,
            };
            if (way == 0) continue;
            if (way < 1) brush.Layer(Extent(child, SpotOf(child, rect, risen.Moved)), way);
            Visit(child, way < 1 ? risen : inside);
            if (way < 1) canvas.Restore();
        }
    }
}
