/*
 * True if the current ship can be upgraded at all; without a ship, comparing null with 0 gives
 * false.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class ShipHasUpgradesCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.Instance.GetCurrentShip()?.template.MaxUpgradeLevel > 0;
}
