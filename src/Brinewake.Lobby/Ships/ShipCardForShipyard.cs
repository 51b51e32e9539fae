/*
 * Draws one slot in one of four states and sends a click to the callback that fits. Each public
 * Init method stores its callbacks, sets the selection and then has Initialize switch the parts of
 * the card by state and refresh name, power, captain and crew. That order matters because
 * Initialize reads the selection to choose the background. While the repair lock is shown, OnFrame
 * updates the countdown and removes the lock when the repair ends.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>One slot in the strip of the player's ships: a ship, a ship on trial, an empty slot, or the next one for sale.</summary>
public class ShipCardForShipyard : Component
{
    public enum State { Empty = 0, Ship = 1, Locked = 2, Try = 3 }

    Action<int>? chooseSlotAction;
    Action? unlockSlotAction, setShipInSlotAction;
    ShipData? shipData;

    public SceneObject[] openedStateObjects = [];
    public required SceneObject selectedMarker, noCrewStatus, emptyStateObject, lockedStateObject, repairLock, tryShipContainer, padlock, freeSign;
    public required Image icon;
    public required Rect background;
    /// <summary>Names of backgrounds in the theme.</summary>
    public PaintKey basicBack = "ship.card", emptyBack = "panel.well", selectedBack = "ship.card.on";
    public required Text indexText, repairTimeLeft, battlesCountText, powerText, freeText;
    public required LocalizationKey shipName;
    public required ButtonWithPrice unlockButton;
    public required ShipCardCaptainSlot captainSlot;
    public AmuletsList? amuletsList;

    public string ShipId => shipData?.id ?? "";
    public State SlotType { get; private set; }
    public int SlotIndex { get; private set; }
    public bool IsSelected => selectedMarker.Active;
    public ShipTemplate? ShipTemplate => shipData?.template;

    // ---- setting up

    public void Init(int slotIndex, ShipData shipData, bool isSelected, bool isArmadaMode, Action<int>? chooseAction) =>
        InitWithShip(State.Ship, slotIndex, shipData, isSelected, isArmadaMode, chooseAction);

    public void InitAsTrial(int slotIndex, ShipData shipData, bool isSelected, int battlesLeft, bool isArmadaMode, Action<int>? chooseAction)
    {
        InitWithShip(State.Try, slotIndex, shipData, isSelected, isArmadaMode, chooseAction);
        UpdateTryBattlesCount(battlesLeft);
    }

    void InitWithShip(State state, int slotIndex, ShipData ship, bool isSelected, bool isArmadaMode, Action<int>? chooseAction)
    {
        // Compared before shipData is overwritten, so that a refresh with the same ship does not
        // load the icon again. An emptied or locked card holds no ship, so the next one loads its
        // icon.
        var isNew = ship != shipData;
        (shipData, chooseSlotAction) = (ship, chooseAction);
        // Another ship may take the card while the icon loads; the check then drops the late
        // picture.
        if (isNew)
            ResourcesManager.ItemsIconsFactory.GetIconAsync(ship.template,
                sprite => { if (this.Exists() && shipData == ship) icon.Sprite = sprite; });
        MarkAsSelected(isSelected);
        Initialize(slotIndex, ship, state);
        // In armada mode the card shows neither lock nor grey icon, even if the ship needs repair.
        if (isArmadaMode) DisableRepairStatus();
        else CheckRepairStatus();
    }

    public void InitAsEmpty(Action? setShipAction)
    {
        setShipInSlotAction = setShipAction;
        MarkAsSelected(false);
        // Keeps the index the card already had, which is 0 if none was set.
        Initialize(SlotIndex, null, State.Empty);
    }

    public void InitAsLocked(Action? unlockAction, bool isSelected)
    {
        unlockSlotAction = unlockAction;
        unlockButton.ResetData();
        unlockButton.Init(OnUnlockClick, "", "");
        var price = Utils.GetShipyardSlotPrice(UserProfile.Instance.GetPurchasedSlotsCount());
        unlockButton.AddCurrency(RewardItemType.Hard, price);
        // A price of 0 swaps the padlock for the free sign and text.
        freeText.Object.Active = freeSign.Active = price == 0;
        padlock.Active = price > 0;
        MarkAsSelected(isSelected);
        Initialize(-1, null, State.Locked);
    }

    protected virtual void Initialize(int slotIndex, ShipData? ship, State state)
    {
        (SlotIndex, shipData, SlotType) = (slotIndex, ship, state);
        var hasShip = state is State.Ship or State.Try;
        background.Paint = !hasShip ? emptyBack : IsSelected ? selectedBack : basicBack;
        (emptyStateObject.Active, lockedStateObject.Active, tryShipContainer.Active) =
            (state == State.Empty, state == State.Locked, state == State.Try);
        foreach (var part in openedStateObjects) part.Active = hasShip;
        if (ship != null)
        {
            shipName.SetTextId(ship.template.GetLocalizationNameKey());
            amuletsList?.Init(ShipId);
            powerText.Value = $"{UserProfile.Instance.CalcBuildPowerForMM(ship.id, MMGamemode.Client)}";
        }
        if (amuletsList != null) amuletsList.Object.Active = ship != null;
        UpdateCaptain();
        // The number is shown only for as many slots as there are armada levels the player has
        // reached: with levels 1, 5 and 10 and a player at 6, two are reached, so indexes 0 and 1
        // show as 1 and 2, and index 2 stays hidden.
        indexText.Object.Active = hasShip && slotIndex >= 0
            && slotIndex < GameParameters.armadaSlots.Count(level => level <= UserProfile.Instance.level);
        indexText.Value = $"{slotIndex + 1}";
    }

    public void MarkAsSelected(bool value)
    {
        selectedMarker.Active = value;
        // Without a ship only the marker changes, so the background of an empty or locked slot
        // stays.
        if (shipData != null) background.Paint = value ? selectedBack : basicBack;
    }

    public void UpdateCaptain()
    {
        captainSlot.Object.Active = shipData != null;
        if (shipData != null) captainSlot.Setup(shipData.captain);
        // The crew warning depends on the ship as well, so it is renewed here and goes away when
        // there is no ship.
        CheckCrewStatus();
    }

    public void CheckCrewStatus() => noCrewStatus.Active = shipData != null && !new Ship(shipData, false, UserProfile.Instance).IsAnySailorOnBoard();
    public void UpdateTryBattlesCount(int battlesLeft) => battlesCountText.Value = $"{battlesLeft}/{GameParameters.OfferTryShipBattlesLeft}";

    // ---- repairs

    protected override void OnFrame(float seconds)
    {
        if (repairLock.Active) UpdateRepairStatus();
    }

    protected virtual void CheckRepairStatus()
    {
        repairLock.Active = shipData?.NeedRepair() == true;
        SetIconGrayscale(repairLock.Active);
        // Fills in the time at once, so that an old text is not left standing until the next
        // frame.
        if (repairLock.Active) UpdateRepairStatus();
    }

    void UpdateRepairStatus()
    {
        if (shipData?.NeedRepair() == true) repairTimeLeft.Value = Utils.FormatTime(Utils.GetTimeLeft(shipData.repairTime));
        else DisableRepairStatus();
    }

    public void DisableRepairStatus()
    {
        SetIconGrayscale(false);
        repairLock.Active = false;
    }

    public void SetIconGrayscale(bool value) => icon.Grey = value ? 1 : 0;

    // ---- clicks

    /// <summary>The whole card is one button, whose effect depends on the slot's content.</summary>
    public void OnCardClick()
    {
        // Callbacks of earlier states are not cleared, so SlotType decides which one a click on
        // the card reaches. A locked card goes through its button, which was given OnUnlockClick.
        if (SlotType == State.Empty) OnSetShipClick();
        else if (SlotType == State.Locked) unlockButton.OnClick();
        else OnChooseClick();
    }

    public void OnChooseClick() => chooseSlotAction?.Invoke(SlotIndex);
    public void OnUnlockClick() => unlockSlotAction?.Invoke();
    public void OnSetShipClick() => setShipInSlotAction?.Invoke();
}
