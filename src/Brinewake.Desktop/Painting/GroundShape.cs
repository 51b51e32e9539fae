/*
 * Lists what a theme's "shape" word may say; Box applies without one.
 */
namespace Brinewake.Desktop.Painting;

enum GroundShape { Box, Rays, Glow, Sweep, Switch, Ribbon, Tail }
