namespace Brinewake.Desktop.Painting;

/// <summary>The part for animations when screens, lists and windows appear or disappear.</summary>
public sealed partial class InterfacePainter
{
    const float SlideSeconds = 0.3f, SlideWay = 48, RiseSeconds = 0.18f, RiseWay = 16, RisePause = 0.025f;
    const int MostRising = 12;
    const float EnterSeconds = 0.12f, LeaveSeconds = 0.14f, LeaveScale = 0.96f;

    readonly List<(SceneObject Window, double Since)> leaving = [];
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
        if (!windowsBefore.Contains(page) && !leaving.Exists(gone => gone.Window == page)) motions.Forget(page, Motion.Enter);
        return motions.Rise(page, Motion.Enter, EnterSeconds);
    }

    /// <summary>Closed windows are inactive, but they are still in the tree and can be drawn while they fade out.</summary>
    void PaintLeaving()
    {
        // Some windows fade by themselves before they close, and would be seen again.
        foreach (var window in windowsBefore)
            if (!windows.Contains(window) && !windowsBelow.Remove(window) && window.Exists() && !window.InUse
                && window.Get<Group>() is not { Alpha: <= 0 })
                leaving.Add((window, world.RealTime));
        (windows, windowsBefore) = (windowsBefore, windows);
        windows.Clear();
        if (leaving.Count == 0) return;
        leaving.RemoveAll(gone => world.RealTime - gone.Since >= LeaveSeconds || !gone.Window.Exists() || gone.Window.InUse);
        foreach (var (window, since) in leaving)
        {
            var way = Ease.InQuad((float)(world.RealTime - since) / LeaveSeconds);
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

    bool Arriving(Arrival arrival) => !ReducedMotion && world.RealTime - arrival.Since < SlideSeconds;
    bool Filling(Scroll list) => !ReducedMotion && world.RealTime - list.Since < RiseSeconds + MostRising * RisePause;

    void VisitArriving(SceneObject thing, Arrival arrival, in Around inside)
    {
        var away = SlideWay * (1 - Ease.InOut(Ease.InCubic)((float)(world.RealTime - arrival.Since) / SlideSeconds)) * brush.Scale;
        foreach (var child in thing.Children)
        {
            var side = child.Rect is { } rect ? SideOf(rect.Place) : default;
            Visit(child, side == default ? inside : inside with { Moved = Matrix3x2.CreateTranslation(side * MathF.Round(away)) * inside.Moved });
        }
    }

    /// <summary>
    /// The direction of the edge that the object is attached to, with y pointing down; zero for objects that are centred or fill the screen.
    /// </summary>
    static Vector2 SideOf(Place place)
    {
        if (place.Low.X == place.High.X && place.Low.X != 0.5f) return new(place.Low.X * 2 - 1, 0);
        return place.Low.Y == place.High.Y && place.Low.Y != 0.5f ? new(0, 1 - place.Low.Y * 2) : default;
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
