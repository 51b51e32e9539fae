/*
 * Passes a click on the tab to the callback given to Init. The click itself leaves the paint
 * alone, so whoever receives the callback has to call Select on this tab and Deselect on the
 * others.
 */
namespace Brinewake.Lobby.Items;

/// <summary>A tab above the list of items.</summary>
public sealed class EquipmentFilter : Component
{
    Action<EquipmentFilter>? onClick;

    public PaintKey selectedBackground = "tab.on", deselctedBackground = "tab";
    public ItemFilter filter;
    public required SceneObject notification;

    public ItemFilter Type => filter;

    protected override void OnCreated() => Deselect();

    public void Init(Action<EquipmentFilter> onClick)
    {
        this.onClick = onClick;
        Object.Name = $"filter{filter}";
    }

    public void OnClick() => onClick?.Invoke(this);
    public void Select() => Rect.Paint = selectedBackground;
    public void Deselect() => Rect.Paint = deselctedBackground;
}
