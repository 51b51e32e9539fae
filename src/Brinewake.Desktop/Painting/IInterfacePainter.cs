using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>Draws every surface of a world over whatever the canvas shows already.</summary>
public interface IInterfacePainter : IDisposable
{
    /// <summary>The canvas counts real pixels. The scene is the picture behind, for blurred glass; without it glass is plain.</summary>
    void Paint(World world, SKCanvas canvas, SKImage? scene);
}
