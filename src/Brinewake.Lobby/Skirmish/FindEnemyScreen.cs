/*
 * Runs the search for a skirmish opponent and starts the battle against him. Init loads the
 * background view, and Activate begins a free search. ResetEnemies hides the old opponent and
 * starts WaitAndSetupEnemy, which turns the camera while the server's answer and the ship model
 * arrive. OnEnemiesRecieved leaves the finished model in lazyInstantiateShip, the coroutine places
 * it, and OnShipInited sets enemyShipIsInited so that the opponent can be shown. The other parts
 * of the class rely on isDataReceived, which is true only while an opponent is on display.
 */
namespace Brinewake.Lobby.Skirmish;

/// <summary>The search for an opponent. The camera pans across the sea until one is found. The player can pay for another one.</summary>
public sealed partial class FindEnemyScreen : AbstractLobbyScreen
{
    const float RatingSeconds = 0.5f;

    LobbyLogic lobbyLogic = null!;
    IAudioService? audioPlayer;
    ICameraPositionService cameraPositionService = null!;
    FindEnemyView view = null!;
    ProfileData? opponentData;
    ShipObject? enemyShip;
    /// <summary>Creates the loaded ship model in a container of the view.</summary>
    Action<SceneObject>? lazyInstantiateShip;
    /// <summary>
    /// The price is that of the next paid refresh, in hard currency. Position 0 is the middle, 1
    /// and 2 are the sides.
    /// </summary>
    int resetEnemiesPrice, enemyPosition;
    bool isDataReceived, enemyShipIsInited;

    public required ButtonWithPrice refreshButton;
    public required SceneObject searchContainer, fightButtonContainer, enemyInfoContainer, enemyRatingContainer, boosterContainer, amuletsContainer;
    public required PlayerInfo enemyInfo;
    public required ShipCardCaptainSlot captainSlot;
    public required Image enemyShipIcon;
    public required LocalizationKey enemyShipName;
    public required SkirmishActiveBoosterView activeBooster;
    public required Bar cannonSlider, shootingSlider, boardingSlider, defenceSlider;

    public bool ShipOnScreen => isDataReceived;
    static string ChosenBooster => UserProfile.Instance.activeBooster;

    void Construct(LobbyLogic lobbyLogic, IAudioService? audioPlayer, ICameraPositionService cameraPositionService, AdsService? adsService) =>
        (this.lobbyLogic, this.audioPlayer, this.cameraPositionService, this.adsService) =
        (lobbyLogic, audioPlayer, cameraPositionService, adsService);

    protected override void OnCreated()
    {
        shortStreak.adButton.Clicked += OnWinsChestAdsClick;
        longStreak.adButton.Clicked += OnStreakChestAdsClick;
    }

    public override void Init(Action onInitComplete, bool preload)
    {
        // Refreshes from an earlier visit don't carry over, as each Init starts again from the
        // base price.
        resetEnemiesPrice = GameParameters.skirmishEnemyResetHardPrice;
        refreshButton.Init(OnRefreshClick, "", "skirmish reroll");
        UpdateResetEnemiesPrice();
        ShowOpponent(false);
        shortStreak.lootbox.Setup(BASIC_THREE_WINS);
        longStreak.lootbox.Setup(STREAK_WINS);
        LoadBackground<FindEnemyView>(LobbyBackground.FindEnemy, found =>
        {
            // Everything that moves the camera needs the view, so it is stored first, and
            // completion is reported only after the camera is set up.
            view = found;
            InitCamera();
            cameraPositionService.SetDistanceInstantly(view.StartCameraDistance + view.ZoomPower);
            view.CameraSetup();
            onInitComplete();
        });
    }

    void InitCamera()
    {
        cameraPositionService.Initialize(view.CameraContainer, view.MinCameraPosition.Position, view.CameraDirection);
        cameraPositionService.SetupAnimation(view.ZoomTime, view.ZoomCurve);
    }

