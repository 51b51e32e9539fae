/*
 * Stores a colour as four bytes, opaque unless an alpha is given, and reads one from hexadecimal
 * text.
 */
using System.Globalization;

namespace Brinewake.Engine.Interface;

public readonly record struct Colour(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Colour White = new(255, 255, 255);
    /// <summary>The same colour with its opacity multiplied by "share".</summary>
    public Colour Faded(float share) => this with { A = (byte)(A * share) };

    public static Colour FromHex(string hex)
    {
        if (hex.Length is not (7 or 9) || !uint.TryParse(hex.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            throw new FormatException($"'{hex}' is not #RRGGBB or #RRGGBBAA");
        // Six digits get alpha 255 as their lowest byte, so #102030 becomes 0x102030FF and both
        // lengths unpack alike.
        if (hex.Length == 7) value = value << 8 | 255;
        return new((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }
}
