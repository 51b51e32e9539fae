namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>Makes a ship the player's active one if the reward contains exactly one.</summary>
public static class SingleShipReward
{
    public static void Equip(Reward? reward)
    {
        if (reward?.ships is not [var ship]) return;
        var player = UserProfile.Instance;
        player.SetActiveShip(ship.id);
        if (!player.shipyard.Contains(ship.id)) player.shipyard = [.. player.shipyard, ship.id];
        LobbyEventManager.SendEvent(LobbyEvents.NewShipEquipped);
        LobbyEventManager.SendEvent(LobbyEvents.OfferShipPurchased);
    }
}
