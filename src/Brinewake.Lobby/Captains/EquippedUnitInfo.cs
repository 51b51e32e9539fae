/*
 * Shows a ship's icon and an optional check mark, and hides itself when there is no ship, so
 * callers may pass null.
 */
namespace Brinewake.Lobby.Captains;

/// <summary>The ship that a captain commands.</summary>
public sealed class EquippedUnitInfo : Component
{
    public required Image icon;
    public SceneObject? checker;

    public void Show(ShipTemplate? ship, bool isChecked = false)
    {
        Object.Active = ship != null;
        if (checker != null) checker.Active = isChecked;
        if (ship != null) icon.ShowIcon(ship);
    }
}
