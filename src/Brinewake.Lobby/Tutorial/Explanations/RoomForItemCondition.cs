namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>True if the current ship can carry the item in addition to everything on its deck.</summary>
public sealed class RoomForItemCondition : Component, IRunCondition
{
    public string itemId = "";

    public bool Check()
    {
        if (UserProfile.Instance.GetCurrentShip() is not { } current) return false;
        var ship = new Ship(current, false, UserProfile.Instance);
        return ship.MaxWeight - ship.EquipmentWeight >= CrewTemplateList.Get(itemId)!.weight;
    }
}
