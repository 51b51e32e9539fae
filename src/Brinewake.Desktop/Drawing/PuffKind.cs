namespace Brinewake.Desktop.Drawing;

/// <summary>The forms that the particle shader knows, by its numbers; after them what the water shows, and light on all around.</summary>
enum PuffKind : byte { Puff, Glow, Flash, Drop, Jet, Stroke, Flame, Gust, Mist, Ring, Wake, Lamp }
