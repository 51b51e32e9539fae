/*
 * The theme's "shape" selects one; a Ribbon has no lip.
 */
namespace Brinewake.Desktop.Painting;

enum BackgroundShape { Box, Rays, Glow, Sweep, Switch, Ribbon, Tail }
