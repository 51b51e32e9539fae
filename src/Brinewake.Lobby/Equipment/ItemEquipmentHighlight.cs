/*
 * Builds one mark for each cell of an item's shape and passes visibility and colour on to them.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>The cells under an item. They receive the pointer for it, and show the effect while it is dragged.</summary>
public sealed class ItemEquipmentHighlight : Component
{
    public required Template<ItemEffectHighlight> slotPrefab;

    public List<ItemEffectHighlight> SlotHighlights { get; } = [];

    /// <summary>
    /// Marks are added without clearing the list, so call this once per item; a second call would
    /// double them. Each is anchored at the item's centre and shifted by its cell's step times the
    /// cell size.
    /// </summary>
    public void Init(Shape shape, float cell, ItemViewType viewType)
    {
        foreach (var offset in ShapeHelper.ToEquipSlotOffsets(shape))
        {
            var mark = slotPrefab.Copy(Object);
            (mark.Rect.Place, mark.Rect.Width, mark.Rect.Height, mark.Rect.Offset) =
                (new(new(0.5f), new(0.5f)), cell, cell, cell * DeckPlane.Step(offset));
            mark.SetBackground(viewType);
            // Ties the mark to its cell, which is how Find gets it back.
            mark.Side = SideHelper.FromEquipSlotOffset(offset);
            SlotHighlights.Add(mark);
        }
    }

    /// <summary>
    /// Null if the shape has no cell on that side.
    /// </summary>
    public ItemEffectHighlight? Find(Side side) => SlotHighlights.Find(mark => mark.Side == side);
    public void SetNotAvailableHighlight() => SlotHighlights.ForEach(mark => mark.SetNotAvailableColor());
    public void Show(bool value) => SlotHighlights.ForEach(mark => mark.Show(value));
}
