/*
 * Renders a background with its shadow, lip, edge and sheen once and hands out the image until the
 * cache is emptied. Get works out the padding and whether one image can serve many widths, and
 * calls Draw only if the key is unknown. Draw paints from back to front: surroundings, lip, face,
 * edge, sheen. Its helpers share one paint, so each must reset the shader, filter or style it has
 * set, or the next shape would inherit it. Scale must be set before the first Get, since sizes are
 * divided by it.
 */
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>
/// Caches the images of backgrounds, since gradients and soft shadows are too slow to draw in every frame. The images are only valid for one scale.
/// </summary>
sealed class Slices : IDisposable
{
    const int MostPixels = 24_000_000;
    /// <summary>How much larger the shadow of a raised card is.</summary>
    const float Risen = 1.8f;
    /// <summary>
    /// Whatever changes the drawn pixels must be part of this key, except the scale, whose change
    /// empties the cache.
    /// </summary>
    readonly record struct Key(Background Background, int Width, int Height, bool Hover, int Press, bool Solid);
    readonly Dictionary<Key, Slice> kept = [];
    readonly SKPaint paint = new() { IsAntialias = true };
    /// <summary>
    /// Total area of the kept images, padding included.
    /// </summary>
    int pixels;

    /// <summary>Pixels per unit of the interface.</summary>
    public float Scale { get; set { if (field != value) { field = value; Forget(); } } }

    public GRContext? Gpu { get; set; }

    /// <summary>"press" is how far a button is pressed, in quarters. "solid" makes glass opaque.</summary>
    public Slice Get(Background background, int width, int height, bool hover = false, int press = 0, bool solid = false)
    {
        var shadow = background.Shadow;
        // Room on each side for what lies outside the box. At scale 1, Soft 20 and Down 6 need 20
        // * 1.5 + 6 = 36 pixels, or 65 if the card can rise; a visible halo needs at least 48.
        var pad = (int)MathF.Ceiling(Math.Max(Math.Max((shadow.Soft * 1.5f + shadow.Down) * (background.Feel == Feel.Rise ? Risen : 1),
            background.Halo.Alpha > 0 ? 48 : 0), 4) * Scale);
        // The corner must contain its whole shadow, which also extends inwards.
        var least = 2 * (pad + (int)MathF.Ceiling((background.RadiusOf(width / Scale, height / Scale) + background.Line + 8) * Scale)) + 2;
        // Dashes would be distorted by stretching, so dashed backgrounds get an image for each
        // width.
        var stretches = width > least && !background.Dash;
        // Width 0 stands for every stretchable width, so these share one entry.
        var key = new Key(background, stretches ? 0 : width, height, hover, press, solid);
        if (kept.TryGetValue(key, out var slice)) return slice;
        // Disposes slices handed out earlier as well, so callers should ask again for each use
        // instead of holding on to one. The check precedes drawing, so the total can exceed the
        // limit by one image.
        if (pixels > MostPixels) Forget();
        var drawn = stretches ? least : width;
        using var surface = SKSurface.Create(new SKImageInfo(drawn + 2 * pad, height + 2 * pad));
        surface.Canvas.Translate(pad, pad);
        surface.Canvas.Scale(Scale);
        Draw(surface.Canvas, background, new(0, 0, drawn / Scale, height / Scale), hover, press / 4f, solid);
        pixels += (drawn + 2 * pad) * (height + 2 * pad);
        return kept[key] = new(surface.Keep(Gpu), pad, stretches);
    }

    void Draw(SKCanvas canvas, Background background, SKRect box, bool hover, float press, bool solid)
    {
        var radius = background.RadiusOf(box.Width, box.Height);
        var lip = background.LipOf(box.Height);
        // Pressing moves the top down and shortens the lip equally, so the face keeps its height
        // and the bottom stays put. A lip of 8 at half press gives down 3 and lip 5; fully
        // pressed, 2 remain.
        var down = Math.Max(lip - 2, 0) * press;
        box.Top += down;
        lip -= down;
        DrawAround(canvas, background, box, radius, hover && background.Feel == Feel.Rise ? Risen : 1);
        // Fills the whole box; the face then covers all but the lowest strip.
        if (lip > 0) Fill(canvas, background, box, radius, background.Lip, background.Lip);
        box.Bottom -= lip;
        Fill(canvas, background, box, radius, Face(background.Top, 0.22f), Face(background.Bottom, 0.14f));
        if (background.Line > 0) DrawEdge(canvas, background, box, radius);
        if (background.Sheen) DrawSheen(canvas, box, radius, lip);

        // On hover, a rising card keeps its colour because its shadow grows instead, Fill switches
        // to the hover colour, and the rest become lighter: a channel of 100 with light 0.22
        // becomes 134.
        SKColor Face(SKColor colour, float light)
        {
            if (solid) colour = colour.WithAlpha(Math.Max(colour.Alpha, (byte)230));
            return !hover || background.Feel == Feel.Rise ? colour
                : background.Feel == Feel.Fill ? background.Hover : Mix(colour, SKColors.White, light);
        }
    }

