/*
 * True if the shipyard slot is filled; an index past the end gives false instead of throwing.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class ShipSlotIsTakenCondition : Component, IRunCondition
{
    public int slotIndex;

    public bool Check() => slotIndex < UserProfile.Instance.shipyard.Length && !string.IsNullOrEmpty(UserProfile.Instance.shipyard[slotIndex]);
}
