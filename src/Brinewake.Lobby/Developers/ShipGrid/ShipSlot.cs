/*
 * Holds the type, position and unlock level of one cell and shows them as icon and label. The
 * setters are independent of one another, so whoever paints the cell must set type, level and icon
 * in turn. Clicks are only passed on, with the pointer's position added for the menu.
 */
namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>One cell of the deck being edited.</summary>
public sealed class ShipSlot : Component, IClick
{
    public required Text updateText;
    public required SceneObject upgradeLevelContainer;
    public required Image icon;

    public event Action<ShipSlot>? onClick;
    public event Action<ShipSlot, Vector2>? onRightClick;

    /// <summary>-1 for no cell, 0 for one that is always available, else the hull upgrade that unlocks it.</summary>
    public int UpdateRequired { get; private set; }
    public int Row { get; private set; }
    public int Column { get; private set; }
    public SlotTemplateType Type { get; private set; }
    public bool IsEmpty => UpdateRequired < 0;

    public void Init(int row, int column) => UpdateCoords(row, column);

    public void UpdateCoords(int row, int column)
    {
        (Row, Column) = (row, column);
        Object.Name = $"slot_{row}_{column}";
    }

    /// <summary>
    /// Does not touch the icon; GDShipGridEditor.Paint refreshes it through ChangeIcon.
    /// </summary>
    public void ChangeType(SlotTemplateType type) => Type = type;

    public void ChangeRequredUpdate(int upgrade)
    {
        UpdateRequired = upgrade;
        updateText.Value = $"{upgrade}";
        // Levels -1 and 0 hide the label, as no upgrade has to be named.
        upgradeLevelContainer.Active = upgrade > 0;
    }

    public void ChangeIcon(Sprite? sprite, Colour colour) => (icon.Sprite, icon.Colour) = (sprite, colour);

    public void OnClick(Pointer pointer)
    {
        if (pointer.Button == 0) onClick?.Invoke(this);
        else if (pointer.Button == 1) onRightClick?.Invoke(this, pointer.Position);
    }
}
