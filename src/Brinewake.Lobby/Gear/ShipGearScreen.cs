/*
 * Lets the player fit gear to the current ship and unlock its slots. While the screen is in use
 * the slots hold the working state, and shipData.gear keeps what was last saved until Save
 * compares the two and writes the difference. Fitting goes through EquipItem, which also keeps the
 * marks in the list in step. Init must come before Activate, because it loads the ship's data,
 * binds the slots and fills the list.
 */
namespace Brinewake.Lobby.Gear;

/// <summary>Shows the current ship's five gear slots and all the player's gear. Changes are saved on leaving.</summary>
public sealed class ShipGearScreen : AbstractDeckScreen
{
    PopupHintWindow? popupHintWindow;
    IAudioService? audioPlayer;
    ShipData shipData = null!;
    ShipUpgradeData shipUpgradeData = null!;
    /// <summary>
    /// The card in the list, even when the player clicked the one in a slot.
    /// </summary>
    GearItem? selectedGear;

    public required Text slotPoints;
    public ShipGearSlot[] slots = [];
    public required GearInfoPanel infoPanel;
    public required GearInventory gearInventory;
    /// <summary>Where points for slots come from.</summary>
    public required SceneObject pointsAdvice;

    static ProfileData Profile => UserProfile.Instance;
    protected override ICollection<int> Upgrades => Profile.GetShipUpgrades(shipData.templateId);

    void Construct(PopupHintWindow? popupHintWindow, IAudioService? audioPlayer) =>
        (this.popupHintWindow, this.audioPlayer) = (popupHintWindow, audioPlayer);

    // ---- the ship

    public override void Init(Action onInitComplete, bool preload)
    {
        shipData = Profile.GetCurrentShip()!;
        shipUpgradeData = Profile.GetShipUpgradeData(shipData.templateId);
        foreach (var slot in slots) slot.Init(UnlockSlot, EquipItemInSlot, UnequipItemInSlot);
        SetupInventory();
        this.Listen(LobbyEvents.NewShipGear, OnNewGear);
        this.Listen(GlobalEvents.WorkEnding, Save);
        base.Init(onInitComplete, preload);
    }

    public override void Activate()
    {
        base.Activate();
        // Slots have to be unlocked before gear is fitted, since EquipItem refuses locked ones.
        OnUnlockSlot();
        EquipRecordedGear();
    }

    protected override Ship MakeShip() => new(shipData, false, Profile);

    /// <summary>Zoomed out further than on the equipment screen, since the slots are below the ship.</summary>
    protected override void OnShipLoaded()
    {
        View.Grid.slotsGrid.Active = false;
        View.cameraControl.SetZoom(CurrentShipObject!.GearCameraSize);
        View.cameraControl.ResetPosition();
    }

    // ---- gear

    void SetupInventory()
    {
        // Needs the old selection to find the slot whose highlight goes out, so it precedes the
        // reset.
        Mark(false);
        selectedGear = null;
        gearInventory.Setup(OnGearClick, GearItem.State.InInventory);
        foreach (var card in gearInventory.Items)
            if (Profile.GetShipByGearId(card.Data!.id) is { } wearer && wearer != shipData) card.SetEquippedOnAnotherShip();
        infoPanel.Enable(gearInventory.Items.Count > 0);
        // With selectedGear null this counts as a first click, which selects the card and does not
        // equip it.
        if (gearInventory.Items.Count > 0) OnGearClick(gearInventory.Items[0]);
    }

    void EquipRecordedGear()
    {
        foreach (var (type, id) in shipData.gear.Where(fitted => !string.IsNullOrEmpty(fitted.Value)).ToArray())
            if (UserProfile.GetGear(id) is { } gear) EquipItemInSlot(GetSlotByType(type), gear);
            else World.Log.Warn("Не нашли экипировку в профиле " + id);
    }

    /// <summary>Slots keep their pieces, even if they are not saved yet. If a piece has been fused, its slot gets the new one.</summary>
    public void OnNewGear()
    {
        // Copied into an array now, because the slots are emptied before the list is used.
        var fitted = slots.Select(slot => slot.InstalledGearItem?.Data).OfType<ShipGearData>().ToArray();
        SetupInventory();
        foreach (var slot in slots) slot.UnsetGearItem();
        foreach (var gear in fitted)
            if ((UserProfile.GetGear(gear.id) ?? UserProfile.GetGear(shipData.gear.GetValueOrDefault(gear.template.GearType, ""))) is { } now)
                EquipItemInSlot(GetSlotByType(now.template.GearType), now);
    }

    public ShipGearSlot GetSlotByType(GearType type) => Array.Find(slots, slot => slot.type == type)!;
    public GearItem? GetItemFromInventory(ShipGearData? gear) => gearInventory.Find(gear);

