using Brinewake.Desktop.Icons;
using Brinewake.Desktop.Lettering;
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>Draws the interface of a world by walking through its surfaces. It never changes the tree.</summary>
public sealed partial class InterfacePainter : IDisposable
{
    /// <summary>How far badges and shadows may extend beyond their objects.</summary>
    const float Overhang = 64, SteadySeconds = 0.15f;
    /// <summary>How much smaller a pressed card becomes, in interface units.</summary>
    const float Yield = 6;
    static readonly Ink plain = new(SKColors.White, SKColors.White, default, default);

    readonly Brush brush = new();
    readonly Slices slices = new();
    readonly Motions motions = new();
    readonly Backdrop backdrop = new();
    readonly Content content;
    readonly Backgrounds backgrounds;
    readonly IconSet icons;
    readonly Pictures pictures;
    World world = null!;
    SKCanvas canvas = null!;
    SceneObject? hovered, pressed, focused;
    float screenHeight, wantedScale;
    double scaleSince, lastTime;

    public InterfacePainter(Content content, IModelPictures? models = null)
    {
        this.content = content;
        backgrounds = new(content);
        if (backgrounds.Check() is { Count: > 0 } faults) throw new ContentException(faults);
        icons = new(Path.Combine(Folders.Content, "icons"));
        pictures = new(icons, models);
    }

    /// <summary>Also used to measure the texts of all worlds that are drawn.</summary>
    public Typesetter Letters { get; } = new();

    /// <summary>Returns faults in the backgrounds of a theme.</summary>
    public static IReadOnlyList<string> Faults(Content content) => new Backgrounds(content).Check();

    /// <summary>
    /// Draws over the existing contents of the canvas, which uses real pixels. The scene is needed for blurred glass; without it glass is a plain
    /// colour.
    /// </summary>
    public void Paint(World world, SKCanvas canvas, SKImage? scene)
    {
        (this.world, this.canvas) = (world, canvas);
        pointer = new(world.Ui.Pointer.Position.X, world.Ui.Screen.Y - world.Ui.Pointer.Position.Y);
        motions.Begin(world.RealTime);
        backdrop.Begin(scene);
        (hovered, pressed) = (Answering(world.Ui.Pointer.Over), Answering(world.Ui.Pointer.Pressed));
        focused = world.Ui.KeyboardInUse ? (world.Ui.Focus as Component)?.Object : null;
        slices.Gpu = pictures.Gpu = canvas.Context as GRContext;
        FollowScale();
        BeginCover();
        var before = canvas.SaveCount;
        foreach (var surface in world.Ui.Surfaces)
            if (surface.Running) PaintSurface(surface);
        canvas.RestoreToCount(before);
        // The last surface may have lain in the world; what follows is flat.
        brush.Begin(canvas, slices.Scale);
        (plane, screenHeight) = (null, world.Ui.Screen.Y);
        PaintLeaving();
        PaintTip();
        if (world.Ui.PointerShape == PointerShape.Grip) PaintGrip();
        canvas.ResetMatrix();
        lastTime = world.RealTime;
    }

    /// <summary>
    /// Draws one of every component, so that the driver compiles its shaders while the loading screen hides it. Later this would interrupt the game
    /// for a moment at each new kind of screen.
    /// </summary>
    public void WarmUp(SKCanvas canvas, Vector2 screen)
    {
        brush.Prepare();
        using var sheet = new World(seed: 1) { Templates = { Content = content }, Text = Letters };
        sheet.Ui.Screen = screen;
        var surface = new SceneObject(sheet, "Sheet", sheet.Root);
        surface.Add<Surface>();
        sheet.Templates.Copy("warmup/components", surface);
        sheet.Templates.Copy("warmup/home", surface).AddRect();
        surface.Find<Image>()!.Object.Add<Group>().Alpha = 0.5f;
        sheet.Frame(0);
        using var scene = canvas.Surface?.Snapshot();
        Paint(sheet, canvas, scene);
        backdrop.Begin(null);
    }

