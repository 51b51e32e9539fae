using SkiaSharp;

namespace Brinewake.Desktop.Overlay;

/// <summary>Draws the game's interface over the finished picture of its world.</summary>
public interface IInterfacePainter : IDisposable
{
    /// <summary>Measures texts for the layout exactly as they will be drawn.</summary>
    ITextMeasure Measure { get; }

    void Draw(World world, InterfaceFrame frame);
}