    /// <summary>Draws shadow and halo only outside the box, since they would be visible through glass.</summary>
    void DrawAround(SKCanvas canvas, Background background, SKRect box, float radius, float height)
    {
        if (background.Shadow.Strength == 0 && background.Halo.Alpha == 0) return;
        canvas.Save();
        // One unit smaller than the box, so that the shadow reaches slightly under the edge and
        // leaves no gap.
        using var shape = new SKRoundRect(SKRect.Inflate(box, -1, -1), Math.Max(radius - 1, 0));
        canvas.ClipRoundRect(shape, SKClipOperation.Difference, true);
        if (background.Halo.Alpha > 0) Blurred(SKRect.Inflate(box, 4, 4), 34, background.Halo.WithAlpha((byte)(background.Halo.Alpha * 0.9f)));
        if (background.Shadow.Strength > 0)
            Blurred(SKRect.Create(box.Left, box.Top + background.Shadow.Down * height, box.Width, box.Height), background.Shadow.Soft * height,
                new SKColor(4, 12, 34, (byte)background.Shadow.Strength));
        // Without this, the clip would also keep the face from being drawn.
        canvas.Restore();

        void Blurred(SKRect area, float soft, SKColor colour)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft / 2);
            paint.MaskFilter = blur;
            paint.Color = colour;
            canvas.DrawRoundRect(area, radius, radius, paint);
            paint.MaskFilter = null;
        }
    }

    void Fill(SKCanvas canvas, Background background, SKRect box, float radius, SKColor top, SKColor bottom)
    {
        using var gradient = Gradient(box.Top, box.Bottom, top, bottom);
        // The paint's alpha also applies to a shader; opaque white removes what the shadow colour
        // left behind.
        paint.Color = SKColors.White;
        paint.Shader = gradient;
        // The edge covers the border of the fill. Making it half a unit smaller keeps the fill from showing outside.
        if (background.Line >= 2 && background.Edge.Alpha == 255) box.Inflate(-0.5f, -0.5f);
        if (background.OnlyBottomCorners)
        {
            using var shape = new SKRoundRect();
            // Radii run clockwise from the upper left, so the last two are the bottom corners.
            shape.SetRectRadii(box, [default, default, new(radius, radius), new(radius, radius)]);
            canvas.DrawRoundRect(shape, paint);
        }
        else canvas.DrawRoundRect(box, radius, radius, paint);
        paint.Shader = null;
    }

    void DrawEdge(SKCanvas canvas, Background background, SKRect box, float radius)
    {
        using var gradient = Gradient(box.Top, box.Bottom, background.Edge, background.EdgeLow);
        using var dash = background.Dash ? SKPathEffect.CreateDash([12, 9], 0) : null;
        paint.Color = SKColors.White;
        (paint.Shader, paint.PathEffect) = (gradient, dash);
        // The stroke lies wholly inside the box: for a line of 2, its centre is moved in by 1.
        Stroke(background.Line, 0);
        (paint.Shader, paint.PathEffect) = (null, null);
        if (background.Ring.Alpha == 0) return;
        paint.Color = background.Ring;
        // Reaches from 1 unit inside the box to 3 outside, overlapping the edge.
        Stroke(4, 3);

        void Stroke(float line, float outside)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = line;
            var grow = outside - line / 2;
            canvas.DrawRoundRect(SKRect.Inflate(box, grow, grow), Math.Max(radius + grow, 0), Math.Max(radius + grow, 0), paint);
            paint.Style = SKPaintStyle.Fill;
        }
    }

    void DrawSheen(SKCanvas canvas, SKRect box, float radius, float lip)
    {
        // On pill shapes the highlight is inset further, to stay clear of the curved ends: a
        // radius of 20 gives 8 instead of 6.
        var round = radius >= box.Height / 2 - lip;
        using var gradient = Gradient(box.Top, box.Top + (box.Height + lip) * 0.5f, new(255, 255, 255, 70), new(255, 255, 255, 0));
        paint.Color = SKColors.White;
        paint.Shader = gradient;
        var inset = round ? radius * 0.4f : 6;
        canvas.DrawRoundRect(new SKRect(box.Left + inset, box.Top + 5, box.Right - inset, box.Top + 5 + box.Height * 0.42f), Math.Max(radius - 5, 0),
            Math.Max(radius - 5, 0), paint);
        paint.Shader = null;
    }

    static SKShader Gradient(float top, float bottom, SKColor from, SKColor to) =>
        SKShader.CreateLinearGradient(new(0, top), new(0, bottom), [from, to], SKShaderTileMode.Clamp);

    /// <summary>
    /// Keeps the alpha of the first colour, so glass stays equally translucent when lightened.
    /// </summary>
    public static SKColor Mix(SKColor from, SKColor to, float part) =>
        new((byte)float.Lerp(from.Red, to.Red, part), (byte)float.Lerp(from.Green, to.Green, part),
            (byte)float.Lerp(from.Blue, to.Blue, part), from.Alpha);

    public void Forget()
    {
        foreach (var slice in kept.Values) slice.Image.Dispose();
        kept.Clear();
        // Otherwise the limit would stay exceeded and each new image would empty the cache again.
        pixels = 0;
    }

    public void Dispose()
    {
        Forget();
        paint.Dispose();
    }
}
