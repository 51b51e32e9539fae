/*
 * Switches the root object on and shows the icon that belongs to the ship's template.
 */
namespace Brinewake.Lobby.Items;

/// <summary>The picture of a ship.</summary>
public sealed class InventoryEquipmentPanel : Component
{
    public required SceneObject rootObject;
    public required Image equipmentIcon;

    public void Initialize(Ship ship)
    {
        rootObject.Active = true;
        equipmentIcon.ShowIcon(ship.Data.template);
    }
}
