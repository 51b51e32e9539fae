/*
 * Keeps the ship of the latest Initialize, which decides both gestures: with a ship the card meets
 * the drag condition and reports clicks through onPress, while an empty card leaves the click to
 * the base class.
 */
namespace Brinewake.Lobby.Armada;

/// <summary>A ship that can be dragged into the armada's line, even while she is being repaired.</summary>
public sealed class ShipCardForArmada : ShipCardForShipyard
{
    public required Draggable drag;
    public required Group canvasGroup;
    public float alphaForUsedState = 0.45f;

    public event Action<ShipCardForArmada>? onPress;

    public ShipData? ShipData { get; private set; }

    protected override void OnCreated()
    {
        // The condition reads ShipData when it is called, not here, so this one registration
        // serves whatever ship the card shows later.
        drag.Init(copy => copy!.Get<ArmadaShipSlotInfo>()!.Init(this, null), null, null, () => ShipData != null, null, Object.FindAbove<Scroll>());
    }

    protected override void Initialize(int slotIndex, ShipData? ship, State state)
    {
        ShipData = ship;
        if (ship != null) Object.Name = ship.templateId;
        base.Initialize(slotIndex, ship, state);
        MarkAsSelected(false);
    }

    protected override void CheckRepairStatus() => DisableRepairStatus();
    protected override void OnFrame(float seconds) { }

    public void MarkAsUsed(bool value) => canvasGroup.Alpha = value ? alphaForUsedState : 1;

    public void OnArmadaCardClick()
    {
        if (ShipData == null) OnCardClick();
        else onPress?.Invoke(this);
    }
}
