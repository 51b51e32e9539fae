using SkiaSharp;

namespace Brinewake.Desktop.Overlay;

/// <summary>What a painter works with in one frame.</summary>
public sealed class InterfaceFrame
{
    /// <summary>The window's own surface in real pixels, y down.</summary>
    public required SKSurface Surface { get; init; }
    public SKCanvas Canvas => Surface.Canvas;
    /// <summary>Null when everything is drawn on the processor.</summary>
    public GRContext? Gpu { get; init; }
    /// <summary>The world's picture without the interface, for glass; perhaps smaller than the window. Null where there is none.</summary>
    public SKImage? Scene { get; init; }
    public required IModelPictures Models { get; init; }
}
