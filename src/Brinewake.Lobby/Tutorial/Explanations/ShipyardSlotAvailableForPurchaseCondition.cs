namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>True if this shipyard slot is the next one for sale.</summary>
public sealed class ShipyardSlotAvailableForPurchaseCondition : Component, IRunCondition
{
    public int slotIndex;

    public bool Check() => UserProfile.Instance.shipyard.Length == slotIndex;
}
