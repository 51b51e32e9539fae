/*
 * Passes while the profile counts at least one empty shipyard slot.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class ShipSlotIsEmptyCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.Instance.emptyShipyardSlots > 0;
}
