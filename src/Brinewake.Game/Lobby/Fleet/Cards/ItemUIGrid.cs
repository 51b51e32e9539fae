/*
 * Draws a block of cells as small squares, either for an item's shape or for a ship's deck. Both
 * Init methods work out the corners of the block and a rule that colours each cell, then leave the
 * rest to Draw, which sizes the frame and adds the squares. SetGrayscale changes squares already
 * drawn, so it belongs after Init.
 */
namespace Brinewake.Lobby.Fleet.Cards;

/// <summary>A small picture of cells: those that an item covers, or those of a deck. It is as large as it needs to be.</summary>
public sealed class ItemUIGrid : Component
{
    public Colour ordinary = new(184, 100, 14), disabled = new(138, 98, 56, 70), upgrade = new(184, 100, 14, 120), passage;
    public float cell = 12, gap = 2;
    /// <summary>Puts a single row or column into a wider frame, so that one cell does not look like a dot.</summary>
    public bool showEmptySlots = true;

    public void Init(Shape itemShape)
    {
        var offsets = ShapeHelper.ToEquipSlotOffsets(itemShape);
        var (min, max) = CalcOffsetsBorders(offsets);
        if (showEmptySlots) (min, max) = AddEmptySlots(min, max);
        Draw(min, max, at => offsets.Contains(at) ? ordinary : disabled);
    }

    /// <param name="showUpgradeSlots">The whole deck, else only what the player has of it.</param>
    public void Init(ShipTemplate shipTemplate, bool showUpgradeSlots)
    {
        // Null stands for the whole deck, both in the limits and in ColourOf.
        var upgrades = showUpgradeSlots ? null : UserProfile.Instance.GetShipUpgrades(shipTemplate.id);
        var (min, max) = shipTemplate.CalcUsedGridLimits(upgrades);
        Draw(min, max, at => ColourOf(shipTemplate.GetSlot(at.x, at.y), upgrades));
    }

    /// <summary>
    /// The order matters: a slot locked for equipment counts as passage even if it is also an
    /// upgrade slot. Upgrade slots get their own colour when the whole deck is shown; otherwise
    /// they look ordinary once the player has the required upgrade.
    /// </summary>
    Colour ColourOf(EquipSlotTemplate? slot, ICollection<int>? upgrades) => slot switch
    {
        null => disabled,
        { LockedForEquip: true } => passage,
        { IsUpgradeSlot: false } => ordinary,
        _ => upgrades == null ? upgrade : upgrades.Contains(slot.requiredUpgrade) ? ordinary : disabled,
    };

    public void SetGrayscale(bool value)
    {
        // Relies on each child being a square with an Image, as AddSquare makes them.
        foreach (var square in Object.Children) square.Get<Image>()!.Grey = value ? 1 : 0;
    }

    /// <summary>
    /// Needs at least one offset, as Min and Max throw on an empty array.
    /// </summary>
    public static (Vector2Int Min, Vector2Int Max) CalcOffsetsBorders(Vector2Int[] offsets) =>
        (new(offsets.Min(o => o.x), offsets.Min(o => o.y)), new(offsets.Max(o => o.x), offsets.Max(o => o.y)));

    public static (Vector2Int Min, Vector2Int Max) AddEmptySlots(Vector2Int min, Vector2Int max)
    {
        // A single cell at 0, 0 gets the corners -1, -1 and 0, 0, a frame of two by two. A row of
        // three, x from 0 to 2 at y 0, gets 0, -1 and 2, 0, so only y is widened.
        if (min.y == max.y) min = min with { y = -1 };
        max = max with { y = Math.Max(max.y, 0) };
        if (min.x == max.x) min = min with { x = max.x - 1 };
        return (min, max);
    }

    /// <summary>
    /// Grid y runs along the width and x along the height. The last cell has no gap after it: three
    /// cells of 12 with gaps of 2 take 3 * 14 - 2 = 40. A colour with alpha 0 leaves its cell
    /// without a square.
    /// </summary>
    void Draw(Vector2Int min, Vector2Int max, Func<Vector2Int, Colour> colourOf)
    {
        // Lets Init run again without squares piling up.
        Object.DestroyChildren();
        (Rect.Width, Rect.Height) = ((max.y - min.y + 1) * (cell + gap) - gap, (max.x - min.x + 1) * (cell + gap) - gap);
        for (var x = min.x; x <= max.x; x++)
            for (var y = min.y; y <= max.y; y++)
                if (colourOf(new(x, y)) is { A: > 0 } colour) AddSquare(new(x - min.x, y - min.y), colour);
    }

    /// <summary>
    /// The position is counted from the block's corner, not from the grid's origin, so it is never
    /// negative.
    /// </summary>
    void AddSquare(Vector2Int at, Colour colour)
    {
        var square = new SceneObject(World, $"{at.x} {at.y}", Object);
        var rect = square.AddRect();
        (rect.Place, rect.Width, rect.Height, rect.Offset) = (Place.Parse("left top", null), cell, cell, (cell + gap) * DeckPlane.Step(at));
        var mark = square.Add<Image>();
        (mark.Sprite, mark.Colour) = (new("icon/square-rounded"), colour);
    }
}