    /// <summary>
    /// Finds the button, tab or card that contains the object under the pointer and would react to it. Some cards are clicked through an empty button
    /// that covers them; then the card is meant. Areas that fill or darken the screen do not react.
    /// </summary>
    static SceneObject? Answering(SceneObject? at)
    {
        if (!at.Exists()) return null;
        while (at != null && at.Get<IClick>() == null && at.Get<IDrag>() is null or Scroll) at = at.Parent;
        if (at is not { Rect: { Paint: not "shade" } rect } || !Ui.IsInteractable(at)) return null;
        if (rect.Paint == null && at is { Children: [], Parent.Rect: { } card } && card.Size == rect.Size) at = at.Parent;
        return at.FindAbove<Surface>() is { } surface && Diagonal(rect) > Diagonal(surface.Rect) * 0.99f ? null : at;

        // What fills the screen may be scaled to fit, so that its size in units differs.
        static float Diagonal(Rect rect) => Vector3.Distance(rect.Corners.BottomLeft, rect.Corners.TopRight);
    }

    /// <summary>All cached images match the scale of the first flat surface. Elsewhere they are stretched.</summary>
    void FollowScale()
    {
        var flat = world.Ui.Surfaces.Find(static surface => surface.Camera == null);
        var scale = flat?.Object.Scale.X ?? Math.Min(world.Ui.Screen.X / 1920, world.Ui.Screen.Y / 1080);
        if (scale != wantedScale) (wantedScale, scaleSince) = (scale, world.RealTime);
        // While the window is being resized the old images are stretched, since redrawing them for every size would be slow.
        if (slices.Scale == scale || slices.Scale > 0 && world.RealTime != lastTime && world.RealTime - scaleSince < SteadySeconds) return;
        slices.Scale = scale;
        pictures.Forget();
    }

    void PaintSurface(Surface surface)
    {
        brush.Begin(canvas, slices.Scale);
        LookThrough(surface);
        Visit(surface.Object, new(Matrix3x2.Identity, new(0, 0, world.Ui.Screen.X, world.Ui.Screen.Y), plain));
    }

    void Visit(SceneObject thing, in Around around)
    {
        if (!thing.Active) PaintLeavingCover(thing);
        if (!thing.Active || thing.Rect is not { } rect) return;
        var parts = Parts.Of(thing);
        if (parts.Group is { Alpha: <= 0 } || parts.Group is { Complete: true } && AwaitsPictures(thing)) return;
        var spot = SpotOf(thing, rect, around.Moved);
        var background = rect.Paint == "foot" ? around.Foot : BackgroundOf(rect, parts);
        var alpha = (parts.Group?.Alpha ?? 1) * (background is { Enters: true } ? Enter(thing) : 1);
        var faded = alpha < 1 && !covered;
        var spreads = faded && parts.Group is { Direction: not 0 } && !ReducedMotion;
        if (faded) brush.Layer(Extent(thing, spot), spreads ? 1 : alpha);

        var moved = around.Moved;
        // Text fields and sliders show in their own way that they are used.
        var (hover, press) = parts.IsOff || parts.Input != null || parts.Bar != null ? default : Answer(thing, background, ref spot, ref moved);
        if (background is { Pops: true } && !covered && !ReducedMotion) Pop(thing, ref spot, ref moved);
        var seen = !covered && around.Visible.IntersectsWith(Screen(spot, Overhang));
        if (background is { Leaves: true }) NoteWindow(thing);
        if (seen && background != null) PaintBackground(spot, background, parts, hover, press, background.Glass && !around.OnGlass);
        if (background?.LipOf(spot.Height) is > 0 and var lip)
            moved = Matrix3x2.CreateTranslation(0, MathF.Round((press * (lip - 2) - lip / 2) * brush.Scale)) * moved;

        var zoom = background is { Zooms: true } && !ReducedMotion ? 1 + 0.06f * hover : around.Zoom;
        var onGlass = around.OnGlass || background is { Glass: true };
        var inside =
            new Around(moved, around.Visible, background?.Ink ?? around.Ink, background?.Foot ?? around.Foot, around.Faded || faded, onGlass, zoom);
        if (seen) PaintFace(spot, background, parts, inside);
        if (parts.Blur != null) PaintBlur(parts.Blur, spot, !inside.Faded);
        // Drawn before the children, so that badges at the edge cover it.
        if (seen && (thing == focused || background?.Pose == Pose.Focused)) PaintFocus(spot, background);
        if (thing.Children.Length > 0) VisitChildren(thing, rect, spot, background, parts, inside);
        PaintLeavingCover(thing);
        if (spreads) brush.Spread(spot, alpha, parts.Group!.Direction);
        if (faded) canvas.Restore();
    }

    void PaintFace(in Spot spot, Background? background, in Parts parts, in Around inside)
    {
        PaintContent(spot, parts, inside);
        if (world.Ui.KeyboardInUse && parts.Button is { Interactable: true } button && !string.IsNullOrWhiteSpace(button.Shortcut))
            PaintKeyCap(spot, button.Shortcut);
        if (background is { Gleams: true } && !parts.IsOff && !ReducedMotion) PaintGleam(spot, background);
    }

