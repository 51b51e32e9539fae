namespace Brinewake.Desktop.Painting;

enum Motion : byte { Hover, Press, Knob, Trail, Pop, Reading, Count }
