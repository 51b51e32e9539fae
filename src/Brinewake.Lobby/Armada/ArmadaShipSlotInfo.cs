namespace Brinewake.Lobby.Armada;

/// <summary>A ship under the pointer, on her way into the line of battle or to another place in it.</summary>
public sealed class ArmadaShipSlotInfo : Component
{
    public required Image icon;

    public ShipCardForArmada ShipCard { get; private set; } = null!;
    /// <summary>None for a ship that comes from the harbour.</summary>
    public ArmadaQueueSlot? InitiatedSlot { get; private set; }

    public void Init(ShipCardForArmada card, ArmadaQueueSlot? slot) => (ShipCard, InitiatedSlot, icon.Sprite) = (card, slot, card.icon.Sprite);
}
