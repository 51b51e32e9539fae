namespace Brinewake.Desktop.Lettering;

/// <summary>A shaped sign with its place in em units; the face counts within one family.</summary>
readonly record struct Glyph(int Face, ushort Id, float X, float Y);
