namespace Brinewake.Lobby.Tutorial.Conditions;

/// <summary>True if the item is not on the player's deck yet.</summary>
public sealed class ItemIsAshoreCondition : Component, IRunCondition
{
    public string itemId = "";

    public bool Check() => UserProfile.Instance.GetCurrentShip() is { } ship && !Array.Exists(ship.slots, slot => slot.EquipmentId.Contains(itemId));
}
