/*
 * Shows the player's shipyard as a strip of cards and lets him change the current ship.
 * UpdateSlotsData rebuilds the strip from the profile, reusing cards by position: ships first,
 * then empty slots, then possibly one slot for sale. A click on a ship's card reaches OnSlotClick,
 * which either opens the equipment screen or changes the active ship in the profile, on the server
 * and, through an event, for the rest of the lobby. The remaining methods open other screens or
 * explain why the armada is still closed to the player.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>The strip of the player's ships. The chosen one becomes the current ship.</summary>
public sealed class ShipyardPanel : Component
{
    readonly List<ShipCardForShipyard> slotsButtons = [];
    ShipSlotPurchase slotPurchase = null!;
    DialogController dialogController = null!;
    PopupHintWindow? popupHintWindow;
    /// <summary>
    /// Index of the selected card at the last refresh, or -1 if there was none. FollowCurrentShip
    /// compares against it to notice a change.
    /// </summary>
    int shownIndex;

    public required Scroll shipSlotsScrollPanel;
    public required SceneObject shipSlotsContainer;
    public required Template<ShipCardForShipyard> shipSlotCardPrefab;
    public SceneObject? openEquipmentButton, armadaContainer;
    public Rect? mapButtonRT, editButtonRT;
    public bool isAllowBuySlots = true, disableTrialShips;

    public IReadOnlyList<ShipCardForShipyard> SlotsButtons => slotsButtons;
    public bool isArmadaMode => armadaContainer is { Active: true };
    static ProfileData Profile => UserProfile.Instance;

    /// <summary>
    /// Creates slotPurchase, which UpdateSlotsData needs as soon as a slot is for sale, so this has
    /// to run first.
    /// </summary>
    void Construct(ModalWindow modalWindow, WaitingScreen waitingScreen, TopDataPanel topDataPanel, DialogController dialogController,
        PopupHintWindow? popupHintWindow) =>
        (slotPurchase, this.dialogController, this.popupHintWindow) =
        (new(modalWindow, waitingScreen, topDataPanel), dialogController, popupHintWindow);

    protected override void OnEnabled()
    {
        this.KeepShowing(UpdateSlotsData);
        ScrollToSelectedCard();
    }

    // ---- the cards

    /// <summary>Updates existing cards, creates missing ones and removes those no longer needed.</summary>
    public void UpdateSlotsData()
    {
        // Counts the cards in use over all three kinds. Two visible ships, two empty slots and one
        // for sale give 5, and cards from index 5 on are removed below.
        var used = 0;
        // A slot without a ship, or with a trial ship while these are disabled, takes no card.
        // Card position and shipyard slot can therefore differ, which is why Fill also gets i, the
        // slot that a click reports.
        for (var i = 0; i < Profile.shipyard.Length; i++)
            if (Profile.GetShip(Profile.shipyard[i]) is { } ship && !(disableTrialShips && UserProfile.IsShipTrial(ship.id)))
                Fill(CardAt(used++), i, ship);
        for (var i = 0; i < Profile.emptyShipyardSlots; i++) CardAt(used++).InitAsEmpty(OpenShipScreenFromEmptySlot);
        if (isAllowBuySlots && ShipSlotPurchase.IsSlotForSale) CardAt(used++).InitAsLocked(slotPurchase.ShowModalWindowToBuySlot, false);
        // Removing from the end leaves the positions of the other cards, and so their shortcuts,
        // unchanged.
        while (slotsButtons.Count > used)
        {
            slotsButtons[^1].Object.Destroy();
            slotsButtons.RemoveAt(slotsButtons.Count - 1);
        }
        FollowCurrentShip();
    }

    /// <summary>
    /// Creates a card only if index is exactly the current count, so callers must ask for positions
    /// in ascending order without gaps. A greater index throws.
    /// </summary>
    ShipCardForShipyard CardAt(int index)
    {
        if (index == slotsButtons.Count)
        {
            slotsButtons.Add(shipSlotCardPrefab.Copy(shipSlotsContainer));
            // The shortcut belongs to the position, not to the ship: the card at index 0 gets "1"
            // and keeps it when it is reused.
            slotsButtons[index].Object.Get<Button>()!.Shortcut = $"{index + 1}";
        }
        return slotsButtons[index];
    }

    /// <summary>
    /// An entry in limitedShipyard makes the ship a trial, whose card also gets the number of
    /// battles left.
    /// </summary>
    void Fill(ShipCardForShipyard card, int index, ShipData ship)
    {
        var isCurrent = ship.id == Profile.activeShip;
        if (Profile.limitedShipyard.GetSlotByShipId(ship.id) is { } trial)
            card.InitAsTrial(index, ship, isCurrent, trial.battlesLeft, isArmadaMode, OnSlotClick);
        else card.Init(index, ship, isCurrent, isArmadaMode, OnSlotClick);
    }

    /// <summary>Rewards and another sailing order can move the current ship beyond the visible cards.</summary>
    void FollowCurrentShip()
    {
        // The strip scrolls only if the selection has moved to another index and that card is out
        // of view. An ordinary refresh thus leaves the strip where the player has scrolled it.
        var selected = slotsButtons.FindIndex(card => card.IsSelected);
        // A card at the edge of the strip stays under the pointer that clicked it, so that a second click opens its deck.
        if (selected != shownIndex && selected >= 0 && !shipSlotsScrollPanel.Shows(slotsButtons[selected].Rect)
            && World.Ui.Hit(World.Ui.Pointer.Position)?.FindAbove<ShipCardForShipyard>() != slotsButtons[selected])
            ScrollToSelectedCard();
        // Stored even if nothing was scrolled, or the next refresh would take the same change for
        // a new one.
        shownIndex = selected;
    }

    public void ScrollToSelectedCard()
    {
        if (slotsButtons.Find(card => card.IsSelected) is { } selected) shipSlotsScrollPanel.Reveal(selected.Rect);
    }

    // ---- the current ship

    void OnSlotClick(int slot)
    {
        // The slot is an index into Profile.shipyard, not a card position. Clicking the ship that
        // is already current opens its equipment.
        if (Profile.shipyard[slot] == Profile.activeShip) LobbyUI.Instance.OpenEquipmentScreen();
        else SetActiveShipyardSlot(slot);
    }

    void SetActiveShipyardSlot(int slot)
    {
        if (!isArmadaMode && openEquipmentButton != null) openEquipmentButton.Active = true;
        // The profile comes first: the next line sends the activeShip that this call has set, and
        // listeners to the event should find the new ship in the profile.
        Profile.SetActiveShip(slot);
        ServerConnection.SetCurrentShip(Profile.activeShip);
        LobbyEventManager.SendEvent(LobbyEvents.NewShipEquipped);
    }

    /// <summary>
    /// Walks from the active ship's card to the nearest one with an owned or trial ship, passing
    /// over empty and locked cards and wrapping at both ends.
    /// </summary>
    public void SelectNextSlot(bool left)
    {
        if (GetActiveSlotIndex() is not { } start) return;
        var next = start;
        // Adding the count keeps the index from going negative: with 5 cards, a step left from 0
        // gives (0 - 1 + 5) % 5 = 4, and a step right from 4 gives 10 % 5 = 0. If there is no
        // other ship, the walk returns to start and nothing is chosen.
        do next = (next + (left ? -1 : 1) + slotsButtons.Count) % slotsButtons.Count;
        while (slotsButtons[next].SlotType is not (ShipCardForShipyard.State.Ship or ShipCardForShipyard.State.Try));
        if (next != start) slotsButtons[next].OnChooseClick();
    }

    /// <summary>
    /// The active ship can lack a card, for instance if it is a trial ship while disableTrialShips
    /// is set. The null then makes SelectNextSlot do nothing.
    /// </summary>
    int? GetActiveSlotIndex()
    {
        var index = slotsButtons.FindIndex(card => card.ShipId == Profile.activeShip);
        if (index >= 0) return index;
        World.Log.Error("Не найден активный слот, проверить код");
        return null;
    }

    // ---- other screens

    void OpenShipScreenFromEmptySlot() => LobbyUI.Instance.OpenShipScreen(-1, ShipToWishFor());

    /// <summary>The best new ship that the player can afford, else the best that his level allows, else the next one to be unlocked.</summary>
    static string ShipToWishFor() => ShipTemplateList.Iterator
        .Where(ship => !ship.isUnavailableForUser && !Profile.ships.Exists(own => own.templateId == ship.id))
        .MaxBy(ship => ship.levelRequired > Profile.level ? (0, -ship.levelRequired)
            : (ship.costPurchaseSoft <= Profile.softCash ? 2 : 1, ship.levelRequired))?.id ?? "";

    /// <summary>
    /// Trial ships cannot be exchanged: a request for one is logged and no screen opens.
    /// </summary>
    public void ShowShipSelectDialog(int slot)
    {
        if (UserProfile.IsShipTrial(Profile.shipyard[slot] ?? "")) World.Log.Warn("Попытка заменить триальный корабль. Проверить код!");
        else LobbyUI.Instance.OpenShipScreen(slot);
    }

    public void OnClickOpenShipyardDialog()
    {
        if (!UserProfile.HasFunction(Functions.Armada)) ExplainArmada(editButtonRT);
        else dialogController.OpenDialog(new(Dialog.Shipyard, isArmadaMode));
    }

    /// <summary>
    /// Has no effect unless the home screen is the current one and has an armada window.
    /// </summary>
    public void OnClickChangeHomeScreenMode()
    {
        if (!UserProfile.HasFunction(Functions.Armada)) ExplainArmada(mapButtonRT);
        else if (LobbyUI.Instance.GetCurrentScreen() is HomeScreen home) home.ArmadaWindow?.ChangeHomeScreenMode();
    }

    /// <summary>
    /// Both the button to point at and the hint window are optional; without either, the player
    /// gets no explanation. The localized text has a placeholder for the level at which the armada
    /// opens.
    /// </summary>
    void ExplainArmada(Rect? button)
    {
        if (button == null || popupHintWindow == null) return;
        var text = Localization.Instance.Get("panel_restriction_" + Utils.WriteEnum(Functions.Armada));
        popupHintWindow.Show(string.Format(text, FunctionRestrictionsTemplateList.Get(Functions.Armada).levelRequired), "", button, null, "", false);
    }
}
