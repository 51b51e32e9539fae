/*
 * Follows the pointer with a copy of a gear card and destroys itself when the drag ends or is
 * cancelled; Cancelled is raised in the second case alone, after the destruction has been
 * requested.
 */
namespace Brinewake.Lobby.Gear;

/// <summary>A piece of gear being dragged.</summary>
public sealed class GearItemDragObject : Component, IDrag
{
    public required GearItem gearItem;

    /// <summary>The player has cancelled the drag.</summary>
    public event Action? Cancelled;

    public ShipGearData Data => gearItem.Data!;

    public void Init(ShipGearData gear, GearItem.State state) => gearItem.Init(gear, state, null);

    public void OnDragBegin(Pointer pointer) => OnDrag(pointer);
    /// <summary>
    /// Adds the pointer's position as measured on the object itself, so no starting point has to be
    /// kept.
    /// </summary>
    public void OnDrag(Pointer pointer) => Rect.Offset += pointer.On(Object);
    public void OnDragEnd(Pointer pointer) => Object.Destroy();

    public void OnDragCancel(Pointer pointer)
    {
        Object.Destroy();
        Cancelled?.Invoke();
    }
}
