/*
 * Holds a sprite and a colour for each look of a cell, and pairs them by type.
 */
namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Icons and colours of the cell types.</summary>
public sealed class SlotsSettings
{
    public Sprite emptySlotSprite = new("icon/square-outline"), openedSlotSprite = new("icon/square"), updateSlotSprite = new("icon/plus-box"),
        passableOnlySlotSprite = new("icon/shoe-print");
    public Colour emptySlotColor = Colour.FromHex("#8FB4F050"), openedSlotColor = Colour.FromHex("#F3DDB4"),
        updateSlotColor = Colour.FromHex("#FFCB45"), passableOnlySlotColor = Colour.FromHex("#7FD0FF");

    /// <summary>
    /// A type without an arm of its own, even a value outside the enum, gets the empty look instead
    /// of an exception.
    /// </summary>
    public (Sprite Sprite, Colour Colour) Of(SlotTemplateType type) => type switch
    {
        SlotTemplateType.Basic => (openedSlotSprite, openedSlotColor),
        SlotTemplateType.Upgrade => (updateSlotSprite, updateSlotColor),
        SlotTemplateType.PassOnly => (passableOnlySlotSprite, passableOnlySlotColor),
        _ => (emptySlotSprite, emptySlotColor),
    };
}
