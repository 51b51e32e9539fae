using System.Globalization;

namespace Brinewake.Engine.Interface;

public readonly record struct Colour(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Colour White = new(255, 255, 255);
    /// <summary>The same colour with its opacity multiplied by "share".</summary>
    public Colour Faded(float share) => this with { A = (byte)(A * share) };

    public static Colour FromHex(string hex)
    {
        var value = uint.Parse(hex.AsSpan(1), NumberStyles.HexNumber);
        if (hex.Length == 7) value = value << 8 | 255;
        return hex.Length is 7 or 9
            ? new((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value) : throw new FormatException("#RRGGBB or #RRGGBBAA");
    }
}
