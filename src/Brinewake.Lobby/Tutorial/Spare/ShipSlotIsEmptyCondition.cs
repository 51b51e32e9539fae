/*
 * Holds while at least one shipyard slot is empty.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ShipSlotIsEmptyCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.Instance.emptyShipyardSlots > 0;
}
