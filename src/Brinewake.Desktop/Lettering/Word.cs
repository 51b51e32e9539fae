namespace Brinewake.Desktop.Lettering;

/// <summary>A shaped piece of text in em units, good for every size.</summary>
sealed record Word(Glyph[] Glyphs, float Length);
