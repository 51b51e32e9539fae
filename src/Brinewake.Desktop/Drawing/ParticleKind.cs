namespace Brinewake.Desktop.Drawing;

/// <summary>The order matches the numbers in the particle shader. The last three are drawn by the sea and by the lighting instead.</summary>
enum ParticleKind : byte { Puff, Glow, Flash, Drop, Jet, Stroke, Flame, Gust, Mist, Ring, Wake, Lamp }
