namespace Brinewake.Desktop.Lettering;

/// <summary>A shaped sign with its place in em units. The face counts within one family, the tint within one text.</summary>
readonly record struct Glyph(int Face, ushort Id, float X, float Y, int Tint = 0);
