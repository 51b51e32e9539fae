/*
 * Loads a background scene, sets two ships into its containers and sizes an orthographic camera so
 * that both decks fit. A derived screen calls LoadPlayerShip and LoadEnemyShip once Init has
 * delivered the view and containers. Each load ends in OnShipLoaded, which records the deck's
 * corners, and whichever ship comes second starts the camera move. The two Side objects hold all
 * state that belongs to one ship.
 */
namespace Brinewake.Lobby.Modes.Briefing;

/// <summary>The player's ship and an opponent's, side by side and seen from above.</summary>
public abstract class BriefingScreenBase : AbstractLobbyScreen
{
    const float InfoWay = 80, ShipWay = 50;

    /// <summary>
    /// The sign tells from which side each slides in: -1 from negative X, 1 from positive X.
    /// </summary>
    readonly Side player = new(-1), enemy = new(1);
    SceneObject? background;

    public required PlayerInfo playerInfo, enemyInfo;
    /// <summary>Both decks fit into it.</summary>
    public required Rect shipsViewBorders;
    public float cameraMoveSpeed = 0.4f, animationTime = 0.5f;
    /// <summary>Parts of a cell: what stands on deck takes the rest, and the crew stands beside it.</summary>
    public float crewLayerSize = 0.5f, crewLayerOffsets = 0.1f;

    protected LobbyLogic LobbyLogic { get; private set; } = null!;
    protected IAudioService? AudioPlayer { get; private set; }
    protected BriefingView View { get; private set; } = null!;
    protected bool ShipsLoaded => player.loaded && enemy.loaded;
    protected virtual bool PlaysAnimations => false;

    void Construct(LobbyLogic lobbyLogic, IAudioService? audioPlayer) => (LobbyLogic, AudioPlayer) = (lobbyLogic, audioPlayer);

    protected override void OnCreated()
    {
        GlobalEventManager.Subscribe(GlobalEvents.DialogClosed, OnDialogClosed);
        GlobalEventManager.Subscribe(GlobalEvents.ScreenAspectChanged, FitCamera);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        GlobalEventManager.Unsubscribe(GlobalEvents.DialogClosed, OnDialogClosed);
        GlobalEventManager.Unsubscribe(GlobalEvents.ScreenAspectChanged, FitCamera);
    }

    public override void Init(Action onInitComplete, bool preload)
    {
        (playerInfo.Object.Active, enemyInfo.Object.Active) = (false, false);
        SceneBackgroundManager.LoadScene(LobbyBackground.Briefing, scene =>
        {
            // The screen may be destroyed while the scene loads. Then, or if the scene holds no
            // BriefingView, nothing is set and onInitComplete does not run.
            if (!this.Exists() || scene?.Find<BriefingView>() is not { } found) return;
            (background, View) = (scene, found);
            View.Init();
            View.SetView(BriefingView.ViewType.Orthographic);
            (player.container, enemy.container) = (View.PlayerShipContainer, View.EnemyShipContainer);
            onInitComplete();
        });
    }

