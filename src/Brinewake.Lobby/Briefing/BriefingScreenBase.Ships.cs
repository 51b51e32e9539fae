/*
 * Loads the two ships, places them and fits the cameras to them. LoadPlayerShip and LoadEnemyShip
 * go through LoadShip to OnShipLoaded, which records the deck's corners and the container's
 * position in the Side. Either ship may be ready first, so the orthographic camera moves only when
 * both are loaded: the ships are moved apart, then the size is calculated from their new corners.
 * In the perspective picture both cameras take the distance of the larger ship instead.
 */
namespace Brinewake.Lobby.Briefing;

/// <summary>The ships and their cameras.</summary>
public abstract partial class BriefingScreenBase
{
    const float InfoWay = 80, ShipWay = 50;

    protected void LoadPlayerShip()
    {
        // Without a current ship nothing is loaded and the player's side is not marked as loaded.
        if (UserProfile.Instance.GetCurrentShip() is not { } data) return;
        var ship = new Ship(data, false, UserProfile.Instance);
        playerInfoContainer.Show(UserProfile.Instance, ship);
        LoadShip(ship, player, () =>
        {
            View.UpdatePlayerContainerOffset(player.GridHeight);
            if (!IsFlat) View.PlayerCameraService.SetDistanceInstantly(CameraDistance);
            OnShipLoaded(player, playerInfoContainer);
        });
    }

    /// <summary>
    /// In the orthographic picture the enemy ship faces the player's. In the perspective one each ship has her own picture and faces the same way.
    /// </summary>
    protected void LoadEnemyShip(ProfileData opponent)
    {
        OpponentData = opponent;
        var ship = new Ship(opponent.ships[0], isEnemy: IsFlat, opponent) { HasEnemyColours = true };
        enemyInfoContainer.Show(opponent, ship);
        LoadShip(ship, enemy, () =>
        {
            View.UpdateEnemyContainerOffset(enemy.GridHeight);
            if (IsFlat) FixCameraClipping();
            else KeepBothInSight();
            OnShipLoaded(enemy, enemyInfoContainer);
        });
    }

    protected void HideEnemy()
    {
        // The ship is hidden and not destroyed, so that LoadShip can use her again if the next
        // opponent has the same model.
        enemy.loaded = enemyInfoContainer.Object.Active = false;
        if (enemy.ship.Exists()) enemy.ship.SetActive(false);
    }

    void LoadShip(Ship ship, Side side, Action callback)
    {
        var id = ship.Data.GetModelId();
        // A ship of the same model is used again without loading. Otherwise the old one is
        // destroyed only when the new asset has arrived.
        if (side.ship.Exists() && side.ship.Ship.Data.GetModelId() == id) Place();
        else ResourcesManager.ShipsFactory.GetOriginalAssetAsync(id, template =>
        {
            if (!this.Exists()) return;
            side.DestroyShip();
            side.ship = template.Copy(side.container).Get<ShipObject>()!;
            Place();
        });

        void Place()
        {
            var (shown, visual) = (side.ship!, IsFlat ? ortographicVisualSettings : perspectiveVisualSettings);
            shown.SetActive(true);
            shown.Init(ship, false, visual, () => ArrangeCrew(ship));
            if (!visual.showSails) shown.ShipRenderer.HideRig();
            var aside = ship.IsEnemy ? shown.LeftSideOffset : shown.RightSideOffset;
            // Takes away the side offset and the depth of the grid but keeps the height. With an
            // offset of X 3 and Z 1 and a grid at Z 2, the ship goes to X -3 and Z -3.
            shown.SmoothTeleportLocal(new(-aside.X, shown.Object.Position.Y, -aside.Z - shown.EquipmentGrid.Object.Position.Z));
            callback();
        }
    }

    void OnShipLoaded(Side side, CaptainPlate info)
    {
        info.Object.Active = true;
        // Corners and position are recorded before SlideIn displaces the container, so that the
        // camera is fitted to the final place and not to the start of the animation.
        side.corners = [.. side.ship!.EquipmentGrid.GetWorldCorners()];
        side.berth = side.home = side.container.Position;
        side.loaded = true;
        if (PlaysAnimations) SlideIn(side, info);
        if (ShipsLoaded && IsFlat) Run(MoveCamera());
    }

    /// <summary>Moves sailors aside from the item in their cell.</summary>
    void ArrangeCrew(Ship ship)
    {
        // The first sailor with a model gives the directions for the whole crew; without one there
        // is nobody to move.
        if (!this.Exists() || ship.Crew.Find(crew => crew.Model != null)?.Model is not { } first) return;
        var (ahead, right) = (Vector3.Transform(Vector3.UnitZ, first.Object.Rotation), Vector3.Transform(Vector3.UnitX, first.Object.Rotation));
        // The room left in a cell is halved: 1 - 0.5 - 2 * 0.1 = 0.3 gives a step of 0.15 cells
        // ahead and to the side. On an enemy ship the sideways part is reversed. The lower limit
        // of 0 keeps large settings from turning the step round.
        var way = (ahead + (ship.IsEnemy ? -1 : 1) * right) * ship.shipObject!.EquipmentGrid.CellSize * Math.Max(0,
            1 - crewLayerSize - 2 * crewLayerOffsets) / 2;
        foreach (var crew in ship.Crew)
        {
            // Sailors without a model, or with no item in their cell on the layer of the first
            // weapon template, keep their place.
            if (crew.Model == null || ship.GetEquipmentAccurate(crew.SlotCoords, WeaponTemplateList.First().TargetLayer) is not { } item) continue;
            var aside = OffsetBeside(item, crew);
            crew.Model.Object.Position = new(way.X * aside.X, 0, way.Z * aside.Y);
        }
    }

