/*
 * Walks down the objects of each running surface that has no camera. An object gets a translucent
 * box if it has a paint or image, then its text, and its children go on top. The public Draw first
 * flips the canvas, because the layout's y points up.
 */
using SkiaSharp;

namespace Brinewake.Desktop.Overlay;

/// <summary>Shows every part of the interface as a plain box with its text: enough to see a layout.</summary>
public sealed class PlainPainter : IInterfacePainter
{
    readonly SKPaint edge = new() { Style = SKPaintStyle.Stroke, Color = new(255, 255, 255, 120), IsAntialias = true }, fill = new() { IsAntialias = true };
    readonly SKFont font = new(SKTypeface.Default);

    public ITextMeasure Measure { get; } = new PlainTextMeasure();

    public void Draw(World world, InterfaceFrame frame)
    {
        // With a screen 720 high, y 0 lands on 720 and y 700 on 20.
        frame.Canvas.Translate(0, world.Ui.Screen.Y);
        frame.Canvas.Scale(1, -1);
        foreach (var surface in world.Ui.Surfaces) if (surface is { Running: true, Camera: null }) Draw(frame.Canvas, surface.Object);
    }

    void Draw(SKCanvas canvas, SceneObject at)
    {
        // Returning here leaves out the children too.
        if (!at.InUse || at.Rect is not { } rect) return;
        var (low, high) = (rect.Corners.BottomLeft, rect.Corners.TopRight);
        var box = new SKRect(low.X, low.Y, high.X, high.Y);
        if (rect.Paint != null || at.Get<Image>() != null)
        {
            fill.Color = new(30, 70, 130, 90);
            canvas.DrawRoundRect(box, 6, 6, fill);
            canvas.DrawRoundRect(box, 6, 6, edge);
        }
        if (at.Get<Text>() is { Value.Length: > 0 } text)
        {
            fill.Color = SKColors.White;
            // Text grows with its box: size 20 in a rect 100 wide, shown 150 wide, becomes 30.
            font.Size = text.Size * (high.X - low.X) / Math.Max(1, rect.Size.X);
            canvas.Save();
            canvas.Translate(low.X, (low.Y + high.Y) / 2 - font.Size * 0.35f);
            // Flips y back, or the letters would be upside down.
            canvas.Scale(1, -1);
            canvas.DrawText(text.Value, 0, 0, SKTextAlign.Left, font, fill);
            canvas.Restore();
        }
        foreach (var child in at.Children) Draw(canvas, child);
    }

    public void Dispose()
    {
        edge.Dispose();
        fill.Dispose();
        font.Dispose();
    }
}
