/*
 * True if the profile's collection of ship upgrades is empty; a null collection gives false.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class NoShipUpgradesCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.Instance.shipUpgrades is { Count: 0 };
}
