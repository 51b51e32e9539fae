using SkiaSharp;

namespace Brinewake.Desktop.Painting;

static class Keeping
{
    /// <summary>Returns the contents of a surface as an image for many frames. On the graphics card it becomes a texture at once.</summary>
    public static SKImage Keep(this SKSurface surface, GRContext? gpu)
    {
        var image = surface.Snapshot();
        if (gpu == null || image.ToTextureImage(gpu) is not { } texture) return image;
        image.Dispose();
        return texture;
    }
}
