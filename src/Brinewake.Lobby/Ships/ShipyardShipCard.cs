/*
 * Shows one ship in the shipyard dialog, with its ratings, amulets, captain, trial battles and
 * repair. Init binds the card to a ship and must come before the other methods, which read
 * shipData. While a repair runs, OnFrame refreshes the time and price until the ship is ready or
 * the player pays to finish it; both ways lead to EndRepair. Turning the card is handled by
 * SetCardState, which remembers the state it leaves so that the card can be turned back.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>A ship in the shipyard dialog. A click turns the card over to show the ship's ratings.</summary>
public sealed class ShipyardShipCard : ShipRatingCard
{
    public enum CardState { Active = 0, Inactive = 1, Parameters = 2 }

    const string RepairPurpose = "shipyard_ship_repare";

    ModalWindow modalWindow = null!;
    ShipData shipData = null!;
    /// <summary>
    /// prevState is the state that ToggleParametersState returns to from the ratings.
    /// </summary>
    CardState currentState, prevState;
    /// <summary>
    /// needRepair is what the card shows, which can lag behind the ship until EndRepair. isPaid is
    /// true from the charge until the server answers.
    /// </summary>
    bool needRepair, isPaid;

    public required SceneObject destroyShipIcon, tryShipContainer, powerContainer;
    public required Text battlesCountText, repairTimeText;
    public required ButtonWithPrice repairButton;
    public required Template<ShipAmuletMarker> amuletMarkerPrefab;
    public required Reorderable place;
    public required TurningCard sides;
    public LocalizationKey[] shipNames = [];
    public PaintKey basicBack = "ship.card", currentBack = "ship.card.on";

    public event Action<ShipData, int>? onShipsPositionChanged;
    public event Action<ShipyardShipCard>? onClick;

    public string shipUniqueId => shipData.id;
    /// <summary>
    /// Depends on the time left, so two reads can give different prices.
    /// </summary>
    int RepairPrice =>
        Utils.CalculatePriceForInstantOperationEnd(Utils.GetTimeLeft(shipData.repairTime), (float)shipData.template.repairTime.TotalSeconds,
            shipData.template.repairCostHard);

    void Construct(ModalWindow modalWindow) => this.modalWindow = modalWindow;

    /// <summary>
    /// Subscribed once for the card's lifetime. The handler reads shipData when the move happens,
    /// so a card bound to another ship reports that one.
    /// </summary>
    protected override void OnCreated() => place.Moved += index => onShipsPositionChanged?.Invoke(shipData, index);

    public void Init(ShipData ship, bool isDragEnabled, bool isArmadaMode, SceneObject parentForDrag)
    {
        (shipData, place.parentForDrag, place.Enabled, Object.Name) = (ship, parentForDrag, isDragEnabled, ship.templateId);
        // The icon may arrive after the card has been destroyed or given another ship, and is then
        // dropped.
        ResourcesManager.ItemsIconsFactory.GetIconAsync(ship.template,
            sprite => { if (this.Exists() && shipData == ship) shipIcon!.Sprite = sprite; });
        foreach (var name in shipNames) name.SetTextId(ship.template.GetLocalizationNameKey());
        EndChoice();
        // In armada mode ships are shown as ready, even if they are being repaired.
        needRepair = !isArmadaMode && ship.NeedRepair();
        repairButton.Init(OnRepairClick, ship.templateId, RepairPurpose);
        // Needs needRepair and the initialized repair button, since it may fill in the repair
        // price at once.
        UpdateShipStats();
        currentState = needRepair ? CardState.Inactive : CardState.Active;
        // As currentState is already set, prevState gets the same value. A ship under repair
        // starts as Inactive/Inactive, so turning the card over and back ends at Inactive.
        SetCardState(currentState, true);
        var trial = UserProfile.Instance.limitedShipyard.GetSlotByShipId(ship.id);
        tryShipContainer.Active = trial != null;
        // Without a trial the first number is blank, but the container is hidden then.
        battlesCountText.Value = $"{trial?.battlesLeft}/{GameParameters.OfferTryShipBattlesLeft}";
    }

    /// <summary>While the player chooses a ship for an amulet, only possible ones are highlighted.</summary>
    public void OfferChoice(bool isPossible)
    {
        // The current ship loses its special background too, so that the highlight alone marks the
        // possible choices.
        Rect.Paint = basicBack;
        // The assignment passes its value on: the card is highlighted exactly if it can be
        // clicked.
        Highlight(Object.Get<Button>()!.Interactable = isPossible);
    }

    public void EndChoice()
    {
        Rect.Paint = shipData.id == UserProfile.Instance.activeShip ? currentBack : basicBack;
        Highlight(false);
        Object.Get<Button>()!.Interactable = true;
    }

    public void UpdateShipStats()
    {
        ShowRatings(ItemsOf(shipData), shipData.template, 1);
        UpdateAmuletsList();
        captainSlot?.Setup(shipData.captain);
        shipPower!.Value = $"{UserProfile.Instance.CalcBuildPowerForMM(shipData.id, MMGamemode.Client)}";
        (repairButton.Object.Active, powerContainer.Active) = (needRepair, !needRepair);
        if (needRepair) ShowRepair();
    }

    public void UpdateAmuletsList() =>
        ShowAmulets(UserProfile.Instance.amuletsStorage.GetShipAmulets(shipData.id, AmuletStorageType.Default), amuletMarkerPrefab);

    public void OnCardClick() => onClick?.Invoke(this);

    // ---- repairs

    protected override void OnFrame(float seconds)
    {
        // After payment the card waits for the server's answer, which ends the repair itself.
        if (!needRepair || isPaid) return;
        if (shipData.NeedRepair()) ShowRepair();
        else EndRepair();
    }

    void ShowRepair()
    {
        repairTimeText.Value = Utils.FormatTimeForLeague(Utils.GetTimeLeft(shipData.repairTime), true);
        repairButton.ResetData();
        // ResetData comes first because this runs every frame during a repair and the price
        // replaces the former one.
        repairButton.AddCurrency(RewardItemType.Hard, RepairPrice);
    }

    public void OnRepairClick() =>
        modalWindow.ShowCofirmRaidShipRepair(Repair, modalWindow.Close, shipData.templateId, RewardItemType.Hard, RepairPrice);

    /// <summary>The repair continued while the player was being asked, so the price is calculated again.</summary>
    void Repair()
    {
        modalWindow.Close();
        // Read once, so that the amount charged and the amount sent to the server are the same.
        var price = RepairPrice;
        // TryCharge must stay last: the earlier conditions stop the evaluation before any money is
        // taken if the repair is already paid for or has ended meanwhile.
        if (isPaid || !shipData.NeedRepair() || !UserProfile.TryCharge(RewardItemType.Hard, price, RepairPurpose, shipData.templateId)) return;
        isPaid = true;
        ServerConnection.InstantRepairShip(shipData.id, false, () =>
        {
            isPaid = false;
            // The dialog may have been closed before the server answered.
            if (this.Exists()) EndRepair();
        }, price);
    }

    void EndRepair()
    {
        // Cleared first, since UpdateShipStats and ShowCondition both read it.
        needRepair = false;
        UpdateShipStats();
        // A card showing its ratings is not turned by the end of the repair. Only the state to
        // return to changes, or the next turn would lead back to Inactive.
        if (currentState == CardState.Parameters) prevState = CardState.Active;
        else SetCardState(CardState.Active, true);
        // Needed for the ratings branch, which does not go through SetCardState and would leave
        // the icon grey.
        ShowCondition();
    }

    void ShowCondition()
    {
        shipIcon!.Grey = needRepair ? 1 : 0;
        destroyShipIcon.Active = needRepair;
    }

    // ---- turning the card over

    public void ToggleParametersState()
    {
        // The argument is read before SetCardState overwrites prevState, so the card returns to
        // the side it came from.
        if (currentState == CardState.Parameters) SetCardState(prevState, false);
        else SetParametersState();
    }

    public void SetParametersState()
    {
        // A second call would store Parameters as prevState, and the card could no longer be
        // turned back.
        if (currentState != CardState.Parameters) SetCardState(CardState.Parameters, false);
    }

    public void SetCardState(CardState state, bool instant)
    {
        (prevState, currentState) = (currentState, state);
        ShowCondition();
        sides.Turn(state == CardState.Parameters, instant);
    }
}
