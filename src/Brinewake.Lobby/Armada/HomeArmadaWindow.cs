/*
 * Shows the opponents in the player's armada data as markers on the map, lets him choose one and
 * sends his fleet to battle. ArmadaEnemyService changes that data and sends ArmadaEnemiesUpdated,
 * on which ShowEnemies rebuilds the markers; ShowState refreshes rating, fights, sea, timer and
 * buttons around them. The choice lives in choosedEnemyMarker, and ShowChoice passes it on to the
 * description panel and the 3D scene. ChangeHomeScreenMode turns the window on and off, and
 * OnEnabled redraws it.
 */
namespace Brinewake.Lobby.Armada;

/// <summary>The armada map on the home screen, with the waiting opponents. Only active while the player looks at it.</summary>
public sealed class HomeArmadaWindow : Component
{
    readonly List<ArmadaEnemyMapMarker> enemyMarkers = [];
    /// <summary>
    /// Runs parallel to enemyMarkers: entry i is the map point of marker i. Both lists have to be
    /// cleared and filled together, since ShowChoice looks up the point by the marker's index.
    /// </summary>
    readonly List<int> usedPointIndexes = [];
    ArmadaEnemyMapMarker? choosedEnemyMarker;
    ArmadaEnemyService enemyService = null!;
    DialogController dialogController = null!;
    WaitingScreen waitingScreen = null!;
    ArmadaDeparture departure = null!;
    bool isHaveEmptyShips, minimalShipsCondition, isAvailable, timerStarted, isLeaving;
    long findEnemyTimerEnd = -1;
    float updateTimer;

    /// <summary>Hidden while the armada map is shown.</summary>
    public SceneObject[] homeObjects = [];
    /// <summary>
    /// Point i belongs to berth i of ArmadaSea, so both need the same order, and there must be a
    /// berth for every point.
    /// </summary>
    public required Rect[] mapPoints;
    public required Template<ArmadaEnemyMapMarker> enemyMapMarkerTemplate;
    public required Text ratingCounterText, ratingProgressText, fightsCountText;
    public required Bar ratingProgress;
    public required TopDataPanel.ResourceContainer fleetRatingContainer;
    public required ButtonWithPrice findNewEnemyButton;
    public required SceneObject chooseNearestEnemyPanel, chooseText, chooseNearestButton, findEnemyTimerPanel, noEnemyText;
    public required LocalizationKey findEnemyTimer;
    public required ArmadaEnemyDescriptionPanel enemyDescriptionPanel;
    public required Button startFightButtonActive, startFightButtonInactive;
    public required SceneObject toFightShipsHintText, toFightCrewHintText;
    /// <summary>The button on the fleet panel that switches between harbour and armada.</summary>
    public Image? changeScreenModeButton;
    public LocalizationKey? changeScreenModeText;
    public Sprite changeScreenModeActiveSprite = new("icon/home"), changeScreenModeInactiveSprite = new("icon/sail-boat");
    public TextKey activeText = "home_harbour", inactiveText = "home_armada";
    public Colour fightsCountActiveColor, fightsCountEmptyColor;

    public bool isArmadaModeEnabled { get; private set; }
    public HomeView? homeView { get; set; }
    /// <summary>The opponent that the player has chosen.</summary>
    public string ChoosedEnemyId => choosedEnemyMarker?.armadaClientEnemyBuild.profile!.internalSkirmishId ?? "";
    static ProfileData Player => UserProfile.Instance;
    static string[] Queue => ArmadaUtils.QueueOf(Player);

    void Construct(DialogController dialogController, LobbyLogic lobbyLogic, ArmadaEnemyService enemyService, WaitingScreen waitingScreen,
        PopupHintWindow? popupHintWindow, IAudioService? audioPlayer) =>
        (this.dialogController, this.enemyService, this.waitingScreen, departure) =
        (dialogController, enemyService, waitingScreen, new(lobbyLogic, popupHintWindow, audioPlayer));

    public void Init()
    {
        CheckArmadaAvailable();
        UpdateArmadaRating();
        findNewEnemyButton.ResetData();
        findNewEnemyButton.Init(OnFindEnemyClick, "", "");
        findNewEnemyButton.AddCurrency(RewardItemType.Hard, GameParameters.ArmadaAdditionalFightPrice);
        ShowEnemies();
        // Needs the points that ShowEnemies has just assigned, so it comes second.
        ShowSea();
    }

    public void CheckArmadaAvailable()
    {
        isAvailable = UserProfile.HasFunction(Functions.Armada);
        changeScreenModeButton?.Grey = isAvailable ? 0 : 1;
    }

