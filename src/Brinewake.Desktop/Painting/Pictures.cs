using Brinewake.Desktop.Icons;
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>
/// Icons and pictures of models, cached at the size in pixels at which they are shown. Pictures include their shadow and can be greyed out.
/// </summary>
sealed class Pictures(IconSet icons, IModelPictures? models) : IDisposable
{
    const int MostPixels = 24_000_000;
    readonly record struct Key(string Name, int Size, bool Grey);
    readonly Dictionary<Key, Picture> kept = [];
    int pixels;

    public GRContext? Gpu { get; set; }

    /// <summary>Null while a model's picture is not ready yet.</summary>
    public Picture? Find(string name, int size, bool grey)
    {
        var key = new Key(name, size, grey);
        if (kept.TryGetValue(key, out var picture)) return picture;
        if (pixels > MostPixels) Forget();
        var icon = icons.IconFor(name);
        var image = icon != null ? DrawIcon(icon, size) : models?.Find(name, size) is { } source ? DrawModel(source, size, grey) : null;
        if (image == null) return null;
        pixels += image.Width * image.Height;
        return kept[key] = new(image, icon != null);
    }

    /// <summary>Requests a picture if necessary. One that does not exist is not awaited.</summary>
    public bool Awaits(string name, int size, bool grey) => Find(name, size, grey) == null && models?.Awaits(name, size) == true;

    SKImage DrawIcon(string name, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size + 2, size + 2, SKColorType.Alpha8, SKAlphaType.Premul));
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        surface.Canvas.Translate(1, 1);
        surface.Canvas.Scale(size / 24f);
        if ((icons.Find(name) ?? icons.Find("help-circle")) is { } path) surface.Canvas.DrawPath(path, paint);
        return surface.Keep(Gpu);
    }

    SKImage DrawModel(SKImage source, int size, bool grey)
    {
        var info = new SKImageInfo(size + size / 8 * 2, size + size / 8 * 2);
        var place = SKRect.Create(size / 8, size / 8, size, size);
        using var surface = SKSurface.Create(info);
        using var shadow = DrawShadow(source, info, place);
        surface.Canvas.DrawImage(shadow, info.Rect, Brush.Smooth);
        using var dull = grey
            ? SKColorFilter.CreateColorMatrix([0.3f, 0.4f, 0.1f, 0, 0.08f, 0.3f, 0.4f, 0.1f, 0, 0.12f, 0.3f, 0.4f, 0.12f, 0, 0.2f, 0, 0, 0, 0.75f, 0])
            : null;
        using var paint = new SKPaint { ColorFilter = dull };
        surface.Canvas.DrawImage(source, place, Brush.Shrinking, paint);
        return surface.Keep(Gpu);
    }

    /// <summary>Soft shadows need few pixels. Blurred at full size, they would take longer than everything else.</summary>
    static SKImage DrawShadow(SKImage source, SKImageInfo info, SKRect place)
    {
        using var surface = SKSurface.Create(info.WithSize(info.Width / 4 + 1, info.Height / 4 + 1));
        surface.Canvas.Scale((info.Width / 4 + 1) / (float)info.Width);
        var soft = place.Width * 0.018f;
        using var filter = SKImageFilter.CreateDropShadowOnly(0, place.Width * 0.02f, soft, soft, new(10, 16, 44, 90));
        using var paint = new SKPaint { ImageFilter = filter };
        surface.Canvas.DrawImage(source, place, Brush.Shrinking, paint);
        return surface.Snapshot();
    }

    public void Forget()
    {
        foreach (var picture in kept.Values) picture.Image.Dispose();
        kept.Clear();
        pixels = 0;
    }

    public void Dispose() => Forget();
}
