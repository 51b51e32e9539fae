/*
 * Represents one ship in the list and reports clicks through onSelect, without marking itself as
 * selected. Init stores the template first, because DrawGrid reads it to lay out one image per
 * cell, and leaves the card unselected until its owner calls Select.
 */
namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>A ship's card with a small picture of her deck.</summary>
public sealed class ShipCard : Component, IClick
{
    readonly SlotsSettings settings = new();

    public required Text name;
    /// <summary>Contains the cells of the picture.</summary>
    public required SceneObject grid;
    public required Template<Image> cellTemplate;
    public required Group debugSelector;

    public event Action<ShipCard>? onSelect;
    public ShipTemplate Template { get; private set; } = null!;

    public void Init(ShipTemplate template)
    {
        Template = template;
        name.Value = Object.Name = template.id;
        DrawGrid();
        Unselect();
    }

    public void Select() => debugSelector.Alpha = 1;
    public void Unselect() => debugSelector.Alpha = 0;
    public void OnClick(Pointer pointer) => onSelect?.Invoke(this);

    public void RedrawGrid()
    {
        grid.DestroyChildren();
        DrawGrid();
    }

    void DrawGrid()
    {
        // Only the used part of the deck is drawn; both limits are inclusive, hence the + 1.
        var (min, max) = Template.CalcUsedGridLimits(null);
        var (rect, rows, columns) = (grid.Rect!, max.x - min.x + 1, max.y - min.y + 1);
        (rect.Columns, rect.Width, rect.Height) =
            (columns, (rect.Cell.X + rect.Gap) * columns - rect.Gap, (rect.Cell.Y + rect.Gap) * rows - rect.Gap);
        for (var row = min.x; row <= max.x; row++)
            for (var column = min.y; column <= max.y; column++) cellTemplate.Copy(grid).Colour = ColourOf(Template.GetSlot(row, column));
        var room = grid.Parent!.Rect!.Size;
        // Shrinks the picture to its parent but never enlarges it: 200 wide in a room of 100 gives
        // 0.5 if the height fits.
        var fit = Math.Min(1, Math.Min(room.X / rect.Width, room.Y / rect.Height));
        grid.Scale = new(fit, fit, 1);
    }

    /// <summary>
    /// A gap in the deck still gets an image, fully transparent, so that later cells keep their
    /// places.
    /// </summary>
    Colour ColourOf(EquipSlotTemplate? slot) => slot?.type switch
    {
        null => Colour.White.Faded(0),
        SlotTemplateType.Empty => throw new NotImplementedException($"{Template.id} has a cell that is none"),
        var type => settings.Of(type.Value).Colour,
    };
}
