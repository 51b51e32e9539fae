namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>This place in the shipyard is the next to be had.</summary>
public sealed class ShipyardSlotAvailableForPurchaseCondition : Component, IRunCondition
{
    public int slotIndex;

    public bool Check() => UserProfile.Instance.shipyard.Length == slotIndex;
}
