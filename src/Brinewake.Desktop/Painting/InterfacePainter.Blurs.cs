using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The part for blurred layers. While a frozen one covers the screen, nothing below it is drawn.</summary>
public sealed partial class InterfacePainter
{
    const float BlurSeconds = 0.22f;

    readonly Covers covers = new();
    Vector2 coveredSize;
    /// <summary>The topmost frozen layer of the last frame that covered the screen.</summary>
    Blur? cover, nextCover;
    /// <summary>Whether the current object is below the cover and is therefore not drawn.</summary>
    bool covered;
    /// <summary>
    /// What was behind a window that has just closed. It fades out together with it: in place of the closed part of the tree, or above the window that
    /// was below and has returned.
    /// </summary>
    (SKImage Picture, Colour Shade, SceneObject Place, bool IsClosed, Moment Since)? leavingCover;

    /// <summary>What lies behind a window that has just opened. It fades into the blurred picture.</summary>
    (Blur Blur, SKImage Picture)? sharp;

    /// <summary>Whether the 3D scene need not be rendered, since a frozen layer covers it.</summary>
    public bool HidesScene(World world) =>
        coveredSize == world.Ui.Screen && nextCover is { Frozen: true } last && last.Exists() && last.Running && covers[last] != null
        && !IsFading(last.Object);

    static bool IsFading(SceneObject? thing) => thing != null && (thing.Get<Group>() is { Alpha: < 1 } || IsFading(thing.Parent));

    /// <summary>Takes the frozen pictures again, for example when the pictures of models below them are ready.</summary>
    public void Thaw() => covers.Forget();

    void BeginCover()
    {
        if (leavingCover is { } gone && LeaveProgress(gone.Since) >= 1) DropLeavingCover();
        if (sharp is { Blur.Running: false }) DropSharp();
        if (nextCover is { } last && last.Exists())
        {
            if (!last.Running) Leave(last, ClosedPart(last.Object), isClosed: true);
            else if (last.Dissolves && covers[last] == null) Leave(last, last.Object.Parent, isClosed: false);
        }
        covers.DropUnused();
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

    void Leave(Blur blur, SceneObject? place, bool isClosed)
    {
        if (place == null || covers.TakeOut(blur) is not { } picture) return;
        DropLeavingCover();
        leavingCover = (picture, blur.Shade, place, isClosed, Now);
    }

    void DropLeavingCover()
    {
        leavingCover?.Picture.Dispose();
        leavingCover = null;
    }

    void PaintLeavingCover(SceneObject place)
    {
        if (covered || leavingCover is not { } leaving || leaving.Place != place || leaving.IsClosed == place.Active) return;
        var screen = new SKRect(0, 0, world.Ui.Screen.X, world.Ui.Screen.Y);
        brush.Layer(screen, 1 - Ease.InQuad(LeaveProgress(leaving.Since)));
        canvas.DrawImage(leaving.Picture, screen, Brush.Smooth, null);
        canvas.DrawColor(Colour(leaving.Shade, default), SKBlendMode.SrcOver);
        canvas.Restore();
    }

    void PaintBlur(Blur blur, in Spot spot, bool atRest)
    {
        if (covered && blur != cover) return;
        covered = false;
        var (picture, begun) = (covers[blur], (float)(world.RealTime - blur.Since) / BlurSeconds);
        var screen = new SKRect(0, 0, world.Ui.Screen.X, world.Ui.Screen.Y);
        if (picture == null || !blur.Frozen)
        {
            picture = Backdrop.Take(canvas, brush.Scale, blur.Strength);
            if (begun < 1) KeepSharp(blur, screen);
            covers[blur] = picture;
        }
        if (picture == null) return;
        canvas.ResetMatrix();
        canvas.DrawImage(picture, screen, Brush.Smooth, null);
        backdrop.LieOver(picture, world.Ui.Screen);
        if (blur.Shade.A > 0) brush.Box(spot, spot.Box, 0, Colour(blur.Shade, default));
        if (sharp is { } former && former.Blur == blur)
        {
            canvas.ResetMatrix();
            brush.Layer(screen, Math.Max(0, 1 - begun));
            canvas.DrawImage(former.Picture, screen, Brush.Smooth, null);
            canvas.Restore();
            if (begun >= 1) DropSharp();
        }
        if (blur.Frozen && atRest && Screen(spot, 0) is var box && box.Left <= 0 && box.Top <= 0 && box.Right >= screen.Right
            && box.Bottom >= screen.Bottom)
            nextCover = blur;
    }

    /// <summary>If another window was open, it was seen above the last blurred picture and not above what is drawn below it now.</summary>
    void KeepSharp(Blur blur, SKRect screen)
    {
        if (covers.Last(blur) is { } last && blur.Covered is { } window && window.Exists())
        {
            canvas.ResetMatrix();
            canvas.DrawImage(last, screen, Brush.Smooth, null);
            canvas.DrawColor(Colour(blur.Shade, default), SKBlendMode.SrcOver);
            Visit(window, new(Matrix3x2.Identity, screen, plain, Faded: true));
        }
        // Otherwise the screen would be seen sharp for a moment between a window and the next one.
        else if (leavingCover is { IsClosed: true } leaving)
        {
            canvas.ResetMatrix();
            canvas.DrawImage(leaving.Picture, screen, Brush.Smooth, null);
            canvas.DrawColor(Colour(leaving.Shade, default), SKBlendMode.SrcOver);
        }
        DropSharp();
        if (Backdrop.Take(canvas, brush.Scale, strength: 0) is { } seen) sharp = (blur, seen);
    }

    void DropSharp()
    {
        sharp?.Picture.Dispose();
        sharp = null;
    }
}
