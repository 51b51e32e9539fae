/*
 * Holds when the current ship's template allows upgrades; without a ship it is false.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ShipHasUpgradesCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.Instance.GetCurrentShip()?.template.MaxUpgradeLevel > 0;
}