    public override void Activate()
    {
        base.Activate();
        SceneBackgroundManager.EnableSceneObjects(background, true);
    }

    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.ShowSoft(false);
        TopDataPanel.ShowHard(UserProfile.IsPredefinedEnemiesCompleted());
    }

    void OnDialogClosed()
    {
        // With dialogs stacked, closing one must not restore the panel while another is still
        // open.
        if (Activeted && !DialogController.IsAnyDialogsInStack) SetupTopPanel();
    }

    public override void HandleDeactivation()
    {
        base.HandleDeactivation();
        // Only the flags are cleared. The ship objects stay, so LoadShip can use them again on the
        // next visit.
        player.loaded = enemy.loaded = false;
    }

    public override void Destroy()
    {
        player.DestroyShip();
        enemy.DestroyShip();
        SceneBackgroundManager.EnableSceneObjects(background, false);
        base.Destroy();
    }

    public void GoToEquipmentScreen() => LobbyUI.Instance.OpenEquipmentScreen();

    // ---- the ships

    protected void LoadPlayerShip()
    {
        if (UserProfile.Instance.GetCurrentShip() is not { } ship) return;
        Introduce(playerInfo, UserProfile.Instance);
        LoadShip(new Ship(ship, false, UserProfile.Instance), player, () =>
        {
            // Comes before OnShipLoaded, which stores corners in world space: moving the container
            // afterwards would leave them out of date.
            View.UpdatePlayerContainerOffset(player.GridHeight);
            OnShipLoaded(player, playerInfo);
        });
    }

    protected void LoadEnemyShip(ProfileData opponent)
    {
        Introduce(enemyInfo, opponent);
        LoadShip(new Ship(opponent.ships[0], true, opponent), enemy, () =>
        {
            View.UpdateEnemyContainerOffset(enemy.GridHeight);
            OnShipLoaded(enemy, enemyInfo);
        });
    }

    static void Introduce(PlayerInfo info, ProfileData profile)
    {
        info.SetupText(profile.name, $"{profile.skirmishRating}");
        info.SetupAvatar(ProfileAvatarSettings.GetAvatar(profile.avatarId), false);
    }

    void LoadShip(Ship ship, Side side, Action callback)
    {
        var id = ship.Data.GetModelId();
        // A ship of the same model is kept and only set up anew with the current data, which
        // happens at once; another model has to be loaded first.
        if (side.ship.Exists() && side.ship.Ship.Data.GetModelId() == id) Place();
        else ResourcesManager.ShipsFactory.GetOriginalAssetAsync(id, template =>
        {
            if (!this.Exists()) return;
            // The old ship goes only when its successor is ready to be copied, so the place is not
            // empty during the load.
            side.DestroyShip();
            side.ship = template.Copy(side.container).Get<ShipObject>()!;
            Place();
        });

        void Place()
        {
            var shown = side.ship!;
            shown.Init(ship, false, new(showSails: false, showCaptain: true), () => ArrangeCrew(ship));
            shown.ShipRenderer.HideRig();
            var aside = ship.IsEnemy ? shown.LeftSideOffset : shown.RightSideOffset;
            // Subtracting the side offset brings that side of the ship to the container's zero: an
            // offset of 3 on X puts the ship at -3. On Z the grid's own position is taken off as
            // well, and the height stays.
            shown.SmoothTeleportLocal(new(-aside.X, shown.Object.Position.Y, -aside.Z - shown.EquipmentGrid.Object.Position.Z));
            callback();
        }
    }

    void OnShipLoaded(Side side, PlayerInfo info)
    {
        info.Object.Active = true;
        // Taken before SlideIn, whose tween shifts the container; the camera must be fitted to
        // where the ship comes to rest.
        side.corners = [.. side.ship!.EquipmentGrid.GetWorldCorners()];
        side.loaded = true;
        if (PlaysAnimations) SlideIn(side, info);
        if (ShipsLoaded) Run(MoveCamera());
    }

    /// <summary>Sailors step aside from what stands in their cell.</summary>
    void ArrangeCrew(Ship ship)
    {
        // The first sailor with a model supplies the rotation for all. Without one there is
        // nothing to move.
        if (!this.Exists() || ship.Crew.Find(crew => crew.Model != null)?.Model is not { } first) return;
        var (ahead, right) = (Vector3.Transform(Vector3.UnitZ, first.Object.Rotation), Vector3.Transform(Vector3.UnitX, first.Object.Rotation));
        // Half of the room left in a cell, along both deck axes. With the defaults that is (1 -
        // 0.5 - 0.2) / 2 = 0.15 of a cell, and never below zero. The sideways part is mirrored for
        // the enemy.
        var way = (ahead + (ship.IsEnemy ? -1 : 1) * right) * ship.shipObject!.EquipmentGrid.CellSize * Math.Max(0, 1 - crewLayerSize - 2 * crewLayerOffsets) / 2;
        foreach (var crew in ship.Crew)
        {
            // Looks on the weapons' layer for an item in the sailor's cell; sailors who share it
            // with nothing keep their position.
            if (crew.Model == null || ship.GetEquipmentAccurate(crew.SlotCoords, WeaponTemplateList.First().TargetLayer) is not { } item) continue;
            var aside = OffsetBeside(item, crew);
            crew.Model.Object.Position = new(way.X * aside.X, 0, way.Z * aside.Y);
        }
    }

    /// <summary>
    /// Finds the direction from the sailor's cell relative to the item's. Items without settings or
    /// without an offset for that cell give zero, which puts the sailor at the middle.
    /// </summary>
    static Vector2 OffsetBeside(AbstractEquipment item, Crew crew) =>
        item.settings is { } settings && settings.TryGetCrewOffset(SideHelper.FromEquipSlotOffset(crew.SlotCoords - item.SlotCoords), out var offset) ? CrewEquipmentOffsetHelper.ToOffsetVector(offset) : default;

    // ---- the picture

    IEnumerator<Wait> MoveCamera()
    {
        yield return Wait.Frame;
        Tween(View.OrtoCameraSize.CurrentSize, CalcOrtoCameraSize(), cameraMoveSpeed, View.OrtoCameraSize.SetSize).Sparing();
    }

    void FitCamera()
    {
        // Both sets of corners are needed. Here the size is set directly, without the tween that
        // MoveCamera uses.
        if (!ShipsLoaded) return;
        View.OrtoCameraSize.UpdateAspect();
        View.OrtoCameraSize.SetSize(CalcOrtoCameraSize());
    }

    /// <summary>The farthest corner of a deck lands on the edge of the borders.</summary>
    float CalcOrtoCameraSize()
    {
        var borders = shipsViewBorders.Corners;
        var (middle, half) = (borders.Centre, (borders.TopRight - borders.BottomLeft) / 2);
        // Each corner's distance from the middle is a share of the half size, and the largest
        // share wins. In an orthographic view distances on screen shrink as the size grows, so a
        // share of 1.25 turns size 4 into 5, and one below 1 moves closer.
        var needed = player.corners.Concat(enemy.corners).Max(corner =>
        {
            var away = Vector3.Abs(View.OrtoCamera.ToScreen(corner) - middle);
            return Math.Max(away.X / half.X, away.Y / half.Y);
        });
        return View.OrtoCameraSize.CurrentSize * needed;
    }

    void SlideIn(Side side, PlayerInfo info)
    {
        var (rect, container) = (info.Rect!, side.container);
        // The resting places are stored first, because each step sets the position from them: the
        // player's panel starts at -80 and the enemy's at 80, and both end at 0.
        var (place, berth) = (rect.Offset, container.Position);
        Tween(side.direction, 0, animationTime, away => rect.Offset = place + new Vector2(away * InfoWay, 0)).Ease(Ease.OutQuad).Sparing();
        Tween(side.direction, 0, animationTime, away => container.Position = berth + new Vector3(away * ShipWay, 0, 0)).Ease(Ease.OutCirc).Sparing();
    }

    sealed class Side(int direction)
    {
        public readonly int direction = direction;
        public SceneObject container = null!;
        public ShipObject? ship;
        public Vector3[] corners = [];
        public bool loaded;

        /// <summary>
        /// Valid only while a ship is present, so it is read in the load callbacks.
        /// </summary>
        public float GridHeight => ship!.EquipmentGrid.Object.Position.Y;

        public void DestroyShip()
        {
            if (ship.Exists()) ship.Object.Destroy();
            // Cleared even if the object was already gone, so that no destroyed ship is kept.
            ship = null;
        }
    }
}
