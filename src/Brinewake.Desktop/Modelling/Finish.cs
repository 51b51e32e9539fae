namespace Brinewake.Desktop.Modelling;

/// <summary>The colour of a surface and how it takes the light. A colour without alpha is painted with the side's.</summary>
readonly record struct Finish(Colour Colour, float Glow = 0, float Gloss = 0.1f);
