/*
 * Converts between a single Side and offsets on a grid. A side's bit number is three times a first
 * index plus a second, and both directions of the conversion rely on that layout. The To methods
 * throw for anything but one single side.
 */
namespace Brinewake.Core.Shapes;

public static class SideHelper
{
    /// <summary>The offset in the battle graph, mirrored for the opponent's deck.</summary>
    public static Vector2 ToDirectionVector(Side direction, bool forPlayer)
    {
        var offset =
            ShapeHelper.BitIndexToGraphNodeOffset(BitOf(direction) ?? throw new ArgumentException($"Не поддерживаемое направление {direction}"));
        return forPlayer ? offset : new(-offset.X, offset.Y);
    }

    public static Vector2Int ToCartesianOffset(Side direction)
    {
        var bit = BitOf(direction) ?? throw new ArgumentException($"Unsupported Side.{direction}");
        // North is bit 3, which gives (1 - 1, 1 - 0) = (0, 1).
        return new(1 - bit / 3, 1 - bit % 3);
    }

    /// <summary>Only the signs of the offset matter.</summary>
    public static Side FromEquipSlotOffset(Vector2Int offset) => At(1 - Math.Sign(offset.y), 1 + Math.Sign(offset.x));
    public static Side FromCartesianOffset(Vector2Int offset) => At(1 - Math.Sign(offset.x), 1 - Math.Sign(offset.y));

    static Side At(int row, int column) => (Side)(1 << row * 3 + column);

    /// <summary>
    /// Null for None, All and combinations, since only a single bit has a position.
    /// </summary>
    static int? BitOf(Side side) => side is > 0 and < Side.All && BitOperations.IsPow2((int)side) ? BitOperations.Log2((uint)side) : null;
}