    /// <summary>A second click on a piece puts it into its slot.</summary>
    public void OnGearClick(GearItem card)
    {
        // A card in a slot never gets in here, as selectedGear is its counterpart in the list.
        if (card == selectedGear && card.CanBeMoved)
        {
            if (EquipItem(GetSlotByType(card.Data!.template.GearType), card.Data)) audioPlayer?.Play("item_create");
            return;
        }
        Mark(false);
        selectedGear = card.CurrentState == GearItem.State.InSlot ? GetItemFromInventory(card.Data) : card;
        Mark(true);
        infoPanel.Show(card.Data!);
    }

    void Mark(bool value)
    {
        // The list destroys surplus cards, so the selected one may be gone.
        if (!selectedGear.Exists()) return;
        selectedGear!.EnableSelect(value);
        GetSlotByType(selectedGear.Data!.template.GearType).Select(value);
    }

    public void EquipItemInSlot(ShipGearSlot slot, ShipGearData gear) => EquipItem(slot, gear);

    /// <summary>
    /// Returns true only if the slot's piece has changed. A wrong type or the same piece is refused
    /// silently, a locked slot with a hint.
    /// </summary>
    bool EquipItem(ShipGearSlot slot, ShipGearData gear)
    {
        var installed = slot.InstalledGearItem?.Data;
        if (gear.template.GearType != slot.type || gear == installed) return false;
        if (!slot.IsUnlocked)
        {
            ExplainLock(slot);
            return false;
        }
        // Unmarks the replaced piece while it is still known; with an empty slot there is no card
        // to find.
        GetItemFromInventory(installed)?.DisableEquipData();
        slot.SetGearItem(gear, OnGearClick);
        GetItemFromInventory(gear)?.EnableEquipData();
        return true;
    }

    public void UnequipItemInSlot(ShipGearSlot slot)
    {
        if (slot.InstalledGearItem == null) return;
        GetItemFromInventory(slot.InstalledGearItem.Data)?.DisableEquipData();
        slot.UnsetGearItem();
    }

    // ---- slots

    public int GetRemainingGearPoints() => shipUpgradeData.GetRemainingGearPoints();

    /// <summary>
    /// The index is the number of a GearType, as the cast below shows.
    /// </summary>
    public void UnlockSlot(int index)
    {
        if (shipUpgradeData.IsGearSlotUnlocked(index)) return;
        if (GetRemainingGearPoints() < GameParameters.shipGearSlotPrice)
        {
            ExplainLock(GetSlotByType((GearType)index));
            return;
        }
        ServerConnection.UnlockShipGearSlot(shipData.templateId, index);
        if (shipUpgradeData.fake) shipUpgradeData = UserProfile.AddShipUpgradeDataToProfile(shipData.templateId);
        shipUpgradeData.SetGearSlotValue(index, true);
        audioPlayer?.Play("info_plus");
        OnUnlockSlot();
    }

    void ExplainLock(ShipGearSlot slot) =>
        popupHintWindow?.Show(GetRemainingGearPoints() < GameParameters.shipGearSlotPrice ? "slot_points_lack" : "slot_locked", slot.Rect, Align.Center);

    public void OnUnlockSlot()
    {
        slotPoints.Value = $"{GetRemainingGearPoints()}";
        // The advice needs exactly 0 points and a slot still locked; a remainder below the price
        // does not show it.
        pointsAdvice.Active = GetRemainingGearPoints() == 0 && !Array.TrueForAll(slots, slot => shipUpgradeData.IsGearSlotUnlocked(slot.type));
        foreach (var slot in slots)
        {
            slot.Unlock(shipUpgradeData.IsGearSlotUnlocked(slot.type));
            slot.UpdateUnlockButton(GetRemainingGearPoints());
        }
    }

    // ---- leaving

    /// <summary>Saved first, because fusing removes pieces from the ships that wear them.</summary>
    public void OnFuseClick()
    {
        Save();
        DialogController.OpenDialog(new(Dialog.ShipGearFuse));
    }

    public override void HandleDeactivation()
    {
        Save();
        base.HandleDeactivation();
    }

    /// <summary>
    /// Runs on leaving, before fusing and when work is ending, so it has to be cheap to repeat.
    /// </summary>
    void Save()
    {
        // Empty slots are written as empty ids, so removals are saved too. Two slots of one type
        // would make ToDictionary throw.
        var gear = slots.ToDictionary(slot => slot.type, slot => slot.InstalledGearItem?.Data!.id ?? "");
        // Equal counts and no differing pair mean equal contents, and nothing is sent. A ship with
        // one recorded entry against five slots differs in count and is saved.
        if (gear.Count == shipData.gear.Count && !gear.Except(shipData.gear).Any()) return;
        UserProfile.SetGearOnShip(shipData.id, gear);
        ServerConnection.SetShipGearInSlot(shipData.id, gear.ToDictionary(fitted => Utils.WriteEnum(fitted.Key), fitted => fitted.Value));
    }
}
