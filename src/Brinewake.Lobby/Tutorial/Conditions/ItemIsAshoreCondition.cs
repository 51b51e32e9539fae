namespace Brinewake.Lobby.Tutorial.Conditions;

/// <summary>Nobody is asked to place what stands on his deck already.</summary>
public sealed class ItemIsAshoreCondition : Component, IRunCondition
{
    public string itemId = "";

    public bool Check() => UserProfile.Instance.GetCurrentShip() is { } ship && !Array.Exists(ship.slots, slot => slot.EquipmentId.Contains(itemId));
}
