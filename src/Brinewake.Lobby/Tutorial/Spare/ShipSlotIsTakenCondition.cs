/*
 * Holds when the shipyard slot exists and contains a ship id; an index past the end gives false.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ShipSlotIsTakenCondition : Component, IRunCondition
{
    public int slotIndex;

    public bool Check() => slotIndex < UserProfile.Instance.shipyard.Length && !string.IsNullOrEmpty(UserProfile.Instance.shipyard[slotIndex]);
}
