/*
 * Turns the cells that a subclass picks from the current ship into tutorial objects for one
 * equipment grid. Without a current ship the result is empty. The query is lazy, so each
 * enumeration creates new objects.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

/// <summary>Highlights cells of the player's own deck without making them clickable.</summary>
public abstract class CustomHighlightBase : Component
{
    public string equipmentGridId = "";

    protected abstract IEnumerable<Vector2Int> Cells(ShipData ship);

    public IEnumerable<TutorialObject> GetHighlightObjects() => UserProfile.Instance.GetCurrentShip() is not { } ship ? []
        : Cells(ship).Select(cell => new TutorialObject(equipmentGridId, -1, EquipmentSlot.GetTutorialId(cell))
        {
            NeedHighlight = true,
            onlyHighlight = true,
        });
}
