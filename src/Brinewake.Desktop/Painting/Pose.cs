/*
 * Distinguishes four states that exclude each other; None is the default.
 */
namespace Brinewake.Desktop.Painting;

enum Pose { None, Hover, Pressed, Focused }
