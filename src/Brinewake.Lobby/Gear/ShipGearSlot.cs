/*
 * Shows one gear slot and passes the player's actions on through three callbacks, without changing
 * any gear data itself. Init supplies these callbacks, and until it has run, clicks, drops and
 * drags have no effect beyond the slot. SetGearItem and UnsetGearItem then draw whatever gear the
 * slot is told to hold.
 */
namespace Brinewake.Lobby.Gear;

/// <summary>The ship's slot for one type of gear.</summary>
public sealed class ShipGearSlot : Component, IDrop
{
    Action<int>? unlockAction;
    Action<ShipGearSlot, ShipGearData>? equipAction;
    Action<ShipGearSlot>? unequipAction;

    public GearType type;
    public required SceneObject gearContainer, outline, lockContainer;
    public required Template<GearItem> gearPrefab;
    /// <summary>Icons of the gear type.</summary>
    public Image[] slotTypeImages = [];
    /// <summary>Show a piece of this type while the slot is locked or empty.</summary>
    public Image[] ghosts = [];
    public Sprite? ghost;
    public required LocalizationKey typeName;
    public required Group unlockButtonCG;
    public required Text unlockPrice;

    public GearItem? InstalledGearItem { get; private set; }
    /// <summary>
    /// The lock picture's Active flag is the only record of this state, so Unlock changes both at
    /// once.
    /// </summary>
    public bool IsUnlocked => !lockContainer.Active;

    public void Init(Action<int> unlockAction, Action<ShipGearSlot, ShipGearData> equipAction, Action<ShipGearSlot> unequipAction)
    {
        (this.unlockAction, this.equipAction, this.unequipAction) = (unlockAction, equipAction, unequipAction);
        unlockPrice.Value = $"{GameParameters.shipGearSlotPrice}";
        foreach (var image in slotTypeImages) image.Sprite = ShipGearHelper.GetTypeSprite(type);
        foreach (var image in ghosts) image.Sprite = ghost;
        typeName.SetTextId("ship_gear_type_" + Utils.WriteEnum(type));
        Select(false);
    }

    public void Unlock(bool value) => lockContainer.Active = !value;
    /// <summary>
    /// Points equal to the price give full opacity; one point less gives 0.4.
    /// </summary>
    public void UpdateUnlockButton(int remainingPoints) => unlockButtonCG.Alpha = remainingPoints < GameParameters.shipGearSlotPrice ? 0.4f : 1;
    public void Select(bool value) => outline.Active = value;
    public void OnUnlockClick() => unlockAction?.Invoke((int)type);

    public void SetGearItem(ShipGearData gear, Action<GearItem> onClick)
    {
        // A later call reuses the item. The drag handler is therefore attached once per copy;
        // otherwise one drag would unequip several times.
        if (InstalledGearItem == null)
        {
            InstalledGearItem = gearPrefab.Copy(gearContainer);
            InstalledGearItem.onDragged += OnInstalledItemDragged;
        }
        InstalledGearItem.Init(gear, GearItem.State.InSlot, onClick);
    }

    public void UnsetGearItem()
    {
        InstalledGearItem?.Object.Destroy();
        // Makes the next SetGearItem create a new copy instead of using the destroyed one.
        InstalledGearItem = null;
    }

    void OnInstalledItemDragged(GearItemDragObject dragged)
    {
        var gear = dragged.Data;
        // Attached before unequipping, with the gear already read, so that a cancelled drag puts
        // the same gear back into this slot.
        dragged.Cancelled += () => equipAction?.Invoke(this, gear);
        unequipAction?.Invoke(this);
    }

    public void OnDrop(Pointer pointer)
    {
        if (pointer.Dragged is GearItemDragObject dragged) equipAction?.Invoke(this, dragged.Data);
    }
}
