namespace Brinewake.Desktop.Lettering;

/// <summary>A shaped part of a text in em units, which can be used for every size.</summary>
sealed record Word(Glyph[] Glyphs, float Length);
