namespace Brinewake.Lobby.Armada;

/// <summary>The ship being dragged into the armada's line, or to another place in it.</summary>
public sealed class ArmadaShipSlotInfo : Component
{
    public required Image icon;

    public ShipCardForArmada ShipCard { get; private set; } = null!;
    /// <summary>Null if the ship comes from the shipyard.</summary>
    public ArmadaQueueSlot? InitiatedSlot { get; private set; }

    public void Init(ShipCardForArmada card, ArmadaQueueSlot? slot) => (ShipCard, InitiatedSlot, icon.Sprite) = (card, slot, card.icon.Sprite);
}