    public override void Activate()
    {
        base.Activate();
        audioPlayer?.PlaySkirmishMusic();
        view.ResetCameraRotation();
        // The first search is free and leaves the refresh price as it is, unlike
        // ResetEnemiesInternal.
        ResetEnemies(0);
        activeBooster.Setup(ChosenBooster);
        ShowWins();
        AskForChests();
    }

    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.ShowSoft(false);
    }

    public override bool RequestDeactivation()
    {
        audioPlayer?.PlayLobbyMusic();
        return true;
    }

    public override void Destroy()
    {
        if (enemyShip.Exists()) enemyShip.Object.Destroy();
        base.Destroy();
    }

    // ---- searching

    void ResetEnemies(int price, bool isAdUsed = false)
    {
        // Stays locked until the end of WaitAndSetupEnemy, so the player can't use the top panel
        // halfway through a search.
        TopDataPanel.SetAllButtonsInteractable(false);
        // Cleared before the coroutine starts, or the flag of the previous ship would end the wait
        // for the new one at once.
        enemyShipIsInited = false;
        ShowOpponent(false);
        Run(WaitAndSetupEnemy(price, isAdUsed));
    }

    void ShowOpponent(bool value)
    {
        // Set before UpdateAdsButtons below, which reads it. The leave button is hidden during a
        // search as well.
        isDataReceived = value;
        searchContainer.Active = !value;
        refreshButton.Object.Active = leaveButton.Object.Active = fightButtonContainer.Active = enemyInfoContainer.Active =
            enemyRatingContainer.Active = amuletsContainer.Active = value;
        boosterContainer.Active = value && ChosenBooster.Length > 0;
        UpdateAdsButtons();
    }

    IEnumerator<Wait> WaitAndSetupEnemy(int price, bool isAdUsed)
    {
        // Remembers the old ship, because enemyShip is overwritten as soon as the new model is
        // placed and the old one must still be destroyed.
        var (previous, isPlaced) = (enemyShip, false);
        if (previous.Exists()) cameraPositionService.SetDistance(view.ZoomPower + previous.cameraDistance);
        // Sent before the camera turns, so the turn covers the waiting time.
        ServerConnection.PrepareSkirmishBattle(price, isAdUsed, OnEnemiesRecieved);
        // Makes at least one turn and goes on until a ship has been placed. A model that is ready
        // early in a turn waits for the second half; one that arrives after the turn has ended is
        // placed during the next. The first-turn flag is true only on the first pass and only if
        // there was no ship before.
        for (var isFirst = previous == null; !isPlaced; isFirst = false)
        {
            view.StartCameraRotate(FindNewEnemyPosition(), isFirst);
            while (view.CameraRotating)
            {
                // In the second half of the turn the place is already visible.
                if (view.CameraRotateRatio <= 0.5f && lazyInstantiateShip is { } place)
                {
                    (lazyInstantiateShip, isPlaced) = (null, true);
                    // The index goes first, since EnemyShipContainer is read right after it and
                    // must belong to the place the camera is turning to.
                    view.SetEnemyContainerIndex(enemyPosition);
                    place(view.EnemyShipContainer);
                }
                yield return Wait.Frame;
            }
            // The old ship stays until the turn away from it is complete. On further turns it no
            // longer exists and this does nothing.
            if (previous.Exists()) previous.Object.Destroy();
        }
        // Placing the model doesn't finish it; its own initialisation reports through
        // OnShipInited.
        yield return Wait.Until(() => enemyShipIsInited);
        InitCamera();
        cameraPositionService.SetDistance(enemyShip!.cameraDistance);
        ShowOpponent(true);
        ShowRatings(enemyShip.Ship);
        TopDataPanel.SetAllButtonsInteractable(true);
        LobbyEventManager.SendEvent(LobbyEvents.SkirmishEnemyLoaded);
    }

    /// <summary>From the middle to a random side, and from a side back to the middle.</summary>
    int FindNewEnemyPosition()
    {
        var from = enemyPosition;
        enemyPosition = from != 0 ? 0 : World.Random.Engine.Range(0, 100) < 50 ? 1 : 2;
        // Gives the direction of the turn: middle to 1 is -1 and 1 back to middle is 1, while
        // middle to 2 is 1 and 2 back to middle is -1. Each return thus reverses the way out.
        return from == 1 || enemyPosition == 2 ? 1 : -1;
    }

    void OnEnemiesRecieved(ProfileData enemy, bool isPredefined)
    {
        // The screen may have been left before the server answered.
        if (!this.Exists()) return;
        opponentData = enemy;
        ShowWins();
        var ship = new Ship(enemy.ships[0], isEnemy: false, enemy) { HasEnemyColours = true };
        Introduce(enemy, ship.Data);
        // Only the loading happens here. Creating the ship is put off in a callback, so that the
        // coroutine can choose the moment and the container.
        ResourcesManager.ShipsFactory.GetOriginalAssetAsync(ship.Data.GetModelId(), template => lazyInstantiateShip = container =>
        {
            enemyShip = template.Copy(container).Get<ShipObject>()!;
            enemyShip.Init(ship, false, new(showSails: true, showCaptain: true), OnShipInited);
        });
    }

    void Introduce(ProfileData enemy, ShipData ship)
    {
        enemyInfo.SetupText(enemy.name, $"{enemy.skirmishRating}");
        enemyInfo.SetupAvatar(ProfileAvatarSettings.GetAvatar(enemy), false);
        captainSlot.Setup(ship.captain);
        enemyShipName.SetTextId(ship.template.GetLocalizationNameKey());
        enemyShipIcon.ShowIcon(ship.template);
    }

    void OnShipInited()
    {
        if (!this.Exists()) return;
        MakeRoomForCrew(enemyShip!);
        // Centres the ship in its container but keeps the height it already has.
        enemyShip!.SmoothTeleportLocal(new(0, enemyShip.Object.Position.Y, 0));
        enemyShipIsInited = true;
    }

    /// <summary>Moves sailors to the corner of their cells, next to the items there.</summary>
    static void MakeRoomForCrew(ShipObject shown)
    {
        // Without any crew model there is nothing to move. The first model's rotation is used for
        // the whole crew.
        if (shown.Ship.Crew.Find(crew => crew.Model != null)?.Model is not { } first) return;
        // Half a cell along each axis: without rotation and with a cell size of 1 this gives (0.5,
        // 0, -0.5).
        var corner = Vector3.Transform(Vector3.UnitX - Vector3.UnitZ, first.Object.Rotation) * shown.EquipmentGrid.CellSize / 2;
        foreach (var crew in shown.Ship.Crew) if (crew.Model != null) crew.Model.Object.Position = corner;
    }

    void ShowRatings(Ship ship)
    {
        // Fills the four bars from zero together, each with its own tween.
        foreach (var (bar, rating) in new[]
        {
            (cannonSlider, ship.CannonRatingCalculated),
            (shootingSlider, ship.ShootingRatingCalculated),
            (boardingSlider, ship.BoardingRatingCalculated),
            (defenceSlider, ship.DefenseRatingCalculated),
        })
            Tween(0, rating, RatingSeconds, value => bar.Value = value).Ease(Ease.InBack);
    }

    // ---- another opponent

    void UpdateResetEnemiesPrice()
    {
        // Clears the old price before the new one is added.
        refreshButton.ResetData();
        refreshButton.AddCurrency(RewardItemType.Hard, resetEnemiesPrice);
    }

    void OnRefreshClick()
    {
        // Nothing happens if the price could not be charged, so the current opponent stays.
        if (refreshButton.ChargePrice()) ResetEnemiesInternal(resetEnemiesPrice);
    }

    void ResetEnemiesInternal(int price, bool isAdUsed = false)
    {
        // Uses the price passed in, and only then raises the next one: with a base of 10, paid
        // refreshes cost 10, 20, 30.
        ResetEnemies(price, isAdUsed);
        resetEnemiesPrice += GameParameters.skirmishEnemyResetHardPrice;
        UpdateResetEnemiesPrice();
    }

    // ---- starting the battle

    public void OnStartBattleClick()
    {
        // Comparing with true also covers a missing ship, so both cases lead to the equipment
        // screen.
        if (lobbyLogic.CurrentShip?.IsAnySailorOnBoard() != true) LobbyUI.Instance.OpenEquipmentScreen();
        else if (isDataReceived) StartBattle();
        else ResetEnemies(0);
    }

    void StartBattle()
    {
        // After the battle the lobby opens at home without a dialog, not back in this search.
        LobbyUI.SetLastScreen(LobbyScreen.Home);
        LobbyUI.SetLastDialog(Dialog.None, null);
        // Null unless the opponent has an internal skirmish id, so a profile from an earlier
        // search can't linger.
        UserProfile.mmProfile = opponentData is { internalSkirmishId.Length: > 0 } ? opponentData : null;
        lobbyLogic.StartSkirmishBattle();
        // SkirmishStreak.Check requires this to be false before a win from this screen can count.
        UserProfile.lastSkirmishEnemyPredefined = false;
    }
}
