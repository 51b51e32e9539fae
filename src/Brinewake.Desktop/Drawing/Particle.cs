namespace Brinewake.Desktop.Drawing;

/// <summary>One particle as drawn: a rectangle given by its centre and two half edges.</summary>
readonly record struct Particle(ParticleKind Kind, int Seed, Vector3 At, Vector3 Across, Vector3 Up, Colour Colour, float Depth);
