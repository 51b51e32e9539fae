using Brinewake.Desktop.Modelling;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>The waterlines of all kinds of hulls in one texture, so that the sea can show foam around any number of ships.</summary>
sealed class Waterlines : IDisposable
{
    public const int Columns = 8, Rows = 4;
    readonly Dictionary<Hull, (int Field, Vector2 HalfSize)> known = [];
    /// <summary>The hull that each field belongs to. Every mesh of a ship has a hull of its own, so in a long game the fields are used again.</summary>
    readonly Hull?[] owners = new Hull?[Columns * Rows];
    int next;

    public Waterlines()
    {
        var blank = Raylib.GenImageColor(Columns * Waterline.Width, Rows * Waterline.Length, Color.White);
        Raylib.ImageFormat(ref blank, PixelFormat.UncompressedR32);
        Texture = Raylib.LoadTextureFromImage(blank);
        Raylib.UnloadImage(blank);
        Raylib.SetTextureFilter(Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(Texture, TextureWrap.Clamp);
    }

    public Texture2D Texture { get; }

    /// <summary>The index of the hull's field in the texture, and half the size of its area.</summary>
    public (int Field, Vector2 HalfSize) Of(Hull hull)
    {
        if (known.TryGetValue(hull, out var found)) return found;
        var line = new Waterline(hull);
        var field = next++ % owners.Length;
        if (owners[field] is { } earlier) known.Remove(earlier);
        owners[field] = hull;
        Raylib.UpdateTextureRec(Texture, new(field % Columns * Waterline.Width, field / Columns * Waterline.Length, Waterline.Width,
            Waterline.Length), line.Distances);
        return known[hull] = (field, line.HalfSize);
    }

    public void Dispose() => Raylib.UnloadTexture(Texture);
}
