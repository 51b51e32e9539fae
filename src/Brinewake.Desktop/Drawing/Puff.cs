namespace Brinewake.Desktop.Drawing;

/// <summary>One particle as it stands now: a square with two half edges, or the stroke of a line.</summary>
readonly record struct Puff(PuffKind Kind, int Seed, Vector3 At, Vector3 Across, Vector3 Up, Colour Colour, float Depth);
