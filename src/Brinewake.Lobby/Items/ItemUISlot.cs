/*
 * Shows a cell as ordinary, as one that needs an upgrade, or as inactive, by switching its child
 * objects.
 */
namespace Brinewake.Lobby.Items;

/// <summary>One cell in the diagram of an item or a deck.</summary>
public sealed class ItemUISlot : Component
{
    public required SceneObject ordinary, upgrade;
    public SceneObject? disabled;
    public required Image ordinaryImage;

    public void Init(bool isActive, bool isUpgrade)
    {
        // Has to run first: it switches ordinary on for each active cell, and the next line
        // corrects that for upgrade cells.
        InitAllSlots(isActive);
        ordinary.Active = isActive && !isUpgrade;
        upgrade.Active = isActive && isUpgrade;
    }

    public void InitAllSlots(bool isActive)
    {
        ordinary.Active = isActive;
        if (disabled != null) disabled.Active = !isActive;
    }

    public void SetGrayscaleForOrdinary(bool value) => ordinaryImage.Grey = value ? 1 : 0;
}
