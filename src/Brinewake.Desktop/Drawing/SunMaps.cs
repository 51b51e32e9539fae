using Brinewake.Desktop.OpenGl;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Two depth maps rendered before the picture itself: one from the sun for shadows, one from above for ambient shading.</summary>
sealed class SunMaps(Gl gl, Quality quality) : IDisposable
{
    const int HeightSize = 1024;
    const float HeightTop = 4.2f, HeightRange = 12, Widest = 70, Narrowest = 1;

    readonly DepthMap shadows = new(gl, quality.ShadowSize);
    readonly DepthMap? heights = quality.ContactShade ? new(gl, HeightSize) : null;
    int age;
    Vector3 centre;

    public Texture2D Shadows => shadows.Texture;
    public Texture2D? Heights => heights?.Texture;
    public Matrix4x4 SunView { get; private set; }
    public Vector4 HeightBox { get; private set; }

    /// <summary>The maps are kept for as many frames as the quality level allows, while they cover the right area.</summary>
    public void Draw(Vector3 focus, float size, Vector3 sun, Action<Eye> draw, bool fresh = false)
    {
        size = Math.Clamp(size, Narrowest, Widest);
        if (!fresh && age++ % quality.FramesPerShadow != 0 && Vector3.Distance(focus, centre) < size / 8) return;
        centre = focus;
        var fromSun = Eye.Towards(focus + sun * size, focus, size, size * 0.3f, size * 1.9f);
        SunView = fromSun.View * fromSun.Projection;
        shadows.Draw(fromSun, draw);
        if (heights == null) return;
        HeightBox = new(focus.X - size / 2, focus.Z - size / 2, size, HeightTop);
        var fromAbove = Eye.Towards(focus with { Y = HeightTop }, focus with { Y = 0 }, size, 0, HeightRange, Vector3.UnitZ);
        heights.Draw(fromAbove, draw);
    }

    public void Dispose()
    {
        shadows.Dispose();
        heights?.Dispose();
    }
}
