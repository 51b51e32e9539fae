/*
 * Tells apart the values that Motions keeps for one object, as half of its key.
 */
namespace Brinewake.Desktop.Painting;

enum Motion : byte { Hover, Press, Knob, Pop, Enter, Arrive, Count }
