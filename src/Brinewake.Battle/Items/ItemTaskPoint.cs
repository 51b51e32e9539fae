namespace Brinewake.Battle.Items;

/// <summary>A place beside or on an item where sailors work, in the item's own coordinates: x right, y towards the other ship.</summary>
public class ItemTaskPoint
{
    public Side side;
    public Vector2 offset;

    public Vector2 Offset => offset;
    public Vector2 OffsetGraph => new(offset.Y, offset.X);
    public Vector2 OffsetEquip => new(-offset.Y, offset.X);
}