    void VisitChildren(SceneObject thing, Rect rect, in Spot spot, Background? background, in Parts parts, in Around inside)
    {
        if (!rect.Clip && background is not { Clip: true } || covered)
        {
            if (parts.Arrival != null && Arriving(parts.Arrival) is { } time) VisitArriving(thing, time, inside);
            else foreach (var child in thing.Children) Visit(child, inside);
            return;
        }
        var visible = inside.Visible;
        if (!visible.IntersectsWith(Screen(spot, parts.Scroll == null ? 0 : Overhang))) return;
        var room = parts.Scroll == null ? spot.Box : Window(spot, rect, parts.Scroll);
        var edge = background?.Line ?? 0;
        brush.Clip(spot, SKRect.Inflate(room, -edge, -edge), Math.Max((background?.RadiusOf(spot.Width, spot.Height) ?? 0) - edge, 0));
        visible.Intersect(Screen(spot, Overhang));
        var clipped = inside with { Visible = visible };
        if (parts.Scroll != null && Filling(parts.Scroll)) VisitRising(thing, parts.Scroll, clipped);
        else foreach (var child in thing.Children) Visit(child, clipped);
        canvas.Restore();
        if (parts.Scroll != null) PaintThumb(spot, rect, parts.Scroll);
    }

    /// <summary>
    /// Lists only clip their contents at sides where there is more to scroll to. At other sides badges and shadows may extend beyond them.
    /// </summary>
    static SKRect Window(in Spot spot, Rect rect, Scroll scroll)
    {
        var hidden = rect.ContentSize - rect.Size - scroll.At;
        return new(Side(rect.FreeX && scroll.At.X > 0.5f, -1), Side(rect.FreeY && scroll.At.Y > 0.5f, -1),
            spot.Width + Side(rect.FreeX && hidden.X > 0.5f, 1), spot.Height + Side(rect.FreeY && hidden.Y > 0.5f, 1));

        static float Side(bool more, float outwards) => more ? 0 : outwards * 48;
    }

    // ---- positions

    Spot SpotOf(SceneObject thing, Rect rect, in Matrix3x2 moved)
    {
        var size = rect.Size;
        var to = plane is { } back ? thing.ToWorld * back : thing.ToWorld;
        var (left, top) = (-rect.Pivot.X * size.X, (1 - rect.Pivot.Y) * size.Y);
        var start = new Vector2(left * to.M11 + top * to.M21 + to.M41, screenHeight - (left * to.M12 + top * to.M22 + to.M42));
        var matrix = new Matrix3x2(to.M11, -to.M12, -to.M21, to.M22, start.X, start.Y);
        if (!moved.IsIdentity) matrix *= moved;
        var straight = plane == null && matrix is { M12: 0, M21: 0 } && MathF.Abs(matrix.M11 - brush.Scale) < 1e-4f
            && MathF.Abs(matrix.M22 - brush.Scale) < 1e-4f;
        if (straight) matrix.Translation = new(MathF.Round(matrix.M31), MathF.Round(matrix.M32));
        return new(matrix, size.X, size.Y, straight);
    }

    Matrix4x4? plane;

    /// <summary>Surfaces in the 3D world keep their flat units; an additional matrix projects them onto the screen.</summary>
    void LookThrough(Surface surface)
    {
        (plane, screenHeight) = (null, world.Ui.Screen.Y);
        if (surface.Camera is not { } camera) return;
        screenHeight = 0;
        var place = surface.Object.ToWorld;
        plane = Matrix4x4.Invert(place, out var back) ? back : Matrix4x4.Identity;
        var turn = Quaternion.Conjugate(camera.Object.WorldRotation);
        var right = Vector3.Transform(new Vector3(place.M11, place.M12, place.M13), turn);
        var down = -Vector3.Transform(new Vector3(place.M21, place.M22, place.M23), turn);
        var start = Vector3.Transform(place.Translation - camera.Object.WorldPosition, turn);
        var (middle, height) = (camera.Screen / 2, world.Ui.Screen.Y);
        var near = camera.ViewAngle <= 0 ? camera.Screen.Y / camera.ViewHeight : camera.Screen.Y / (2 * MathF.Tan(camera.ViewAngle * MathF.PI / 360));
        var flat = camera.ViewAngle <= 0;
        var (x, y, t) = (Seen(right, 0), Seen(down, 0), Seen(start, 1));
        brush.View = new SKMatrix(x.X, y.X, t.X, x.Y, y.Y, t.Y, x.Z, y.Z, t.Z);

        Vector3 Seen(Vector3 way, float one)
        {
            var deep = flat ? one : way.Z;
            return new(near * way.X + middle.X * deep, (height - middle.Y) * deep - near * way.Y, deep);
        }
    }