    public void UpdateArmadaRating()
    {
        var rating = Player.armada.rating;
        ratingCounterText.Value = $"{rating}";
        // Takes the first row above the rating, which relies on rows in rising order. With rows at
        // 50 and 200, a rating of 120 fills the bar to 0.6 and reads "120 / 200". A rating of
        // exactly 200 counts as reached; beyond the last row the bar is full and the rating stands
        // alone.
        var next = ArmadaRewardsList.Iterator.FirstOrDefault(row => row.ratingToReach > rating)?.ratingToReach;
        ratingProgress.Value = next is > 0 ? rating / (float)next : 1;
        ratingProgressText.Value = next == null ? $"{rating}" : $"{rating} / {next}";
    }

    // ---- harbour or armada

    public void ChangeHomeScreenMode()
    {
        CheckArmadaAvailable();
        if (!isAvailable) return;
        isArmadaModeEnabled = !isArmadaModeEnabled;
        foreach (var thing in homeObjects) thing.Active = !isArmadaModeEnabled;
        homeView?.ShowArmada(isArmadaModeEnabled);
        // Activating the object leads to OnEnabled, which draws the opponents as they are now.
        Object.Active = isArmadaModeEnabled;
        changeScreenModeButton?.Sprite = isArmadaModeEnabled ? changeScreenModeActiveSprite : changeScreenModeInactiveSprite;
        changeScreenModeText?.SetTextId(isArmadaModeEnabled ? activeText : inactiveText);
        LobbyEventManager.SendEvent(LobbyEvents.UpdateShipyardSlots);
    }

    protected override void OnEnabled()
    {
        // A departure that hasn't called back must not keep the start button blocked when the
        // player returns.
        isLeaving = false;
        this.Listen(LobbyEvents.ArmadaEnemiesUpdated, ShowEnemies);
        // Comes before ShowState, which needs the markers for the start button and their points
        // for the sea.
        ShowEnemies();
        this.KeepShowing(ShowState);
        ServerConnection.GetArmadaInfo(null);
    }

    void ShowState()
    {
        UpdateArmadaRating();
        ShowFights();
        ShowSea();
        UpdateNextEnemyTimer();
        UpdateActionButtons();
    }

    void ShowFights()
    {
        var left = Player.armadaAvailableFights;
        fightsCountText.Value = $"{left} / {GameParameters.ArmadaTotalFights}";
        fightsCountText.Colour = left > 0 ? fightsCountActiveColor : fightsCountEmptyColor;
    }

    // ---- rivals

    void ShowEnemies()
    {
        // Read before the markers go, because the id comes from the chosen marker.
        var choosed = ChoosedEnemyId;
        foreach (var marker in enemyMarkers) marker.Object.Destroy();
        enemyMarkers.Clear();
        usedPointIndexes.Clear();
        // Has to be null before the click at the end: that click toggles, and it would also call
        // SetChoosed on a destroyed marker.
        choosedEnemyMarker = null;
        foreach (var enemy in Player.armada.armadaClientEnemyBuilds.Where(enemy => enemy.profile != null))
        {
            usedPointIndexes.Add(FreePoint(enemy.slotIndex));
            var marker = enemyMapMarkerTemplate.Copy(mapPoints[usedPointIndexes[^1]].Object);
            marker.Setup(enemy, OnEnemyMarkerClick);
            enemyMarkers.Add(marker);
        }
        // Counts entries without a profile too, as they occupy a place in the fleet's total. The
        // texts below go by the markers that can be seen.
        findNewEnemyButton.Object.Active = Player.armada.armadaClientEnemyBuilds.Count < GameParameters.ArmadaTotalFights;
        noEnemyText.Active = enemyMarkers.Count == 0;
        chooseText.Active = chooseNearestButton.Active = enemyMarkers.Count > 0;
        ShowChoice();
        // The chosen opponent stays selected when others come or go.
        if (enemyMarkers.Find(marker => marker.armadaClientEnemyBuild.profile!.internalSkirmishId == choosed) is { } still) OnEnemyMarkerClick(still);
    }

    /// <summary>
    /// Grants the wished point if it exists and is free, else picks a random free one. With five
    /// points and 0 and 2 taken, a wish for 2 or for 7 gives 1, 3 or 4. There must be at least as
    /// many points as opponents shown.
    /// </summary>
    int FreePoint(int wish) =>
        wish >= 0 && wish < mapPoints.Length && !usedPointIndexes.Contains(wish)
            ? wish : Utils.Random(Enumerable.Range(0, mapPoints.Length).Except(usedPointIndexes));

    void ShowChoice()
    {
        chooseNearestEnemyPanel.Active = choosedEnemyMarker == null;
        if (choosedEnemyMarker == null) enemyDescriptionPanel.Disable();
        else enemyDescriptionPanel.Enable(choosedEnemyMarker.armadaClientEnemyBuild.profile!);
        // Null hides the line to the opponent.
        homeView?.Armada?.LeadTo(choosedEnemyMarker == null ? null : usedPointIndexes[enemyMarkers.IndexOf(choosedEnemyMarker)]);
    }

