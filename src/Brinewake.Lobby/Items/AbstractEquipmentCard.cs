namespace Brinewake.Lobby.Items;

/// <summary>
/// An item type in the list beside a deck. Dragging it towards the deck creates an item; while it is selected, each click on the deck places one.
/// </summary>
public abstract class AbstractEquipmentCard : Component, IEquipmentItem, IDrag
{
    const float PullDistance = 70;
    EquipmentPaletteSettings palette = null!;
    Scroll redirectScrollRect = null!;
    float pulled;

    public required Image icon;
    public required SceneObject selectionBorder;

    public AbstractEquipmentData Data { get; private set; } = null!;
    public bool Selected { get; private set; }
    public Shape Shape => Data.shape;
    protected EquipmentGrid Grid { get; private set; } = null!;
    protected abstract bool CanBePlaced { get; }

    public string GetItemTemplateId() => Data.templateId;
    public abstract BaseItem InstantiateItem();

    protected void Setup(AbstractEquipmentData data, Scroll redirectScrollRect, EquipmentPaletteSettings palette, EquipmentGrid grid)
    {
        (Data, this.redirectScrollRect, this.palette, Grid) = (data, redirectScrollRect, palette, grid);
        Object.Name = data.templateId;
    }

    protected void LoadIcon(Action? onLoadComplete) => ResourcesManager.ItemsIconsFactory.GetIconAsync(Data.Template, sprite =>
    {
        if (!this.Exists()) return;
        icon.Sprite = sprite;
        onLoadComplete?.Invoke();
    });

    public virtual void SelectCard(bool value) => Selected = selectionBorder.Active = value;

    protected void Choose()
    {
        palette.SetPaletteMode(true, this);
        SelectCard(true);
    }

    protected void Unchoose()
    {
        palette.SetPaletteMode(false, null);
        SelectCard(false);
    }

    // ---- dragging

    public virtual void OnDragBegin(Pointer pointer)
    {
        pulled = 0;
        redirectScrollRect.OnDragBegin(pointer);
        if (pointer.Button != 0) pointer.CancelDrag();
    }

    /// <summary>Vertical drags scroll the list, horizontal ones take an item from the card.</summary>
    public void OnDrag(Pointer pointer)
    {
        pulled += pointer.DeltaOn(Object).X;
        if (!CanBePlaced || MathF.Abs(pulled) <= PullDistance)
        {
            redirectScrollRect.OnDrag(pointer);
            return;
        }
        // The next item is often taken from the same place.
        var start = redirectScrollRect.DragStart;
        if (Vector2.Distance(redirectScrollRect.At, start) < PullDistance) redirectScrollRect.At = start;
        Choose();
        var item = InstantiateItem();
        OnPulledOut(item);
        pointer.HandOver(item);
        item.StartDrag();
        item.OnDrag(pointer);
    }

    protected virtual void OnPulledOut(BaseItem item) { }
    public virtual void OnDragEnd(Pointer pointer) { }
    public bool IsClick => redirectScrollRect.IsClick;
}
