/*
 * Builds the line of ships from clicks on shipyard cards and from drops and clicks on the queue
 * slots, which report back through onShipSet and onPress. Init creates the slots and reads the
 * saved ids; Activate then starts LoadBuild, which waits for the shipyard cards and puts the saved
 * ships into their places. After a change to the line, CheckReadyForFight works out the two flags
 * that StartBattle depends on and stores the line in the preferences. ShowState refreshes rating,
 * fights, opponent and ship details without changing which ship stands where.
 */
namespace Brinewake.Lobby.Armada;

/// <summary>Chooses the ships for an armada battle and their order. It can be opened with the id of an opponent.</summary>
public sealed class ArmadaPrepareDialog : AmuletHangingDialog
{
    const string PREFS_KEY_SHIPS_SELECTION = "armada_ships_selection";
    const char PREFS_SHIPS_SELECTION_SEPARATOR = ',';

    ArmadaQueueSlot[] slots = [];
    /// <summary>
    /// One id per slot, at the slot's index. Entries are null or empty where no ship is remembered.
    /// </summary>
    string[] saveShipIds = [];
    ArmadaQueueSlot? selectedSlot;
    ArmadaDeparture departure = null!;
    Routine? loadingBuild, countdown;
    string selectedEnemyId = "";
    /// <summary>
    /// World.RealTime of the click that selected the slot. A later click on the same slot is
    /// measured against this moment, not against the click before it.
    /// </summary>
    double selectedAt;
    /// <summary>
    /// Both are set by CheckReadyForFight. The second is true when no ship in the line lacks a
    /// crew, which also holds for a line without ships, so the two have to be tested together.
    /// </summary>
    bool isShipsInstalled, isNotHaveEmptyShips;

    public required Button startFightButtonActive, startFightButtonInactive;
    public required SceneObject toFightShipsHintText, toFightCrewHintText, addFightsTimerContainer, queueSlotsHolder;
    public required LocalizationKey fightsCountText, addFightsTimerText, orderText;
    public required Text ratingCounterText;
    public required Template<ArmadaQueueSlot> queueSlotTemplate;
    public required ShipyardPanel shipyardPanel;
    public Colour fightsCountActiveColor, fightsCountEmptyColor;

    public IReadOnlyList<ArmadaQueueSlot> Slots => slots;
    protected override List<string> ShipsForAmulets => [.. slots.Where(slot => !slot.IsEmpty).Select(slot => slot.ShipId)];
    static ProfileData Player => UserProfile.Instance;
    IEnumerable<ShipCardForArmada> Cards => shipyardPanel.SlotsButtons.OfType<ShipCardForArmada>();

    void Construct(LobbyLogic lobbyLogic, PopupHintWindow? popupFadeWindow, IAudioService? audioPlayer) =>
        departure = new(lobbyLogic, popupFadeWindow, audioPlayer);

    public override void Init(object? obj, Action onInitComplete)
    {
        // An id passed by the caller goes before the opponent chosen on the home screen's map. If
        // neither leads to a waiting opponent, Rival falls back to another one.
        selectedEnemyId = obj as string ?? (LobbyUI.Instance.GetCurrentScreen() as HomeScreen)?.ArmadaWindow?.ChoosedEnemyId ?? "";
        // Keeps the start button inactive until LoadBuild has filled the slots and counted the
        // ships.
        isShipsInstalled = false;
        CreateSlots();
        saveShipIds = World.Preferences.Text(PREFS_KEY_SHIPS_SELECTION).Split(PREFS_SHIPS_SELECTION_SEPARATOR);
        // The saved line can be shorter or longer than the present number of slots. With three
        // saved ids and five slots, the last two entries become null, which LoadBuild skips;
        // surplus ids are cut off.
        Array.Resize(ref saveShipIds, slots.Length);
        UpdateActionButtons();
        ServerConnection.GetArmadaInfo(null);
        base.Init(obj, onInitComplete);
    }

    /// <summary>
    /// Makes one slot for each entry of GameParameters.armadaSlots, whose value is the level that
    /// unlocks it. Slots from an earlier Init are destroyed first, and the selection is dropped
    /// because it would point to one of them.
    /// </summary>
    void CreateSlots()
    {
        foreach (var slot in slots) slot.Object.Destroy();
        selectedSlot = null;
        slots = [.. GameParameters.armadaSlots.Select((level, number) =>
        {
            var slot = queueSlotTemplate.Copy(queueSlotsHolder);
            slot.Init(level, number);
            slot.onShipSet += OnSetShipInSlot;
            slot.onPress += OnSlotPress;
            return slot;
        })];
    }

