using Brinewake.Desktop.OpenGl;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Two depth maps rendered before the picture itself: one from the sun for shadows, one from above for ambient shading.</summary>
sealed class SunMaps(Gl gl, Quality quality) : IDisposable
{
    const int HeightSize = 1024;
    const float HeightTop = 4.2f, HeightRange = 12, Widest = 70, Narrowest = 1;
    /// <summary>The middle of the ships moves further only if one of them appears or disappears.</summary>
    const float LongestWay = 1;
    /// <summary>In a longer one, sailors move so far that their own shadows from the frame before would darken them.</summary>
    const float LongestFrame = 1 / 40f;

    readonly DepthMap shadows = new(gl, quality.ShadowSize);
    readonly DepthMap? heights = quality.ContactShade ? new(gl, HeightSize) : null;
    int age;
    Vector3 centre, drawnShips;
    Matrix4x4 drawnView;
    Vector4 drawnBox;

    public Texture2D Shadows => shadows.Texture;
    public Texture2D? Heights => heights?.Texture;
    public Matrix4x4 SunView { get; private set; }
    public Vector4 HeightBox { get; private set; }

    /// <summary>
    /// The maps are kept for as many frames as the quality level allows, while they cover the right area and frames are short. Meanwhile they move
    /// along with the ships, whose sides would otherwise flicker.
    /// </summary>
    /// <param name="ships">The middle of all ships. Without it the maps are always drawn anew.</param>
    /// <param name="seconds">The time since the last frame.</param>
    public void Draw(Vector3 focus, float size, Vector3 sun, Action<Eye> draw, Vector3? ships = null, float seconds = 0)
    {
        size = Math.Clamp(size, Narrowest, Widest);
        var way = ships is { } now ? now - drawnShips : default;
        var kept = ships != null && age++ % quality.FramesPerShadow != 0 && seconds < LongestFrame && Vector3.Distance(focus, centre) < size / 8
            && way.Length() < LongestWay;
        if (!kept)
        {
            (centre, drawnShips, way) = (focus, ships ?? default, default);
            Draw(size, sun, draw);
        }
        SunView = Matrix4x4.CreateTranslation(-way) * drawnView;
        HeightBox = drawnBox + new Vector4(way.X, way.Z, 0, way.Y);
    }

    void Draw(float size, Vector3 sun, Action<Eye> draw)
    {
        var fromSun = Eye.Towards(centre + sun * size, centre, size, size * 0.3f, size * 1.9f);
        drawnView = fromSun.View * fromSun.Projection;
        shadows.Draw(fromSun, draw);
        if (heights == null) return;
        drawnBox = new(centre.X - size / 2, centre.Z - size / 2, size, HeightTop);
        var fromAbove = Eye.Towards(centre with { Y = HeightTop }, centre with { Y = 0 }, size, 0, HeightRange, Vector3.UnitZ);
        heights.Draw(fromAbove, draw);
    }

    public void Dispose()
    {
        shadows.Dispose();
        heights?.Dispose();
    }
}
