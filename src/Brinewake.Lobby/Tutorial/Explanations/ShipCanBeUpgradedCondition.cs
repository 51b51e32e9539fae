/*
 * True if the current ship offers this upgrade, does not have it yet and hard cash covers it. The
 * maximum is tested first, so no cost is requested for an upgrade above it.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class ShipCanBeUpgradedCondition : Component, IRunCondition
{
    public int slotIndexToUpgrade;

    public bool Check() => UserProfile.Instance.GetCurrentShip()?.template is { } ship && slotIndexToUpgrade <= ship.MaxUpgradeLevel
        && !UserProfile.Instance.GetShipUpgrades(ship.id).Contains(slotIndexToUpgrade)
        && UserProfile.Instance.hardCash >= ship.GetUpgradeCost(slotIndexToUpgrade);
}
