/*
 * Keeps four side widths and offers them by axis, 0 for horizontal and otherwise vertical, so that
 * layout code can treat both alike.
 */
namespace Brinewake.Engine.Interface;

/// <summary>Space at the four sides: "8", "horizontal vertical" or "left top right bottom".</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom) : IParsable<Edges>
{
    /// <summary>
    /// The low vertical side is Bottom, since y points up.
    /// </summary>
    internal float Low(int axis) => axis == 0 ? Left : Bottom;
    internal float High(int axis) => axis == 0 ? Right : Top;
    internal float Sum(int axis) => Low(axis) + High(axis);
    /// <summary>
    /// "8 4" gives 8 left and right, 4 top and bottom.
    /// </summary>
    public static Edges Parse(string text, IFormatProvider? format) => text.Split(' ').Select(part => float.Parse(part, format)).ToArray() switch
    {
        [var all] => new(all, all, all, all),
        [var across, var along] => new(across, along, across, along),
        [var left, var top, var right, var bottom] => new(left, top, right, bottom),
        _ => throw new FormatException("1, 2 or 4 numbers"),
    };
    /// <summary>
    /// Throws for every input, so callers must use Parse.
    /// </summary>
    public static bool TryParse(string? text, IFormatProvider? format, out Edges result) => throw new NotSupportedException();
}
