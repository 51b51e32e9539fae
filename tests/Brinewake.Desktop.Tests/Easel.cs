using Brinewake.Desktop.Painting;
using SkiaSharp;

namespace Brinewake.Desktop.Tests;

/// <summary>Draws the interface of a game on a bitmap, without a window.</summary>
sealed class Easel : IDisposable
{
    static readonly Lazy<Content> theme = new(() => new Content(Folders.Content));
    public static readonly SKColor Behind = new(0x20, 0x80, 0x20);

    public Easel(int width = 480, int height = 270)
    {
        Game = new Headless(theme.Value, screen: new(width, height));
        Painter = new InterfacePainter(theme.Value);
        Game.World.Text = Painter.Letters;
        Resize(width, height);
    }

    public Headless Game { get; }
    public InterfacePainter Painter { get; set; }
    public SKSurface Surface { get; private set; } = null!;

    public void Resize(int width, int height)
    {
        Surface?.Dispose();
        Surface = SKSurface.Create(new SKImageInfo(width, height));
        Game.World.Ui.Screen = new(width, height);
    }

    /// <summary>A box in interface units. Its position is relative to the upper left corner.</summary>
    public SceneObject Box(string? paint, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var thing = new SceneObject(Game.World, paint ?? "box", parent ?? Game.Screen);
        var rect = thing.AddRect();
        (rect.Place, rect.Offset, rect.Width, rect.Height, rect.Paint) = (Place.Parse("left top", null), new(x, -y), width, height, paint);
        return thing;
    }

    /// <summary>An empty object that fills its parent, or the screen.</summary>
    public SceneObject Layer(SceneObject? parent = null)
    {
        var layer = new SceneObject(Game.World, "layer", parent ?? Game.Screen);
        layer.AddRect();
        return layer;
    }

    public void Draw(int frames = 1, SKImage? scene = null, float frameSeconds = 1 / 60f)
    {
        for (var i = 0; i < frames; i++)
        {
            Game.Frames(1, frameSeconds);
            Surface.Canvas.Clear(Behind);
            Painter.Paint(Game.World, Surface.Canvas, scene);
        }
    }

    /// <summary>The colour of a pixel, counted from the upper left corner.</summary>
    public SKColor At(int x, int y)
    {
        using var pixels = Surface.PeekPixels();
        return pixels.GetPixelColor(x, y);
    }

    public byte[] Pixels()
    {
        using var pixels = Surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }

    public void Dispose()
    {
        Painter.Dispose();
        Surface.Dispose();
        Game.Dispose();
    }
}
