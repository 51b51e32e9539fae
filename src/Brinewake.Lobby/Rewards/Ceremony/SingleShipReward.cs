namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>Makes a ship the player's active one if the reward contains exactly one.</summary>
public static class SingleShipReward
{
    public static void Equip(Reward? reward)
    {
        if (reward?.ships is not [var ship]) return;
        UserProfile.Instance.SetActiveShip(ship.id);
        ServerConnection.SetCurrentShip(ship.id);
        LobbyEventManager.SendEvent(LobbyEvents.NewShipEquipped);
        LobbyEventManager.SendEvent(LobbyEvents.OfferShipPurchased);
    }
}
