/*
 * Opens the equipment screen, loads the ship and keeps the figures beside the deck up to date.
 * Init hides the canvas and loads the background scene; Activate then makes a working copy from
 * the Saved record, and LoadShip fetches its model. OnShipLoaded fills the grid and only then
 * makes the screen visible. Later item, captain and upgrade events refresh the buttons and the
 * power card from the working copy. The example deck uses the same loading path, with isHintActive
 * switching off whatever concerns the player's own ship.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>
/// The screen on which the player equips a ship by dragging items onto her deck. It works on a copy of the ship, which is written to the profile when
/// he saves.
/// </summary>
public sealed partial class EquipmentScreen : AbstractLobbyScreen
{
    readonly EquipmentPaletteSettings equipmentPaletteSettings = new();
    LobbyLogic lobbyLogic = null!;
    WaitingScreen waitingScreen = null!;
    PopupHintWindow popupHintWindow = null!;
    EquipmentView view = null!;
    /// <summary>
    /// The deck being shown: the working copy, or the example while isHintActive is set. Use Own
    /// where the player's deck is meant.
    /// </summary>
    Ship? ship;
    /// <summary>
    /// isShipLoaded is false from LoadShip until OnShipLoaded and blocks switching ships in
    /// between. skipEquipmentCheck lets the player leave with unsaved changes.
    /// </summary>
    bool isShipLoaded, skipEquipmentCheck;

    public required Group canvasGroup;
    public required ShipStats shipStats;
    public required RaidShipCard playerShipCard;
    public required LocalizationKey shipNameKey;
    public required Text shipClassText, powerChange;
    public required SceneObject captainButtonContainer, newShipsMark;
    public SceneObject[] changeShipButtonsContainer = [];
    public required Button saveButton, clearButton, shipChangeButton, openGearButton;
    public required CaptainButtonWithIcon captainButton;
    public required Rect weightPanelForPopUp, moveZone;
    public float overweightPopupCloseDelay = 3;
    public Colour gainColour, lossColour;

    /// <summary>
    /// Reads view, so it may be used only after OnSceneLoaded.
    /// </summary>
    public EquipmentGrid Grid => view.Grid;
    public ShipObject? ShipObject { get; private set; }
    static ProfileData Profile => UserProfile.Instance;
    /// <summary>
    /// Falls back to the current ship if the profile has none with the id in Settings. Looked up on
    /// each use, so it follows a change of ship.
    /// </summary>
    static ShipData Saved => Profile.GetShip(Settings.shipId) ?? Profile.GetCurrentShip()!;

    void Construct(LobbyLogic lobbyLogic, WaitingScreen waitingScreen, PopupHintWindow popupHintWindow) =>
        (this.lobbyLogic, this.waitingScreen, this.popupHintWindow) = (lobbyLogic, waitingScreen, popupHintWindow);

    /// <summary>
    /// These two listeners start with the creation of the screen, not with its enabling, so
    /// inventory changes and the end of work are noticed earlier than the deck events below.
    /// </summary>
    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.DataChanged, OnInventoryChanged);
        this.Listen(GlobalEvents.WorkEnding, SaveBeforeEnd);
    }

    /// <summary>While the screen is still being prepared it has no ship yet, and the player can change his fleet on the old screen.</summary>
    protected override void OnEnabled()
    {
        this.Listen(LobbyEvents.NewShipEquipped, InitPlayerShip);
        this.Listen(LobbyEvents.ItemEquipped, OnEquipmentChanged);
        this.Listen(LobbyEvents.ItemUnequipped, OnEquipmentChanged);
        this.Listen(LobbyEvents.ItemUpgraded, OnUpgraded);
        this.Listen(LobbyEvents.CaptainUpgraded, OnUpgraded);
        this.Listen(LobbyEvents.CaptainChanged, OnCaptainChanged);
        this.Listen(LobbyEvents.ShowUpgradeEquipmentGrid, ShowUpgradeEquipmentGrid);
    }

    // ---- opening

    public override void Init(Action onInitComplete, bool preload)
    {
        this.onInitComplete = onInitComplete;
        // Stays transparent until OnShipLoaded, so that no half-built deck is seen.
        canvasGroup.Alpha = 0;
        IsDataLoaded = false;
        shipChangeButton.Interactable = false;
        hintBox.Active = warningContainer.Active = false;
        captainButtonContainer.Active = UserProfile.HasFunction(Functions.Captains);
        hintButton.Active = UserProfile.GetVictoriousEnemy() is { } enemy && SkirmishTipTemplateList.ContainsEnemyTemplate(enemy);
        foreach (var filter in filters) filter.Init(Filter);
        LoadBackground<EquipmentView>(LobbyBackground.Equipment, OnSceneLoaded);
    }

    void OnSceneLoaded(EquipmentView found)
    {
        view = found;
        CreateInventoryItems();
        CheckEverythingIsLoaded();
    }

    public override void Activate()
    {
        base.Activate();
        // Left set by the last departure; without this reset, changes made during the new visit
        // could be lost without a question.
        skipEquipmentCheck = false;
        InitPlayerShip();
        ResetSelection();
        OfferNeighbours();
    }

    /// <summary>While the example is shown they are only disabled, so that the button to return keeps its place.</summary>
    void OfferNeighbours()
    {
        // Empty places do not count: "a", "", "b" gives 2 and shows the buttons, while "a", ""
        // gives 1 and hides them.
        var areThere = !Settings.hideChangeShipButtons && Profile.shipyard.Count(id => !string.IsNullOrEmpty(id)) > 1;
        foreach (var box in changeShipButtonsContainer)
        {
            box.Active = areThere;
            box.Find<Button>()!.Interactable = !isHintActive;
        }
    }

    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
    }

    public override void Destroy()
    {
        ResetSelection();
        // The view is still null if the screen is destroyed before its background has loaded.
        view?.Grid.Disable();
        base.Destroy();
    }

    // ---- the ship

    void InitPlayerShip()
    {
        // Always starts from the saved record, so edits that were not written before this call are
        // gone.
        var player = new Ship(Saved, false, Profile);
        LoadShip(player);
        UpdateShipInfo(player);
    }

    /// <summary>
    /// Takes the player's ship as well as the example. The flags are lowered before loading starts,
    /// and OnShipLoaded raises them again.
    /// </summary>
    void LoadShip(Ship next)
    {
        (ship, isShipLoaded, IsDataLoaded) = (next, false, false);
        waitingScreen.Enable();
        lobbyLogic.LoadShipModel(next, view.shipContainer, new(showSails: false, showCaptain: true), OnShipLoaded);
        captainButton.Init(next);
        // A hull with a single upgrade level has no gear button.
        openGearButton.Object.Active = next.Data.template.MaximumUpgradeLevel > 1;
    }

    void UpdateShipInfo(Ship shown)
    {
        var template = shown.Data.template;
        shipNameKey.SetTextId(template.GetLocalizationNameKey());
        shipClassText.Show("equipment_ship_places", Localization.Instance.Get(ShipClassHelper.GetLocalizationKey(template.shipClass)),
            shown.GetActiveSlotCount());
        UpdateShipCard();
    }

    void OnShipLoaded(ShipObject shipObject)
    {
        // The model arrives later, when the screen may already have been destroyed.
        if (!this.Exists()) return;
        ShipObject = shipObject;
        // The deck has to be set up with its upgrades before items are placed on it. The example
        // brings its own upgrades, which the player need not have bought.
        view.PutOnDeck(shipObject, isHintActive ? hintEquipmentTemplate!.upgrades : Profile.GetShipUpgrades(ship!.Data.templateId));
        SetItemsOnGrid();
        Grid.ShowUpgradeSlots();
        waitingScreen.Disable();
        canvasGroup.Alpha = 1;
        isShipLoaded = IsDataLoaded = true;
        shipStats.Init(ship!);
        newShipsMark.Active = shipChangeButton.Interactable = !UserProfile.IsShipTrial(Settings.shipId);
        view.ShowFrom(shipObject, moveZone, canMove: !isHintActive);
        // The example is only for viewing: its items cannot be moved and the grid's cells are
        // hidden.
        if (!isHintActive) return;
        Grid.SetAvailableForChangeItems(false);
        Grid.slotsGrid.Active = false;
    }

    void SetItemsOnGrid()
    {
        // Walks over a snapshot, so a change to the ship's equipment while models are created
        // cannot break the loop.
        foreach (var item in ship!.Equipment.ToArray()) CreateGridItemModel(item);
        if (!isHintActive) Grid.SetEquipmentPaletteForAllSlots(equipmentPaletteSettings);
        UpdateListButtons();
    }

    BaseItem CreateGridItemModel(AbstractEquipment equipment)
    {
        var item = BaseItemFactory.Create(equipment, Grid);
        // The item must already have a base slot. One in a locked slot cannot be moved.
        item.SetAvailableForChange(!equipment.BaseSlot!.lockedForEquip);
        item.CanLeaveDeck = IsOffered(equipment.Data.Template);
        Grid.DisplayItem(item, equipment.SlotCoords);
        return item;
    }

    protected override void OnFrame(float seconds)
    {
        // Frames can pass before the background scene has been loaded.
        if (view == null) return;
        UpdateDragIcon();
        FollowUpgradeSlot();
    }

    // ---- values of the deck

    void OnUpgraded()
    {
        // Comes first, because the weight and power computed next depend on the new levels.
        ship!.UpdateUpgrades();
        OnEquipmentChanged();
    }

    void OnEquipmentChanged()
    {
        UpdateListButtons();
        UpdateShipCard();
    }

    /// <summary>SAVE looks disabled but stays clickable: it explains why the deck cannot be saved, or leaves if nothing has changed.</summary>
    void UpdateListButtons()
    {
        clearButton.Interactable = Removable.Any();
        // Strictly greater, as in MaySail, so the button's look and the refusal agree at exactly
        // MaxWeight.
        var isTooHeavy = ship!.EquipmentWeight > ship.MaxWeight;
        saveButton.Rect.Paint = isTooHeavy || !WasShipChanged() ? "button.off" : "button.primary";
        if (isTooHeavy) LobbyEventManager.SendEvent(LobbyEvents.ShipOverload);
    }

    /// <summary>Shows the power of the unsaved deck.</summary>
    void UpdateShipCard()
    {
        if (isHintActive) return;
        // Builds a throwaway record from the working copy, since power is calculated from ship
        // data. The gear gets a new object, and the saved record is not touched.
        var data = new ShipData(ship!.Data.templateId) { captain = ship.Data.captain, gear = new(ship.Data.gear) };
        foreach (var item in ship.Equipment) data.GetSlot(item.SlotCoords).SetEquipment(ProfileData.GetEquipment(item.TemplateId), item.Layer);
        var shown = new RaidShipData(data, Profile);
        playerShipCard.Init(shown);
        // Compares with the saved deck: 1250 against 1200 shows "+50" in gainColour, 1180 shows
        // "-20" in lossColour, and an equal power hides the text.
        var gain = shown.CalcPower(false) - new RaidShipData(Saved, Profile).CalcPower(false);
        (powerChange.Object.Active, powerChange.Value, powerChange.Colour) = (gain != 0, $"{gain:+0;-0}", gain > 0 ? gainColour : lossColour);
    }

    void ResetSelection()
    {
        UnselectCurrentItem();
        LobbyEventManager.SendEvent(LobbyEvents.EquipLayerChanged, -1);
    }

    /// <summary>
    /// The grid received this same settings object in SetItemsOnGrid, so the palette is switched
    /// off there too.
    /// </summary>
    public void UnselectCurrentItem() => equipmentPaletteSettings.SetPaletteMode(false, null);
}