    void ShowSea()
    {
        homeView?.Armada?.Show(usedPointIndexes, Queue.Length);
        // Show switches the line to the opponent off, so the choice has to be applied again
        // afterwards.
        ShowChoice();
    }

    /// <summary>
    /// Works as a toggle: a click on the chosen marker leaves nobody chosen. The old marker loses
    /// its mark first, as the field is about to change.
    /// </summary>
    public void OnEnemyMarkerClick(ArmadaEnemyMapMarker marker)
    {
        choosedEnemyMarker?.SetChoosed(false);
        choosedEnemyMarker = marker == choosedEnemyMarker ? null : marker;
        choosedEnemyMarker?.SetChoosed(true);
        ShowChoice();
    }

    public void OnChooseNearestEnemyClick()
    {
        // Without the second test, a click on the opponent already chosen would deselect him.
        if (enemyMarkers.MinBy(marker => marker.armadaClientEnemyBuild.endTime) is { } first && first != choosedEnemyMarker)
            OnEnemyMarkerClick(first);
    }

    public void OnFindEnemyClick()
    {
        waitingScreen.Enable();
        // The service also invokes the callback when the purchase is refused, so the waiting
        // screen closes then too. After a payment it stays until the opponent has arrived.
        enemyService.GenerateEnemyForHard(GameParameters.ArmadaAdditionalFightPrice, waitingScreen.Disable);
    }

    /// <summary>Portraits follow their ships, which move with the waves and with the window's shape.</summary>
    protected override void OnLateFrame(float seconds)
    {
        if (homeView?.Armada is not { } sea) return;
        // PlaceOf gives shares of the view, so 0.25 in a window 800 wide becomes an offset of 200.
        for (var i = 0; i < mapPoints.Length; i++) mapPoints[i].Offset = sea.PlaceOf(i) * Rect.Size;
    }

    // ---- time until the next opponent

    void UpdateNextEnemyTimer()
    {
        var start = Player.armada.findEnemyStartTime;
        // A start time of 0 means that no search is running, and the panel is hidden.
        findEnemyTimerPanel.Active = timerStarted = start != 0;
        if (!timerStarted) return;
        findEnemyTimerEnd = start + Utils.GetTime(GameParameters.ArmadaFightCooldownTime);
        ShowTimeLeft();
    }

    void ShowTimeLeft() => findEnemyTimer.Localize(Utils.FormatTime(Utils.GetTimeLeft(findEnemyTimerEnd)));

    protected override void OnFrame(float seconds)
    {
        if (!timerStarted || (updateTimer -= World.RealSeconds) > 0) return;
        // Adding 1 instead of setting it carries the overshoot along: -0.02 becomes 0.98, which
        // keeps the updates one second apart on average.
        updateTimer += 1;
        // With less than a second left the panel disappears and the counting stops, until
        // UpdateNextEnemyTimer finds a start time again.
        if (Utils.GetTimeLeft(findEnemyTimerEnd) >= 1) ShowTimeLeft();
        else (timerStarted, findEnemyTimerEnd, findEnemyTimerPanel.Active) = (false, -1, false);
    }

    // ---- starting a battle

    bool CheckReadyForFight()
    {
        minimalShipsCondition = Player.shipyard.Count(ship => Player.GetShip(ship) != null) >= GameParameters.armadaMinimumShips;
        // Stays false while there are too few ships, so the crew hint doesn't appear next to the
        // ships hint. Queue is expected to hold ids of ships the player owns.
        isHaveEmptyShips = minimalShipsCondition && Array.Exists(Queue, ship => !Player.GetShip(ship)!.HasCrew());
        return minimalShipsCondition && !isHaveEmptyShips;
    }

    void UpdateActionButtons()
    {
        // CheckReadyForFight also sets the two fields that the hints read, so it has to run first.
        // If just the opponent is missing, neither hint shows, and noEnemyText explains the
        // inactive button.
        var isReady = CheckReadyForFight() && enemyMarkers.Count > 0;
        (startFightButtonActive.Object.Active, startFightButtonInactive.Object.Active) = (isReady, !isReady);
        (toFightShipsHintText.Active, toFightCrewHintText.Active) = (!minimalShipsCondition, isHaveEmptyShips);
    }

    /// <summary>If no opponent is chosen, the first click chooses one and the next one starts the battle.</summary>
    public void OnStartBattleClick()
    {
        // Checks the ships again at the click, since the fleet may have changed after the buttons
        // were last drawn.
        if (isLeaving || !CheckReadyForFight()) return;
        if (choosedEnemyMarker == null)
        {
            OnChooseNearestEnemyClick();
            return;
        }
        // Further clicks are ignored until the departure calls back or the window is enabled anew.
        isLeaving = true;
        departure.SetSail(Queue, ChoosedEnemyId, startFightButtonActive.Rect, () => isLeaving = false);
    }

    public void OnOpenRewardsClick() => dialogController.OpenDialog(new(Dialog.ArmadaTrophyRoad));
}
