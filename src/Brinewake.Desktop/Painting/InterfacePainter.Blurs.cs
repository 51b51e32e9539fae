using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The part for blurred layers. While a frozen one covers the screen, nothing below it is drawn.</summary>
public sealed partial class InterfacePainter
{
    readonly Covers covers = new();
    Vector2 coveredSize;
    /// <summary>The topmost frozen layer of the last frame that covered the screen.</summary>
    Blur? cover, nextCover;
    /// <summary>Whether the current object is below the cover and is therefore not drawn.</summary>
    bool covered;
    /// <summary>The frozen layer that has just closed, with the part of the tree that was closed. It fades out together with its window.</summary>
    (Blur Blur, SceneObject Closed, double Since)? leavingCover;

    /// <summary>Whether the 3D scene need not be rendered, since a frozen layer covers it.</summary>
    public bool HidesScene(World world) =>
        coveredSize == world.Ui.Screen && nextCover is { Frozen: true } last && last.Exists() && last.Running && covers[last] != null
        && !IsFading(last.Object);

    static bool IsFading(SceneObject? thing) => thing != null && (thing.Get<Group>() is { Alpha: < 1 } || IsFading(thing.Parent));

    /// <summary>Takes the frozen pictures again, for example when the pictures of models below them are ready.</summary>
    public void Thaw() => covers.Forget();

    void BeginCover()
    {
        if (leavingCover is { } leaving && (leaving.Blur.Running || world.RealTime - leaving.Since >= LeaveSeconds))
        {
            covers[leaving.Blur] = null;
            leavingCover = null;
        }
        if (nextCover is { } last && last.Exists() && !last.Running && ClosedPart(last.Object) is { } closed)
            leavingCover = (last, closed, world.RealTime);
        covers.DropUnused(except: leavingCover?.Blur);
        cover = HidesScene(world) ? nextCover : null;
        if (coveredSize != world.Ui.Screen)
        {
            covers.Forget();
            coveredSize = world.Ui.Screen;
        }
        (covered, nextCover) = (cover != null, null);
    }

    static SceneObject? ClosedPart(SceneObject? at)
    {
        while (at is { Active: true }) at = at.Parent;
        return at;
    }

    void PaintLeavingCover(Blur blur, double since)
    {
        if (covered || covers[blur] is not { } picture) return;
        var screen = new SKRect(0, 0, world.Ui.Screen.X, world.Ui.Screen.Y);
        brush.Layer(screen, 1 - Ease.InQuad((float)(world.RealTime - since) / LeaveSeconds));
        canvas.DrawImage(picture, screen, Brush.Smooth, null);
        canvas.DrawColor(Colour(blur.Shade, default), SKBlendMode.SrcOver);
        canvas.Restore();
    }

    void PaintBlur(Blur blur, in Spot spot, bool atRest)
    {
        if (covered && blur != cover) return;
        covered = false;
        var picture = covers[blur];
        if (picture == null || !blur.Frozen) covers[blur] = picture = Backdrop.Take(canvas, brush.Scale, blur.Strength);
        if (picture == null) return;
        canvas.ResetMatrix();
        var screen = new SKRect(0, 0, world.Ui.Screen.X, world.Ui.Screen.Y);
        canvas.DrawImage(picture, screen, Brush.Smooth, null);
        backdrop.LieOver(picture, world.Ui.Screen);
        if (blur.Shade.A > 0) brush.Box(spot, spot.Box, 0, Colour(blur.Shade, default));
        if (blur.Frozen && atRest && Screen(spot, 0) is var box && box.Left <= 0 && box.Top <= 0 && box.Right >= screen.Right
            && box.Bottom >= screen.Bottom)
            nextCover = blur;
    }
}