    protected override void OnEnabled() => this.KeepShowing(ShowState);

    void ShowState()
    {
        ratingCounterText.Value = $"{Player.armada.rating}";
        UpdateFightsCounter();
        ShowRival();
        foreach (var slot in slots) slot.ShowShip();
    }

    public override void Activate()
    {
        base.Activate();
        // True if nothing was loaded yet or the last load has finished. A load that is still
        // waiting for the cards goes on alone, so two routines don't fill the same slots.
        if (loadingBuild is not { Done: false }) loadingBuild = Run(LoadBuild());
        startFightButtonActive.Interactable = true;
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
        TopDataPanel.ShowSoft(false);
    }

    void ShowRival()
    {
        var rival = Rival();
        orderText.SetTextId(rival == null ? "armada_order" : "armada_order_against");
        if (rival != null) orderText.Localize(rival.name);
    }

    /// <summary>The chosen opponent if he is still there, else the one who leaves first.</summary>
    ProfileData? Rival()
    {
        // Entries without a profile have no id or name to use and are left out. With nobody left,
        // MinBy gives null and so does the method, which ShowRival and StartBattle both handle.
        var rivals = Player.armada.armadaClientEnemyBuilds.FindAll(enemy => enemy.profile != null);
        return (rivals.Find(enemy => enemy.profile!.internalSkirmishId == selectedEnemyId) ?? rivals.MinBy(enemy => enemy.endTime))?.profile;
    }

    // ---- the line of ships

    /// <summary>Places of ships that have been sold stay empty.</summary>
    IEnumerator<Wait> LoadBuild()
    {
        while (shipyardPanel.SlotsButtons.Count == 0) yield return Wait.Frame;
        // LoadBuild can meet the same cards again at the next activation. Removing the handler
        // before adding it keeps a click from being handled twice.
        foreach (var card in Cards)
        {
            card.MarkAsUsed(false);
            card.onPress -= OnCardPress;
            card.onPress += OnCardPress;
        }
        // Uses SetShipCard and not Take, which would raise onShipSet: after the first ship,
        // CheckReadyForFight would then overwrite the saved ids of the open slots that are still
        // waiting to be filled.
        for (var i = 0; i < slots.Length; i++)
        {
            slots[i].Clear();
            if (!slots[i].IsLocked && !string.IsNullOrEmpty(saveShipIds[i])
                && Cards.FirstOrDefault(card => card.ShipId == saveShipIds[i]) is { ShipData: not null } saved)
                slots[i].SetShipCard(saved);
        }
        UpdateHighlights();
        CheckReadyForFight();
    }

    /// <summary>
    /// Puts a ship into the first free place. If there is none, she replaces the selected ship, or else the last one. If she is already in the line,
    /// this is the same as a click on her there.
    /// </summary>
    void OnCardPress(ShipCardForArmada card)
    {
        if (Array.Find(slots, slot => slot.ShipCard == card) is { } taken)
        {
            OnSlotPress(taken);
            return;
        }
        var place = Array.Find(slots, slot => slot is { IsLocked: false, IsEmpty: true })
            ?? Array.Find(slots, slot => slot.IsSelected) ?? slots.Last(slot => !slot.IsLocked);
        // SetShipCard just overwrites the old card, so without this the replaced ship would stay
        // marked as used in the shipyard.
        place.Clear();
        place.Take(card);
    }

    /// <summary>
    /// Keeps a ship from standing in two places: if she is set in slot 3 while slot 1 still holds
    /// her, slot 1 is cleared. The changed slot may itself be empty, after its ship was dragged
    /// away.
    /// </summary>
    void OnSetShipInSlot(ArmadaQueueSlot changed)
    {
        foreach (var slot in slots)
            if (slot != changed && !slot.IsEmpty && slot.ShipCard == changed.ShipCard) slot.Clear();
        // Clearing the slot has marked the card as free.
        changed.ShipCard?.MarkAsUsed(true);
        CheckReadyForFight();
    }

    void CheckReadyForFight()
    {
        // A slot that is both locked and empty keeps the id that was read from the preferences. An
        // open, empty slot overwrites its entry, so a removed ship doesn't come back.
        for (var i = 0; i < slots.Length; i++)
            if (!slots[i].IsLocked || !slots[i].IsEmpty) saveShipIds[i] = slots[i].ShipId;
        isNotHaveEmptyShips = !Array.Exists(slots, slot => slot.IsEquipmentNotEquipped);
        isShipsInstalled = slots.Count(slot => !slot.IsEmpty) >= GameParameters.armadaMinimumShips;
        UpdateActionButtons();
        // Gaps are kept, so places survive: ships a and c in slots 1 and 3 of three are stored as
        // "a,,c".
        World.Preferences.Set(PREFS_KEY_SHIPS_SELECTION, string.Join(PREFS_SHIPS_SELECTION_SEPARATOR, saveShipIds));
    }

