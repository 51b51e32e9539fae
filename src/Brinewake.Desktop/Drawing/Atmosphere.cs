/*
 * Reads the whole mood of an hour once, in the constructor, and then only hands out the values.
 * Colours written as hex text go through Seen if they stay sRGB, or through Linear if shaders
 * calculate light with them, while the light colours are taken from the file as plain vectors.
 */
using Brinewake.Desktop.Modelling;

namespace Brinewake.Desktop.Drawing;

/// <summary>The light, sky and water colours for a time of day, read from one file. Light colours are linear, sky colours are sRGB.</summary>
sealed class Atmosphere
{
    public Atmosphere(string file)
    {
        // The document is closed when the constructor ends, so everything needed must be read
        // here.
        using var read = JsonFile.Read(file);
        // The sun's direction is normalised below, so its length in the file doesn't matter, but
        // it must not be zero.
        var sky = new Part(read.RootElement);
        (Sun, Sunlight, Skylight, Bounce) =
            (Vector3.Normalize(sky.Vector("sun")), sky.Vector("sunlight"), sky.Vector("skylight"), sky.Vector("bounce"));
        // The first three components hold the linear colour, the fourth the density.
        Fog = new(Linear(sky, "fog"), sky.Number("fogDensity", 0));
        (Zenith, Horizon, Glow) = (Seen(sky, "zenith"), Seen(sky, "horizon"), Seen(sky, "glow"));
        (Deep, Middle, Shoal) = (Linear(sky, "deep"), Linear(sky, "middle"), Linear(sky, "shoal"));
        (Swell, Wake, Bloom, Vignette) = (sky.Number("swell", 0.1f), sky.Number("wake", 0), sky.Number("bloom", 0), sky.Number("vignette", 0));
    }

    public Vector3 Sun { get; }
    public Vector3 Sunlight { get; }
    public Vector3 Skylight { get; }
    public Vector3 Bounce { get; }
    public Vector4 Fog { get; }
    public Vector3 Zenith { get; }
    public Vector3 Horizon { get; }
    public Vector3 Glow { get; }
    public Vector3 Deep { get; }
    public Vector3 Middle { get; }
    public Vector3 Shoal { get; }
    public float Swell { get; }
    public float Wake { get; }
    public float Bloom { get; }
    public float Vignette { get; }

    static Vector3 Seen(Part sky, string name) => Seen(Colour.FromHex(sky.Text(name, "#FFFFFF")));
    static Vector3 Linear(Part sky, string name) => Linear(Colour.FromHex(sky.Text(name, "#FFFFFF")));
    static Vector3 Seen(Colour colour) => new Vector3(colour.R, colour.G, colour.B) / 255;

    /// <summary>
    /// Approximates the sRGB curve with a power of 2.2: a channel of 128 is 0.50 as seen and about
    /// 0.22 linear.
    /// </summary>
    public static Vector3 Linear(Colour colour)
    {
        var seen = Seen(colour);
        return new(MathF.Pow(seen.X, 2.2f), MathF.Pow(seen.Y, 2.2f), MathF.Pow(seen.Z, 2.2f));
    }
}
