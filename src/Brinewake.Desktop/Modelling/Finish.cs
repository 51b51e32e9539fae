namespace Brinewake.Desktop.Modelling;

/// <summary>The colour of a surface and its reaction to light. A colour without alpha is replaced by the side's colour.</summary>
readonly record struct Finish(Colour Colour, float Glow = 0, float Gloss = 0.1f);
