namespace Brinewake.Desktop.Lettering;

/// <summary>A shaped glyph with its position in em units. Face is an index in the family, Tint one in the text.</summary>
readonly record struct Glyph(int Face, ushort Id, float X, float Y, int Tint = 0);
