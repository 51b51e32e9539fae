using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>Blurred pictures: of the 3D scene behind glass panels, updated regularly, and of everything below a dialog, taken once.</summary>
sealed class Backdrop : IDisposable
{
    /// <summary>A blurred picture needs a lower resolution.</summary>
    const int Shrink = 4;
    const float GlassSoftness = 18, DialogSoftness = 14;
    /// <summary>The number of frames for which the blurred scene is used. The delay is not visible through the blur.</summary>
    const int FramesKept = 2;
    SKSurface? small;
    SKImage? glass;
    SKShader? shader;
    SKImage? scene, cover;
    SKShader? coverShader;
    bool overCover;
    SKSizeI size;
    int age;

    public void Begin(SKImage? scene)
    {
        // The size is stored separately, as the last scene may have been disposed.
        var newSize = scene == null ? default : new SKSizeI(scene.Width, scene.Height);
        var kept = newSize == size && newSize != default && ++age < FramesKept;
        (this.scene, size, overCover) = (scene, newSize, false);
        if (kept) return;
        age = 0;
        shader?.Dispose();
        glass?.Dispose();
        (shader, glass) = (null, null);
    }

    /// <summary>From now on glass panels show this picture, which is already blurred and covers the screen.</summary>
    public void LieOver(SKImage picture, Vector2 screen)
    {
        overCover = true;
        if (picture == cover) return;
        coverShader?.Dispose();
        cover = picture;
        coverShader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Brush.Smooth,
            SKMatrix.CreateScale(screen.X / picture.Width, screen.Y / picture.Height));
    }

    /// <summary>The blurred picture behind glass as a shader in screen pixels, or null without a scene.</summary>
    public SKShader? Glass(SKCanvas canvas, float scale)
    {
        if (overCover) return coverShader;
        if (shader != null || scene == null) return shader;
        var (width, height) = (Math.Max(scene.Width / Shrink, 1), Math.Max(scene.Height / Shrink, 1));
        if (small?.Canvas.DeviceClipBounds is not { } room || room.Width != width || room.Height != height)
        {
            small?.Dispose();
            small = Surface(canvas, width, height);
        }
        glass = Blur(small!, scene, GlassSoftness * scale / Shrink);
        return shader = glass.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Brush.Smooth, SKMatrix.CreateScale(Shrink, Shrink));
    }

    /// <summary>A picture of everything drawn so far, blurred unless the strength is 0.</summary>
    public static SKImage? Take(SKCanvas canvas, float scale, float strength)
    {
        if (canvas.Surface is not { } surface) return null;
        if (strength == 0) return surface.Snapshot();
        using var seen = surface.Snapshot();
        using var target = Surface(canvas, seen.Width / Shrink, seen.Height / Shrink);
        return Blur(target, seen, DialogSoftness * strength * scale / Shrink);
    }

    static SKSurface Surface(SKCanvas canvas, int width, int height)
    {
        var info = new SKImageInfo(Math.Max(width, 1), Math.Max(height, 1), SKColorType.Rgba8888, SKAlphaType.Premul);
        return (canvas.Context is { } gpu ? SKSurface.Create(gpu, true, info) : SKSurface.Create(info))
            ?? throw new InvalidOperationException("No room for a blurred picture.");
    }

    static SKImage Blur(SKSurface target, SKImage picture, float sigma)
    {
        using var blur = SKImageFilter.CreateBlur(sigma, sigma, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = blur, BlendMode = SKBlendMode.Src };
        var bounds = target.Canvas.DeviceClipBounds;
        target.Canvas.DrawImage(picture, new SKRect(0, 0, bounds.Width, bounds.Height), Brush.Smooth, paint);
        return target.Snapshot();
    }

    public void Dispose()
    {
        Begin(null);
        coverShader?.Dispose();
        small?.Dispose();
    }
}