    /// <summary>The area of the screen that an object may cover. For those in the 3D world, this is all of it.</summary>
    SKRect Screen(in Spot spot, float around)
    {
        if (plane != null) return new(0, 0, world.Ui.Screen.X, world.Ui.Screen.Y);
        var to = spot.ToScreen;
        var (right, down) = (new Vector2(to.M11, to.M12) * spot.Width, new Vector2(to.M21, to.M22) * spot.Height);
        var low = to.Translation + Vector2.Min(right, default) + Vector2.Min(down, default);
        var high = to.Translation + Vector2.Max(right, default) + Vector2.Max(down, default);
        return SKRect.Inflate(new(low.X, low.Y, high.X, high.Y), around * brush.Scale, around * brush.Scale);
    }

    /// <summary>The area of the screen that an object and its children may cover.</summary>
    SKRect Extent(SceneObject thing, in Spot spot)
    {
        var all = Screen(spot, Overhang);
        foreach (var child in thing.Children)
            if (child is { Active: true, Rect: { } rect }) all.Union(Extent(child, SpotOf(child, rect, Matrix3x2.Identity)));
        return all;
    }

    // ---- reactions to the pointer

    bool ReducedMotion => world.Display.ReducedMotion;

    /// <summary>Whatever is pressed sinks if it has a lip, and shrinks otherwise. Only some backgrounds react to the pointer before that.</summary>
    (float Hover, float Press) Answer(SceneObject thing, Background? background, ref Spot spot, ref Matrix3x2 moved)
    {
        var (feel, pose) = (background?.Feel ?? Feel.None, background?.Pose);
        var hover = motions.FollowFromRest(thing, Motion.Hover, feel != Feel.None && thing == hovered || pose == Pose.Hover ? 1 : 0, 0.1f);
        var press = motions.FollowFromRest(thing, Motion.Press, thing == pressed && thing == hovered || pose == Pose.Pressed ? 1 : 0,
            thing == pressed ? 0.06f : 0.12f);
        if (hover + press == 0) return default;
        var (grows, rises) = (feel == Feel.Grow && !ReducedMotion, feel == Feel.Rise && !ReducedMotion);
        var hasLip = background?.LipOf(spot.Height) > 0;
        var scale = (grows ? 1 + 0.08f * hover : 1) * (hasLip ? 1 : 1 - press * Yield / Math.Max(spot.Width, spot.Height));
        Grow(scale, rises ? MathF.Round(-6 * hover * brush.Scale) : 0, ref spot, ref moved);
        return (grows ? 0 : hover, hasLip ? press : 0);
    }

    /// <summary>Newly visible objects grow slightly beyond their size for a moment.</summary>
    void Pop(SceneObject thing, ref Spot spot, ref Matrix3x2 moved)
    {
        var time = motions.Rise(thing, Motion.Pop, 0.26f);
        if (time < 1) Grow(MathF.Max(0.01f, 1 + 2.7f * MathF.Pow(time - 1, 3) + 1.7f * MathF.Pow(time - 1, 2)), 0, ref spot, ref moved);
    }

    static void Grow(float scale, float rise, ref Spot spot, ref Matrix3x2 moved)
    {
        var middle = Vector2.Transform(new(spot.Width / 2, spot.Height / 2), spot.ToScreen);
        var move = Matrix3x2.CreateScale(scale, middle) * Matrix3x2.CreateTranslation(0, rise);
        spot = spot with { ToScreen = spot.ToScreen * move, Straight = spot.Straight && scale == 1 };
        moved = move * moved;
    }

    static Spot Larger(in Spot spot, float scale) =>
        spot with { ToScreen = Matrix3x2.CreateScale(scale, new Vector2(spot.Width, spot.Height) / 2) * spot.ToScreen, Straight = false };

    public void Dispose()
    {
        covers.Forget();
        DropLeavingCover();
        DropSharp();
        backdrop.Dispose();
        pictures.Dispose();
        icons.Dispose();
        slices.Dispose();
        brush.Dispose();
        Letters.Dispose();
    }
}