    /// <summary>
    /// The sailor's cell relative to the item's slot selects the offset in the item's settings.
    /// Without settings or a matching entry it is zero, and the sailor is set to the local origin.
    /// </summary>
    static Vector2 OffsetBeside(AbstractEquipment item, Crew crew) =>
        item.settings is { } settings && settings.TryGetCrewOffset(SideHelper.FromEquipSlotOffset(crew.SlotCoords - item.SlotCoords), out var offset)
            ? CrewEquipmentOffsetHelper.ToOffsetVector(offset) : default;

    // ---- the camera

    /// <summary>Determined by the larger ship.</summary>
    float CameraDistance => Math.Max(player.CameraDistance, enemy.CameraDistance);

    void KeepBothInSight()
    {
        View.PlayerCameraService.SetDistance(CameraDistance);
        View.EnemyCameraService.SetDistance(CameraDistance);
    }

    /// <summary>Moves the camera back, so that the whole hull is in front of it.</summary>
    void FixCameraClipping()
    {
        var eye = View.OrtoCamera.Object;
        var behind = enemy.ship!.GetHullBoundCorners().Min(corner => eye.ToLocal(corner).Z);
        // A negative Z lies behind the camera: at -3 the camera moves 3 units backwards. In an
        // orthographic picture this does not change the size of the ships.
        if (behind < 0) eye.WorldPosition += eye.Forward * behind;
    }

    IEnumerator<Wait> MoveCamera()
    {
        yield return Wait.Frame;
        // Must come before the size is calculated, since MoveTo shifts the corners that are
        // measured for it.
        KeepMiddleFree();
        Tween(View.OrtoCameraSize.CurrentSize, CalcOrtoCameraSize(), cameraMoveSpeed, View.OrtoCameraSize.SetSize).Sparing();
    }

    /// <summary>Large ships need a larger picture. The ships are moved apart, so that they do not cover the panel between them.</summary>
    void KeepMiddleFree()
    {
        // A needed size of 12 at a base size of 10 gives 1.2 and moves a ship from X -5 to -6. The
        // limit of 1 keeps the ships from being drawn together when less is needed.
        var farther = Math.Max(1, CalcOrtoCameraSize() / View.orthoBaseSize);
        player.MoveTo(player.home.X * farther);
        enemy.MoveTo(enemy.home.X * farther);
    }

    void FitCamera()
    {
        // Until both ships are loaded, corners are missing or belong to an earlier opponent.
        if (!ShipsLoaded || !IsFlat) return;
        View.OrtoCameraSize.UpdateAspect();
        View.OrtoCameraSize.SetSize(CalcOrtoCameraSize());
    }

    /// <summary>The smallest picture in which both decks fit between the borders.</summary>
    float CalcOrtoCameraSize()
    {
        var borders = shipsViewBorders.Corners;
        var (middle, half) = (borders.Centre, (borders.TopRight - borders.BottomLeft) / 2);
        // Distances from the middle are measured in halves of the bordered area, and the largest
        // decides. If half the area is 400 by 300, a corner 500 across and 150 up gives 1.25, so a
        // size of 8 becomes 10. A result below 1 makes the picture smaller.
        var needed = player.corners.Concat(enemy.corners).Max(corner =>
        {
            var away = Vector3.Abs(View.OrtoCamera.ToScreen(corner) - middle);
            return Math.Max(away.X / half.X, away.Y / half.Y);
        });
        return View.OrtoCameraSize.CurrentSize * needed;
    }

    void SlideIn(Side side, CaptainPlate info)
    {
        var rect = info.Rect!;
        var place = rect.Offset;
        // The value runs from the side's direction to 0, so the player's plate starts at -80 and
        // the enemy's at 80 from its place. Both are transparent at first and opaque at the end.
        Tween(side.direction, 0, animationTime, away =>
        {
            rect.Offset = place + new Vector2(away * InfoWay, 0);
            if (rect.Object.Get<Group>() is { } group) group.Alpha = 1 - Math.Abs(away);
        }).Ease(Ease.OutQuad).Sparing();
        // Reads berth at every step, so that a MoveTo during the animation also shifts the place
        // where it ends.
        Tween(side.direction, 0, animationTime, away => side.container.Position = side.berth + new Vector3(away * ShipWay, 0, 0))
            .Ease(Ease.OutCirc).Sparing();
    }

    /// <summary>
    /// The state of one ship, with direction -1 for the player and 1 for the enemy. Init sets the
    /// container when the background has loaded, which must happen before a ship is placed in it.
    /// </summary>
    sealed class Side(int direction)
    {
        public readonly int direction = direction;
        public SceneObject container = null!;
        public ShipObject? ship;
        public Vector3[] corners = [];
        /// <summary>The position after loading, and the one after sliding in.</summary>
        public Vector3 home, berth;
        public bool loaded;

        public float GridHeight => ship!.EquipmentGrid.Object.Position.Y;
        public float CameraDistance => ship.Exists() ? ship.cameraDistance : 0;

        /// <summary>
        /// Moves the berth to x and shifts container and corners by the same way: from -5 to -6
        /// everything moves by -1. The corners thus stay right without being read from the ship
        /// again, and a slide in progress keeps its remaining distance.
        /// </summary>
        public void MoveTo(float x)
        {
            var way = new Vector3(x - berth.X, 0, 0);
            berth += way;
            container.Position += way;
            for (var i = 0; i < corners.Length; i++) corners[i] += way;
        }

        public void DestroyShip()
        {
            if (ship.Exists()) ship.Object.Destroy();
            ship = null;
        }
    }
}
