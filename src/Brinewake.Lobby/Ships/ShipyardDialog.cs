/*
 * Shows the player's ships as cards, followed by empty slots, a slot for sale and filler cells,
 * and lets the player reorder the ships or hang amulets on them. Moving a card changes only
 * shipyardList; the server gets the order when the dialog closes or work ends. SetupSlots rebuilds
 * the grid on activation and after a slot purchase, once FollowProfile has matched the list with
 * the profile. Closing runs from TryToDeactivate through SaveOrder to OnSaveCompleted, which ends
 * the dialog.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>Shows the whole fleet: its order, which also applies in battles with several ships, its repairs and its slots.</summary>
public sealed class ShipyardDialog : AmuletHangingDialog
{
    /// <summary>Empty cells fill the grid up to a full page, so that it does not look cut off.</summary>
    const int Page = 15, Row = 5;

    readonly List<ShipyardShipCard> shipCards = [];
    readonly List<SceneObject> otherCells = [], slotIndexes = [];
    /// <summary>The order as changed by the player, stored when the dialog closes.</summary>
    List<string?> shipyardList = [];
    ShipSlotPurchase slotPurchase = null!;
    /// <summary>
    /// The flag isSaving is set from the wish to close until the server's reply, and keeps a second
    /// save from starting meanwhile.
    /// </summary>
    bool isArmadaModeEnabled, isSaving;

    public required SceneObject gridContainer, slotIndexesContainer;
    public required Template<ShipyardShipCard> shipyardShipCardPrefab;
    public required Template<Button> shipyardEmptySlotPrefab;
    public required Template<ButtonWithPrice> shipyardBuySlotPrefab;
    public required Template<SceneObject> shipyardSpaceSlotPrefab, slotIndexPrefab;
    /// <summary>Backgrounds of the numbers: for slots that take part in the armada, and for the others.</summary>
    public PaintKey openIndex = "disc.gold", closedIndex = "disc.open";

    static ProfileData Profile => UserProfile.Instance;
    protected override List<string> ShipsForAmulets => shipCards.ConvertAll(card => card.shipUniqueId);

    void Construct(ModalWindow modalWindow, WaitingScreen waitingScreen, TopDataPanel topDataPanel) =>
        slotPurchase = new(modalWindow, waitingScreen, topDataPanel);

    protected override void OnCreated()
    {
        base.OnCreated();
        // A closed dialog needs no update, as Activate builds the grid anew.
        this.Listen(LobbyEvents.NewShipSlotPurchased, () => { if (IsOpened) SetupSlots(); });
        // Work can end while the dialog is open, and the changed order would then be lost. Nothing
        // waits for this reply, hence the null.
        this.Listen(GlobalEvents.WorkEnding, () => { if (IsOpened && !isSaving) SaveOrder(null); });
    }

    public override void Init(object? obj, Action onInitComplete)
    {
        // An argument of another type leaves the mode as it was.
        if (obj is bool isArmadaMode) isArmadaModeEnabled = isArmadaMode;
        // Drops the order from the last visit, so that FollowProfile starts from the one in the
        // profile.
        shipyardList.Clear();
        base.Init(obj, onInitComplete);
    }

    public override void Activate()
    {
        base.Activate();
        SetupSlots();
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
        TopDataPanel.HideNamePanel();
        TopDataPanel.ShowSoft(false);
    }

    // ---- the grid

    void SetupSlots()
    {
        // Has to precede the cards, which are made in the order of the list.
        FollowProfile();
        foreach (var card in shipCards) card.Object.Destroy();
        foreach (var cell in otherCells) cell.Destroy();
        shipCards.Clear();
        otherCells.Clear();
        // Entries without a ship get no card; the free places are added from the profile's count
        // instead.
        foreach (var id in shipyardList) if (Profile.GetShip(id) is { } ship) AddCard(ship);
        for (var i = 0; i < Profile.emptyShipyardSlots; i++) AddEmptySlot();
        if (ShipSlotPurchase.IsSlotForSale) AddBuySlot();
        var cells = shipCards.Count + otherCells.Count;
        // Rounds up to full rows of 5, but at least to 15 cells: 12 cells get 3 fillers, and 17
        // get 3 to reach 20. Above 20 cells the grid is left as it is, so 21 get none.
        for (var missing = Math.Max(Page, (cells + Row - 1) / Row * Row) - cells; missing > 0 && cells <= Page + Row; missing--)
            otherCells.Add(shipyardSpaceSlotPrefab.Copy(gridContainer));
        UpdateSlotsNumber();
        UpdateHighlights();
    }

    /// <summary>Updates the player's order if ships have been added or removed meanwhile.</summary>
    void FollowProfile()
    {
        // Works on a copy, because the next line takes entries out of it.
        var others = Profile.shipyard.ToList();
        // Remove returns true for an id that the profile still has and takes out one such entry,
        // so the new ids are left over. The list B, A, C and the profile A, B, D give kept B, A
        // and others D, together B, A, D.
        var kept = shipyardList.FindAll(others.Remove);
        // False sorts before true and OrderBy is stable, so entries without a ship move to the end
        // while the rest keep their order.
        shipyardList = [.. kept.Concat(others).OrderBy(id => Profile.GetShip(id) == null)];
    }

    void AddCard(ShipData ship)
    {
        var card = shipyardShipCardPrefab.Copy(gridContainer);
        card.Init(ship, true, isArmadaModeEnabled, Object);
        card.onShipsPositionChanged += OnShipCardPositionChanged;
        card.onClick += OnShipCardClick;
        shipCards.Add(card);
    }

    void AddEmptySlot()
    {
        var cell = shipyardEmptySlotPrefab.Copy(gridContainer);
        cell.Clicked += OnSetShipClick;
        otherCells.Add(cell.Object);
    }

    void AddBuySlot()
    {
        var (cell, price) = (shipyardBuySlotPrefab.Copy(gridContainer), ShipSlotPurchase.SlotPrice);
        cell.Init(slotPurchase.ShowModalWindowToBuySlot, "", "");
        cell.AddCurrency(RewardItemType.Hard, price);
        cell.Object.Find<Text>("freeText")!.Object.Active = price == 0;
        otherCells.Add(cell.Object);
    }

    /// <summary>The numbers belong to the cells and stay in place when ships move.</summary>
    void UpdateSlotsNumber()
    {
        while (slotIndexes.Count < shipCards.Count) slotIndexes.Add(slotIndexPrefab.Copy(slotIndexesContainer));
        // Each entry is the level that opens one place: with 1, 5 and 10, a player at level 7 has
        // two open, so the numbers 1 and 2 get the open background.
        var open = GameParameters.armadaSlots.Count(level => level <= Profile.level);
        for (var i = 0; i < slotIndexes.Count; i++)
        {
            // Numbers are reused and not destroyed; those beyond the last ship are hidden.
            slotIndexes[i].Active = i < shipCards.Count;
            var number = slotIndexes[i].Find<Text>()!;
            number.Value = $"{i + 1}";
            number.Object.Parent!.Rect!.Paint = i < open ? openIndex : closedIndex;
        }
    }

    void OnShipCardPositionChanged(ShipData ship, int place)
    {
        // Removing first makes the place an index into the list without this ship: moving A to 2
        // in A, B, C gives B, C, A. A place past the end is reduced to the end.
        shipyardList.Remove(ship.id);
        shipyardList.Insert(Math.Min(place, shipyardList.Count), ship.id);
    }

    public void OnSetShipClick() => LobbyUI.Instance.OpenShipScreen(-1);

    // ---- amulets

    protected override void UpdateHighlights()
    {
        foreach (var card in shipCards)
            if (IsAmuletSelectionMode) card.OfferChoice(CanTakeAmulet(card.shipUniqueId));
            else card.EndChoice();
        // While an amulet is being placed only ships can be chosen, so slot buttons are blocked.
        // Filler cells without a button are passed over.
        foreach (var cell in otherCells) cell.Get<Button>()?.Interactable = !IsAmuletSelectionMode;
    }

    void OnShipCardClick(ShipyardShipCard card)
    {
        if (IsAmuletSelectionMode) HangAmulet(card.shipUniqueId);
        else card.ToggleParametersState();
    }

    // ---- closing

    public void OnCloseClick() => TryToDeactivate();

    public override void TryToDeactivate()
    {
        // During the choice for an amulet the base class decides what closing means. Otherwise the
        // dialog stays open until the order has been stored.
        if (IsAmuletSelectionMode) base.TryToDeactivate();
        else if (!isSaving)
        {
            isSaving = true;
            SaveOrder(OnSaveCompleted);
        }
    }

    void SaveOrder(Action? onSaved)
    {
        // The dialog may be closing before it has shown the fleet.
        FollowProfile();
        ServerConnection.SwapSlotsRequest(shipyardList, onSaved);
    }

    void OnSaveCompleted()
    {
        // Flag and event do not depend on the dialog still being there; only ending it does.
        isSaving = false;
        LobbyEventManager.SendEvent(LobbyEvents.UpdateShipyardSlots);
        if (this.Exists()) End();
    }

    public override void Deactivate()
    {
        base.Deactivate();
        // Runs after the base class has deactivated the dialog, and does nothing if no action was
        // given.
        onCloseAction?.Invoke();
    }
}
