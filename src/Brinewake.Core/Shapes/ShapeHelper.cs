namespace Brinewake.Core.Shapes;

/// <summary>
/// Converts shapes to the three coordinate systems of a deck: slots (row, column), cartesian (east, north) and nodes of the battle graph.
/// </summary>
public static class ShapeHelper
{
    const int Cells = 9;

    public static Vector2Int[] ToEquipSlotOffsets(Shape shape) => Offsets((int)shape, bit => new Vector2Int(bit % 3 - 1, 1 - bit / 3));
    public static Vector2Int[] ToCartesianOffsets(Shape shape) => Offsets((int)shape, bit => new Vector2Int(1 - bit / 3, 1 - bit % 3));
    public static Vector2[] ToZoneOffsets(Shape shape) => Offsets((int)shape, BitIndexToGraphNodeOffset);
    public static Vector2 BitIndexToGraphNodeOffset(int bitIndex) => new(1 - bitIndex % 3, 1 - bitIndex / 3);

    public static Vector2[] ToGraphNodeOffsets(Shape shape) => ToGraphNodeOffsets((int)shape);

    /// <summary>The nodes that an item occupies: the centres of its cells and the nodes between neighbouring cells.</summary>
    public static Vector2[] ToGraphNodeOffsets(int shape)
    {
        var offsets = new List<Vector2>();
        for (var bit = 0; bit < Cells; bit++)
        {
            if (!Covers(shape, bit)) continue;
            offsets.Add(BitIndexToGraphNodeOffset(bit));
            var next = bit % 3 < 2 && AddHalfWay(bit, bit + 1);
            var previousRow = bit >= 3 && AddHalfWay(bit, bit - 3);
            if (next && previousRow) AddHalfWay(bit, bit - 2);
        }
        return [.. offsets];

        bool AddHalfWay(int from, int to)
        {
            if (Covers(shape, to)) offsets.Add((BitIndexToGraphNodeOffset(from) + BitIndexToGraphNodeOffset(to)) * 0.5f);
            return Covers(shape, to);
        }
    }

    public static int GetSlotsCount(Shape shape) => GetSlotsCount((int)shape);
    public static int GetSlotsCount(int shape) => BitOperations.PopCount((uint)shape & (uint)Side.All);

    /// <summary>Whether the model must be mirrored on the opponent's deck.</summary>
    public static bool IsAsymmetric(Shape shape) =>
        Differ(shape, Side.East, Side.West) || Differ(shape, Side.SouthEast, Side.NorthWest) || Differ(shape, Side.NorthEast, Side.SouthWest);

    static bool Differ(Shape shape, Side a, Side b) => HasSide(shape, a) != HasSide(shape, b);

    public static bool HasSide(Shape shape, Side side) => ((int)shape & (int)side) != 0;

    /// <summary>Half the size of the shape in rows and columns, not its centre.</summary>
    public static Vector2 CalcCenterOffset(Shape shape)
    {
        var offsets = ToEquipSlotOffsets(shape);
        return offsets.Length == 0
            ? default : new Vector2(offsets.Max(o => o.x) - offsets.Min(o => o.x), offsets.Max(o => o.y) - offsets.Min(o => o.y)) / 2;
    }

    public static Vector2 GraphNodeOffsetToCartesian(Vector2 v) => new(v.Y, v.X);
    public static Vector2 CartesianOffsetToGraphNode(Vector2 v) => new(v.Y, v.X);
    public static Vector2 CartesianOffsetToEquipSlot(Vector2 v) => new(-v.Y, v.X);

    static bool Covers(int shape, int bit) => (shape >> bit & 1) != 0;

    static T[] Offsets<T>(int shape, Func<int, T> offset)
    {
        var offsets = new T[GetSlotsCount(shape)];
        for (int bit = 0, place = 0; bit < Cells; bit++)
            if (Covers(shape, bit)) offsets[place++] = offset(bit);
        return offsets;
    }
}