    /// <summary>
    /// Shows one hint at most. Too few ships come first, and a missing crew is mentioned once there
    /// are enough.
    /// </summary>
    void UpdateActionButtons()
    {
        var isReady = isShipsInstalled && isNotHaveEmptyShips;
        (startFightButtonActive.Object.Active, startFightButtonInactive.Object.Active) = (isReady, !isReady);
        (toFightShipsHintText.Active, toFightCrewHintText.Active) = (!isShipsInstalled, isShipsInstalled && !isNotHaveEmptyShips);
    }

    /// <summary>The first click selects a ship, a quick second one removes her, a later one opens her deck.</summary>
    void OnSlotPress(ArmadaQueueSlot slot)
    {
        if (IsAmuletSelectionMode) HangAmulet(slot.ShipId);
        else if (slot != selectedSlot || !slot.IsSelected)
        {
            // Also reached for the remembered slot itself if it was cleared in the meantime, so a
            // new ship there needs a selecting click of her own.
            selectedSlot?.SetSelectState(false);
            (selectedSlot, selectedAt) = (slot, World.RealTime);
            slot.SetSelectState(true);
        }
        else if (World.RealTime - selectedAt < Ui.DoubleClickSeconds)
        {
            // Clear raises no event, so the check and the saving have to be started here.
            slot.Clear();
            CheckReadyForFight();
        }
        else LobbyUI.Instance.OpenEquipmentScreen(new() { shipId = slot.ShipId, hideChangeShipButtons = true });
    }

    protected override void UpdateHighlights()
    {
        foreach (var slot in slots)
        {
            // While an amulet is being hung, the selection frame marks the ships that can take it.
            // The line below reads IsSelected, so the frame must be set first. selectedSlot is
            // left alone, and its frame returns with the next call outside that mode.
            slot.SetSelectState(IsAmuletSelectionMode ? CanTakeAmulet(slot.ShipId) : slot == selectedSlot && !slot.IsEmpty);
            slot.SetInteractable(!IsAmuletSelectionMode || slot.IsSelected);
            slot.IsDragDisabled = IsAmuletSelectionMode;
        }
    }

    // ---- fights left

    void UpdateFightsCounter()
    {
        var left = Player.armadaAvailableFights;
        fightsCountText.Localize($"{left}", $"{GameParameters.ArmadaTotalFights}");
        fightsCountText.Text!.Colour = left > 0 ? fightsCountActiveColor : fightsCountEmptyColor;
        addFightsTimerContainer.Active = left <= 0;
        // ShowState can run again while a countdown is going; two of them would write to the same
        // text.
        countdown?.Stop();
        if (left <= 0) countdown = Run(CountDown());
    }

    IEnumerator<Wait> CountDown()
    {
        var next = Player.armadaAvailableFightsAddedLastTime + Utils.GetTime(GameParameters.ArmadaFightCooldownTime);
        // Ends with less than one unit left and doesn't change the number of fights itself. If the
        // last fight was added at 1000 and the cooldown is 600, it counts towards 1600 and shows
        // 10 at 1590.
        for (long left; (left = Utils.GetTimeLeft(next)) >= 1;)
        {
            addFightsTimerText.Localize("1", Utils.FormatTime(left));
            yield return Wait.Seconds(1);
        }
    }

    // ---- buttons

    public void StartBattle()
    {
        if (!isShipsInstalled || !isNotHaveEmptyShips) return;
        if (Rival() is not { } rival)
        {
            PopupFadeMessage?.Show("armada_no_enemy");
            return;
        }
        // Blocks a second click during the departure. The callback enables the button again if the
        // dialog still exists by then. Ships are passed in slot order with gaps closed, so slots 1
        // and 3 become first and second.
        startFightButtonActive.Interactable = false;
        departure.SetSail([.. slots.Where(slot => !slot.IsEmpty).Select(slot => slot.ShipId)], rival.internalSkirmishId, startFightButtonActive.Rect,
            () => { if (this.Exists()) startFightButtonActive.Interactable = true; });
    }

    public void OpenRewardsWindow() => DialogController.OpenDialog(new(Dialog.ArmadaTrophyRoad));
    public void OpenAmuletsShop() => OnClickOpenAmuletShopDialog();
}
