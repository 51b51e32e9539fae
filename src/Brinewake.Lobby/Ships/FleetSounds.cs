/*
 * Plays one sound when a ship is upgraded and another when a ship slot is bought; without an audio
 * service the events pass silently.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>Sounds of purchases for ships that several screens offer.</summary>
public sealed class FleetSounds : Component
{
    IAudioService? audioPlayer;

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated()
    {
        this.Listen(LobbyEvents.ShipUpgraded, () => audioPlayer?.Play("item_upgrade"));
        this.Listen(LobbyEvents.NewShipSlotPurchased, () => audioPlayer?.Play("ship_slot"));
    }
}
