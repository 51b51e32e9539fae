/*
 * Holds when the shipyard slot has a ship whose template owns the given upgrade. An index past the
 * end gives false.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ShipIsUpgradedCondition : Component, IRunCondition
{
    public int shipyardSlotIndex, upgradeIndex;

    public bool Check() => UserProfile.Instance is var profile && shipyardSlotIndex < profile.shipyard.Length
        && profile.GetShip(profile.shipyard[shipyardSlotIndex]) is { } ship && profile.GetShipUpgrades(ship.templateId).Contains(upgradeIndex);
}
