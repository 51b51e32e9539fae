using Brinewake.Desktop.Lettering;
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>
/// The basic drawing operations for all widgets. Most use interface units; cached images use real pixels, so that they are drawn without scaling
/// while the object is at rest.
/// </summary>
sealed class Brush : IDisposable
{
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear), Shrinking = new(SKFilterMode.Linear, SKMipmapMode.Nearest);
    readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    readonly SKRoundRect corners = new();
    readonly SKImage glow = MakeGlow();
    readonly Lazy<SKImage> rays = new(MakeRays);

    public SKCanvas Canvas { get; private set; } = null!;
    public float Scale { get; private set; } = 1;
    /// <summary>For a surface in the 3D world, the transformation from its plane to the screen.</summary>
    public SKMatrix? View { get; set; }

    public void Begin(SKCanvas canvas, float scale) => (Canvas, Scale, View) = (canvas, scale, null);

    // ---- transformations

    void Place(in Matrix3x2 m)
    {
        var matrix = new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
        if (View is { } view) matrix = SKMatrix.Concat(view, matrix);
        Canvas.SetMatrix(in matrix);
    }

    public void InUnits(in Spot spot) => Place(spot.ToScreen);

    void InPixels(in Spot spot)
    {
        if (spot.Straight) Place(Matrix3x2.CreateTranslation(spot.ToScreen.Translation));
        else Place(Matrix3x2.CreateScale(1 / Scale) * spot.ToScreen);
    }

    int Pixels(float units) => (int)MathF.Round(units * Scale);

    // ---- cached images

    /// <summary>Draws the background of a part of the object.</summary>
    public void Background(in Spot spot, SKRect part, Slices slices, Background background, float hover = 0, float press = 0, bool solid = false)
    {
        var (left, top, width, height) = (Pixels(part.Left), Pixels(part.Top), Math.Max(Pixels(part.Width), 1), Math.Max(Pixels(part.Height), 1));
        InPixels(spot);
        var down = (int)MathF.Round(press * 4);
        Draw(slices.Get(background, width, height, false, down, solid), SKColors.White);
        if (hover > 0) Draw(slices.Get(background, width, height, true, down, solid), SKColors.White.WithAlpha((byte)(hover * 255)));

        void Draw(Slice slice, SKColor colour)
        {
            paint.Color = colour;
            if (slice.Stretches)
                Canvas.DrawImageNinePatch(slice.Image, slice.Middle,
                    SKRect.Create(left - slice.Pad, top - slice.Pad, width + 2 * slice.Pad, height + 2 * slice.Pad), SKFilterMode.Linear, paint);
            else Canvas.DrawImage(slice.Image, left - slice.Pad, top - slice.Pad, Smooth, paint);
        }
    }

    /// <summary>Draws an image in real pixels, centred on a point in units. Masks use the colour; pictures only its alpha.</summary>
    public void Image(in Spot spot, SKImage image, float x, float y, SKColor colour)
    {
        InPixels(spot);
        paint.Color = colour;
        var (left, top) = (x * Scale - image.Width / 2f, y * Scale - image.Height / 2f);
        if (spot.Straight) (left, top) = (MathF.Round(left), MathF.Round(top));
        Canvas.DrawImage(image, left, top, Smooth, paint);
    }

    // ---- shapes and texts

    public void Glow(in Spot spot, SKRect box, SKColor colour)
    {
        InUnits(spot);
        paint.Color = colour;
        Canvas.DrawImage(glow, box, Smooth, paint);
    }

    public void Box(in Spot spot, SKRect box, float radius, SKColor colour)
    {
        InUnits(spot);
        paint.Color = colour;
        Canvas.DrawRoundRect(box, radius, radius, paint);
    }

    public void Ring(in Spot spot, SKRect box, float radius, float line, SKColor colour)
    {
        InUnits(spot);
        paint.Color = colour;
        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, line);
        Canvas.DrawRoundRect(box, radius, radius, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    public void Path(SKPath path, SKColor colour, float rim = 0)
    {
        paint.Color = colour;
        if (rim > 0) (paint.Style, paint.StrokeWidth) = (SKPaintStyle.StrokeAndFill, rim * 2);
        Canvas.DrawPath(path, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    public void Line(SKPath path, SKColor colour, float width)
    {
        paint.Color = colour;
        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, width);
        Canvas.DrawPath(path, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>Outlines and plain shadows have a single colour. Otherwise parts of the text may have their own.</summary>
    public void Letters(TextBlock block, float x, float y, SKColor colour, float rim = 0, bool plain = false)
    {
        if (rim > 0) (paint.Style, paint.StrokeWidth) = (SKPaintStyle.StrokeAndFill, rim * 2);
        foreach (var (glyphs, own) in block.Parts)
        {
            paint.Color = own is { } tint && rim == 0 && !plain ? tint : colour;
            Canvas.DrawText(glyphs, x, y, paint);
        }
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>Fills a rounded box with a picture that is fixed to the screen, even if the box moves.</summary>
    public void Screen(in Spot spot, float radius, SKShader picture)
    {
        paint.Color = SKColors.White;
        if (spot.Straight)
        {
            Canvas.ResetMatrix();
            paint.Shader = picture;
            Canvas.DrawRoundRect(SKRect.Create(spot.ToScreen.M31, spot.ToScreen.M32, Pixels(spot.Width), Pixels(spot.Height)), radius * Scale,
                radius * Scale, paint);
            paint.Shader = null;
            return;
        }
        InUnits(spot);
        var back = Matrix3x2.Invert(spot.ToScreen, out var inverse) ? inverse : Matrix3x2.Identity;
        using var still = picture.WithLocalMatrix(new SKMatrix(back.M11, back.M21, back.M31, back.M12, back.M22, back.M32, 0, 0, 1));
        paint.Shader = still;
        Canvas.DrawRoundRect(spot.Box, radius, radius, paint);
        paint.Shader = null;
    }

    /// <summary>Only draws inside the box until Canvas.Restore is called.</summary>
    public void Clip(in Spot spot, SKRect box, float radius)
    {
        Canvas.Save();
        InUnits(spot);
        corners.SetRect(box, radius, radius);
        if (radius > 0) Canvas.ClipRoundRect(corners, SKClipOperation.Intersect, true);
        else Canvas.ClipRect(box);
    }

    /// <summary>Everything until Canvas.Restore is drawn as one translucent picture.</summary>
    public void Layer(SKRect screen, float alpha)
    {
        Canvas.ResetMatrix();
        paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(alpha * 255));
        Canvas.SaveLayer(screen, paint);
    }

    /// <summary>Keeps only one side of the current layer, up to a soft edge: the left one with direction 1, the right one with -1.</summary>
    public void Spread(in Spot spot, float share, int direction)
    {
        InUnits(spot);
        var (start, soft) = (direction > 0 ? 0 : spot.Width, spot.Width * 0.3f);
        var edge = share * (spot.Width + soft);
        using var shader = SKShader.CreateLinearGradient(new(start + direction * (edge - soft), 0), new(start + direction * edge, 0),
            [SKColors.White, SKColors.Transparent], SKShaderTileMode.Clamp);
        using var mask = new SKPaint { Shader = shader, BlendMode = SKBlendMode.DstIn };
        Canvas.DrawPaint(mask);
    }

    /// <summary>Creates the rays on another thread, since their first appearance would interrupt the game.</summary>
    public void Prepare() => Task.Run(() => rays.Value);

    /// <summary>Draws rays of light around the centre of a box.</summary>
    public void Rays(in Spot spot, SKRect box, SKColor colour)
    {
        InUnits(spot);
        paint.Color = colour;
        Canvas.DrawImage(rays.Value, box, Smooth, paint);
    }

    static SKImage MakeGlow() => MakeLight(128, (canvas, paint) => canvas.DrawPaint(paint));

    static SKImage MakeRays()
    {
        const int size = 1024, count = 18;
        const float middle = size / 2f;
        return MakeLight(size, (canvas, paint) =>
        {
            using var fan = new SKPathBuilder();
            for (var i = 0; i < count * 2; i += 2)
            {
                fan.MoveTo(middle, middle);
                for (var side = 0; side < 2; side++)
                {
                    // Offset by half a ray, since a horizontal edge would look like a horizon.
                    var (sin, cos) = MathF.SinCos((i + side - 0.5f) * MathF.PI / count);
                    fan.LineTo(middle + cos * size, middle + sin * size);
                }
                fan.Close();
            }
            using var path = fan.Detach();
            canvas.DrawPath(path, paint);
        });
    }

    /// <summary>A white mask that fades outwards, to be tinted and stretched.</summary>
    static SKImage MakeLight(int size, Action<SKCanvas, SKPaint> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Alpha8, SKAlphaType.Premul));
        using var light = SKShader.CreateRadialGradient(new(size / 2f, size / 2f), size / 2f, [SKColors.White, SKColors.White.WithAlpha(0)],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        draw(surface.Canvas, paint);
        return surface.Snapshot();
    }

    public void Dispose()
    {
        glow.Dispose();
        if (rays.IsValueCreated) rays.Value.Dispose();
        corners.Dispose();
        paint.Dispose();
    }
}
