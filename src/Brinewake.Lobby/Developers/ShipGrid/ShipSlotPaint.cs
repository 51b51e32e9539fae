/*
 * Serves as one palette entry: its button raises onSelect, and the listener answers with Select,
 * which shifts the holder by 10, or with Unselect. Painting gives a slot the entry's type and the
 * look of its icon.
 */
namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>A type of cell in the palette, selected by click or key.</summary>
public class ShipSlotPaint : Component
{
    static readonly Vector2 raised = new(0, 10);

    public required Rect holder;
    public required Image icon;
    public required Text hotkeyText;
    public required Button button;
    public SlotTemplateType type;

    public event Action<ShipSlotPaint>? onSelect;

    protected override void OnCreated() => button.Clicked += OnPointerClick;

    public virtual void OnPointerClick() => onSelect?.Invoke(this);
    public virtual void Init() => Unselect();

    public virtual void Paint(ShipSlot slot)
    {
        slot.ChangeType(type);
        slot.ChangeIcon(icon.Sprite, icon.Colour);
    }

    public void Select() => holder.Offset = raised;
    public void Unselect() => holder.Offset = default;

    public void SetHotkey(string key)
    {
        // One key feeds the label, the shortcut and the object's name, so "3" gives "paint_3".
        hotkeyText.Value = button.Shortcut = key;
        button.Object.Name = "paint_" + key;
    }
}
