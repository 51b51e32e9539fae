/*
 * Takes the two ships of a battle from the greatest distance to boarding and shares the range per
 * world through static properties. Reinit resets the state and subscribes to the battle's events;
 * OnDataInited must then supply the ships before OnStep does anything. A step drifts the scene,
 * then Approach turns the ships, changes the range and places ships and camera by it, and Align
 * handles the last stretch. Destroyed sections make both ships reconsider their preferred
 * distance, until alignment, boarding or too long a gunfight settles it.
 */
namespace Brinewake.Battle.Movement;

/// <summary>Moves the ships towards each other until they are side by side. The range is 1 at the greatest distance and 0 when the hulls touch.</summary>
public sealed class ShipsMovementController : Component
{
    const float AlignHackSpeed = 0.04f;
    /// <summary>
    /// In seconds. A crew that mends as much as a few distant guns destroy would never lose or win, so a ship that has kept her distance for so long
    /// closes in.
    /// </summary>
    const float LongestGunfight = 90;
    /// <summary>In seconds. Two guns lost in a moment can change a ship's mind twice, and the captain shall not take back an order at once.</summary>
    const float TimeToThink = 2;

    /// <summary>
    /// Static readers have no controller at hand, so these values are kept per world. Reinit must
    /// reset each of them, or the next battle starts with old ones.
    /// </summary>
    sealed class State
    {
        public ShipMoveData? Player, Enemy;
        public float Range = 1, Forward, BounceTimer;
        public bool StartAlign, Bounced;
    }
    static readonly PerWorld<State> state = new();

    public static float RangeProgress => state.Value.Range;
    public static float ForwardProgress => state.Value.Forward;
    public static bool StartAlign => state.Value.StartAlign;
    public static bool Bounced => state.Value.Bounced;

    /// <summary>
    /// Drives the ships apart for the given seconds. Bounced stays set when the time is over, so
    /// further calls do nothing until Reinit.
    /// </summary>
    public static void StartBounce(float time)
    {
        if (Bounced) return;
        (state.Value.Bounced, state.Value.BounceTimer) = (true, time);
    }

    public float speed = 10, rotationSpeed = 0.05f, alignDistanceNormalized = 0.1f;
    public bool stopMoveWithBattleEnds;
    /// <summary>
    /// Maximum angle in degrees by which a ship turns towards or away from the other: when it moves the way it prefers, and when it does not.
    /// </summary>
    public float fastYaw = 20, slowYaw = 8;
    /// <summary>The share of its speed that a ship reaches before it has turned.</summary>
    public float speedAngleCorrelationMin = 0.5f;
    public float boardingRoll = 6, boardingRollTime = 0.6f;
    /// <summary>Both ships keep changing course: by how many degrees per second at most, and how long until the helm is back where it was.</summary>
    public float steering = 3.6f, steeringTime = 18;
    public required Vector3 furthestPosition, boardingPosition;
    public required SceneObject playerContainer, enemyContainer, playerInnerContainer, enemyInnerContainer, cameraContainer, sinkPoint;
    public BattleDistanceBar? distanceBar;
    public LowOceanController? ocean;
    public required BattleCamera battleCamera;

    bool isEnded, isBattleStarted, isBoardingStarted;
    /// <summary>
    /// The target is the faster ship's preference and decides who may turn sharply; the ordered
    /// distance is the one the player's captain announced last.
    /// </summary>
    BattleDistance targetBattleDistance, orderedDistance;
    float moveSpeed, boardingRollTimer, cameraFurthestSize, cameraBoardingSize, cameraStartPositionTimer, cameraStartSize;
    float playerPassedDistance, enemyPassedDistance, currentDistance, forwardTimer, forwardStayTimer, steeredFor;
    float startAlignRangeProgress, startAlignForwardProgress, forwardMult = 1, gunfightSeconds, untilOrder;

    State Shared => state.Value;
    /// <summary>Never 0, so that ships which begin side by side meet, too.</summary>
    static float MaxDistance => Math.Max(1, GameParameters.battleMaxDistance);
    public SceneObject CameraContainer => cameraContainer;
    /// <summary>
    /// Also false before OnDataInited, since the pattern fails on a null ship.
    /// </summary>
    public bool MoveShips => Shared is { Player.ship.IsFort: false, Enemy.ship.IsFort: false };

    protected override void OnStarted() => Reinit();
    protected override void OnDestroyed() => Listen(BattleEventManager.Unsubscribe);

    /// <summary>Also called between the battles of a sequence. Handlers are removed first, so that none is subscribed twice.</summary>
    public void Reinit()
    {
        Listen(BattleEventManager.Unsubscribe);
        Listen(BattleEventManager.Subscribe);
        // The range has to be 1 again before PlaceContainers reads it below; it matches a
        // currentDistance of 0.
        var shared = Shared;
        (shared.Range, shared.Forward, shared.BounceTimer, shared.StartAlign, shared.Bounced) = (1, 0, 0, false, false);
        (shared.Player, shared.Enemy) = (null, null);
        battleCamera.Reinit();
        // Read after the camera's own Reinit, as MoveCamera blends from this size to the one that
        // fits the ships.
        cameraStartSize = battleCamera.cameraSize.CurrentSize;
        targetBattleDistance = BattleDistance.Low;
        isEnded = isBattleStarted = isBoardingStarted = false;
        moveSpeed = steeredFor = boardingRollTimer = forwardTimer = forwardStayTimer = playerPassedDistance = enemyPassedDistance = currentDistance = 0;
        gunfightSeconds = untilOrder = 0;
        playerContainer.Rotation = enemyContainer.Rotation = Quaternion.Identity;
        playerInnerContainer.Position = enemyInnerContainer.Position = Vector3.Zero;
        PlaceContainers();
        ocean?.Init(cameraContainer);
    }

    /// <summary>
    /// Takes Subscribe or Unsubscribe, so that both work on the same list of handlers.
    /// </summary>
    void Listen(Action<BattleEvents, Action<object?>> change)
    {
        change(BattleEvents.BattleDataInited, OnDataInited);
        change(BattleEvents.BattleStarted, OnBattleStarted);
        change(BattleEvents.BattleEnded, OnBattleEnded);
        change(BattleEvents.ShipSectionDestroyed, UpdateDistances);
    }

    // ---- the battle's events

    void OnDataInited(object? _)
    {
        var battle = BattleLogic.Instance;
        var shared = Shared;
        shared.Player = new(battle.MyShip, true);
        shared.Enemy = new(battle.EnemyShip, false);
        var (player, enemy) = (battle.MyShip, battle.EnemyShip);
        // Starting below 0 makes the timer count through the delay before the camera and the sails
        // begin to change.
        cameraStartPositionTimer = -GameParameters.sailsHideDelay;
        // The larger value of the two ships is used, so that the view suits both.
        cameraFurthestSize = Math.Max(player.shipObject!.furthestSize, enemy.shipObject!.furthestSize);
        cameraBoardingSize = Math.Max(player.shipObject.boardingSize, enemy.shipObject.boardingSize);
        forwardMult = player.ForwardMovement > 0 && enemy.ForwardMovement > 0 ? GameParameters.bothForwardMult : 1;
        PlaceContainers();
        UpdateDistances(null);
        if (MoveShips) return;
        player.shipObject.SetMovementEffects(false);
        enemy.shipObject.SetMovementEffects(false);
        ocean?.SetupDirectionForFort(player.IsFort);
    }

    void OnBattleStarted(object? _)
    {
        isBattleStarted = true;
        // Against a fort the captain calls to storm, as there is no distance to choose.
        if (Shared is { Enemy.ship.IsFort: true, Player.ship.shipObject.Captain: { } captain }) captain.CallToStorm();
        else AnnounceDistance();
    }

    /// <summary>Only the player's captain speaks, so that he can be understood.</summary>
    void AnnounceDistance()
    {
        if (Shared.Player is not { } player) return;
        orderedDistance = player.favoriteDistance;
        player.ship.shipObject!.Captain?.Announce(orderedDistance);
    }

    void UpdateDistances(object? _)
    {
        // From alignment, boarding or the end of a long gunfight on, the preferences are frozen,
        // so that a gun lost later cannot turn a ship away again.
        if (Shared is not { Player: { } player, Enemy: { } enemy } || isBoardingStarted || StartAlign || gunfightSeconds > LongestGunfight) return;
        var before = player.favoriteDistance;
        player.RecalculateFavoriteDistance(enemy);
        enemy.RecalculateFavoriteDistance(player);
        // Each change restarts the wait. If the preference goes from High to Low and back within
        // two seconds, Approach finds it equal to the ordered distance and the captain stays
        // silent.
        if (isBattleStarted && player.favoriteDistance != before) untilOrder = TimeToThink;
        // The faster ship can enforce her wish; at equal speed the player's counts.
        targetBattleDistance = (enemy.ship.SpeedInUnits > player.ship.SpeedInUnits ? enemy : player).favoriteDistance;
    }

    void OnBattleEnded(object? victory)
    {
        isEnded = true;
        if (Shared is not { Player: { } player, Enemy: { } enemy }) return;
        Straighten(player);
        Straighten(enemy);
        // Anything but true, null included, counts as the player's defeat.
        var loser = victory is true ? enemy : player;
        if (loser.ship.IsDestroyed) Sink(loser);
        else if (stopMoveWithBattleEnds) player.ship.shipObject!.SetMovementEffects(false);
    }

    void Sink(ShipMoveData loser)
    {
        // The sink point becomes a sibling of this object at the same pose. The wreck moved under
        // it keeps its place and is no longer carried along by Drift.
        sinkPoint.MoveTo(Object.Parent!);
        (sinkPoint.WorldPosition, sinkPoint.WorldRotation) = (Object.WorldPosition, Object.WorldRotation);
        var model = loser.ship.shipObject!;
        model.Object.MoveTo(sinkPoint, keepPlace: true);
        model.Sink();
    }

    // ---- each step

    protected override void OnStep(float seconds)
    {
        if (Shared is not { Player: { } player, Enemy: { } enemy }) return;
        if (isEnded && stopMoveWithBattleEnds && !player.ship.IsDestroyed && !enemy.ship.IsDestroyed) return;
        // Runs before the check below, so the scene also moves while the start is delayed and
        // after the battle has ended.
        Drift(seconds);
        if (BattleLogic.Instance is { IsBattleEnded: true } or { IsStartDelayed: true }) return;
        // Runs before the battle starts, too, but then only moves the ships and the camera,
        // without turning the ships.
        if (!isBoardingStarted) Approach(player, enemy, seconds);
        if (player.collider != null && enemy.collider != null) Align(player, enemy, seconds);
        if (!isBattleStarted) return;
        var helm = MoveShips ? Steer(seconds) : 0;
        TurnWheel(player, playerContainer, helm);
        TurnWheel(enemy, enemyContainer, helm);
    }

    /// <summary>Returns how fast the wheels turn for it.</summary>
    float Steer(float seconds)
    {
        // The course changes by a rate that swells from 0 to the full steering and back: with 3.6
        // degrees per second and 18 seconds it is 1.8 after 4.5 seconds and 3.6 after 9. The sine
        // follows the change of that rate, so the wheel moves fastest at 4.5 seconds and rests at
        // 9.
        var (sin, cos) = MathF.SinCos((steeredFor += seconds) * MathF.Tau / steeringTime);
        if (!World.Display.ReducedMotion) ocean?.Steer(steering * (1 - cos) / 2 * seconds);
        return sin;
    }

    /// <summary>The whole scene moves forward, slightly towards the direction in which both ships are heading.</summary>
    void Drift(float seconds)
    {
        // Equal and opposite turns cancel out, so the scene then moves straight on; yaws of 15 and
        // -5 give 5.
        var heading = (Yaw(playerContainer) + Yaw(enemyContainer)) / 2;
        if (MoveShips) Object.Position += Vector3.Transform(Object.Forward, Turn(heading)) * (seconds * speed);
        // Otherwise rounding errors add up until the ships, which float far from the origin, drift apart.
        Object.Rotation = Quaternion.Normalize(Object.Rotation * Turn(90 * seconds * rotationSpeed));
    }

    void Approach(ShipMoveData player, ShipMoveData enemy, float seconds)
    {
        if (isBattleStarted)
        {
            RotateShip(player, enemy, playerContainer, seconds);
            RotateShip(enemy, player, enemyContainer, seconds);
            UpdateMoveSpeed();
            // Announces the new preference only if it still differs from the last order when the
            // wait runs out.
            if (untilOrder > 0 && (untilOrder -= seconds) <= 0 && !StartAlign && player.favoriteDistance != orderedDistance) AnnounceDistance();
            // The counter stops once it has passed the limit, so EndGunfight is called in a single
            // step of the battle.
            if (gunfightSeconds <= LongestGunfight && (gunfightSeconds += seconds) > LongestGunfight) EndGunfight(player, enemy);
        }
        MoveShipsAndCamera(player, enemy, seconds);
        // In effect a test for 0, which the clamped range reaches exactly. The flag is set before
        // the event goes out, and it keeps OnStep from calling Approach again, so the event is
        // sent once.
        if (RangeProgress <= float.Epsilon * 8)
        {
            isBoardingStarted = true;
            targetBattleDistance = BattleDistance.Boarding;
            BattleEventManager.SendEvent(BattleEvents.BoardingStarted);
        }
        distanceBar?.SetPlayerValue(playerPassedDistance / MaxDistance);
        distanceBar?.SetEnemyValue(enemyPassedDistance / MaxDistance);
    }

    /// <summary>If both ships have kept their distance, only the player's captain gives the order.</summary>
    void EndGunfight(ShipMoveData player, ShipMoveData enemy)
    {
        if (StartAlign) return;
        targetBattleDistance = BattleDistance.Low;
        if (player.favoriteDistance == BattleDistance.High)
        {
            // Set first, so that a wait still running in Approach does not make the captain repeat
            // the order. ChangeTactic then takes nextFavoriteDistance, which starts as Low.
            orderedDistance = BattleDistance.Low;
            player.ChangeTactic();
        }
        else if (enemy.favoriteDistance == BattleDistance.High) enemy.ChangeTactic();
        enemy.favoriteDistance = BattleDistance.Low;
    }

    void UpdateMoveSpeed()
    {
        var limit = GameParameters.shipMaxNormSpeed;
        if (limit > 0) moveSpeed = Math.Clamp(moveSpeed, -limit, limit);
        // Straighten divides by this speed, in range per second, to estimate the time left. The
        // minimum is applied after the limit and therefore wins over it.
        if (StartAlign && Math.Abs(moveSpeed) < AlignHackSpeed) moveSpeed = AlignHackSpeed;
    }

    /// <summary>
    /// Only a ship whose wish is the current target turns sharply, and not before the range has
    /// dropped below 1.
    /// </summary>
    float YawLimit(ShipMoveData data) => data.favoriteDistance == targetBattleDistance && RangeProgress < 1 ? fastYaw : slowYaw;

    void RotateShip(ShipMoveData data, ShipMoveData opponent, SceneObject container, float seconds)
    {
        if (!data.applyRotationToShip || data.favoriteDistance == BattleDistance.NotSelected) return;
        var yaw = Yaw(container);
        container.Rotation = Turn(StartAlign ? Straighten(yaw, seconds) : SteerYaw(data, opponent, yaw, seconds));
    }

    float Straighten(float yaw, float seconds)
    {
        // BeginAlign sets the target to Low, so during alignment this is simply the remaining
        // range.
        var way = Math.Abs((targetBattleDistance == BattleDistance.High ? 1 : 0) - RangeProgress);
        // A range of 0.1 at a speed of 0.04 leaves 2.5 seconds; a yaw of 20 then loses 8 degrees
        // per second. Without speed or way, one second is assumed instead of dividing by zero.
        var left = moveSpeed == 0 || way == 0 ? 1 : way / Math.Abs(moveSpeed);
        return left <= seconds ? 0 : yaw - yaw / left * seconds;
    }

    float SteerYaw(ShipMoveData data, ShipMoveData opponent, float yaw, float seconds)
    {
        if (data.favoriteDistance is not (BattleDistance.Low or BattleDistance.High)) return 0;
        var surges = forwardTimer < GameParameters.forwardTime && data.ship.ForwardMovement > opponent.ship.ForwardMovement;
        var step = data.ship.RotationSpeed * (surges ? data.ship.ForwardRotationSpeedMult : 1) * seconds;
        // The player's ship turns by a positive yaw to close in and by a negative one to move
        // away; the enemy's ship does the reverse, so the two mirror each other.
        var side = data.isPlayer == (data.favoriteDistance == BattleDistance.Low) ? 1 : -1;
        var wanted = side * YawLimit(data);
        // Approaches the wanted yaw without overshooting: with a step of 0.5 and 20 wanted, 3
        // becomes 3.5 and 19.8 becomes 20.
        return yaw + Math.Clamp(wanted - yaw, -step, step);
    }

    void MoveShipsAndCamera(ShipMoveData player, ShipMoveData enemy, float seconds)
    {
        var shared = Shared;
        if (Bounced && shared.BounceTimer > 0) shared.BounceTimer -= seconds;
        var apart = Bounced && shared.BounceTimer > 0;
        // Both steps are added, so if one ship closes in and the other keeps away, the faster one
        // prevails.
        var step = ShipStep(player, playerContainer, apart) + ShipStep(enemy, enemyContainer, apart);
        currentDistance = Math.Clamp(currentDistance + step, 0, MaxDistance);
        // currentDistance is the way covered, not the gap: 25 of 100 gives a range of 0.75, and
        // each ship is credited with 12.5 below. The range has to be set before the calls that
        // place ships and camera by it.
        shared.Range = Math.Clamp(1 - currentDistance / MaxDistance, 0, 1);
        playerPassedDistance = enemyPassedDistance = MaxDistance * (0.5f - RangeProgress * 0.5f);
        PlaceContainers();
        MoveCamera(player, enemy, seconds);
        if (isBattleStarted) Surge(player, enemy, seconds);
    }

    /// <summary>In units per step, not per second, as the tables define it.</summary>
    float ShipStep(ShipMoveData data, SceneObject container, bool apart)
    {
        // With a minimum of 0.5 and a yaw of 10 out of 20 degrees, the ship makes 0.75 of her
        // speed.
        var turned = speedAngleCorrelationMin + (1 - speedAngleCorrelationMin) * Math.Clamp(Math.Abs(Yaw(container)) / YawLimit(data), 0, 1);
        // Positive steps bring the ships together. A bounce overrides the preference and drives
        // both back at full speed.
        var step = (apart ? -1 : data.favoriteDistance == BattleDistance.Low ? turned : -turned) * data.ship.SpeedInUnits;
        // During alignment even a ship that wants to keep away is drawn in, at this minimum speed,
        // so that she cannot break off; during a bounce the same speed leads outwards.
        return StartAlign && step < GameParameters.shipsMinAlignSpeed ? GameParameters.shipsMinAlignSpeed * (apart ? -1 : 1) : step;
    }

    void PlaceContainers()
    {
        // A range of 0 gives the boarding position and 1 the furthest. The player's ship is
        // mirrored at X = 0, so both keep the same distance from the middle.
        var position = Vector3.Lerp(boardingPosition, furthestPosition, RangeProgress);
        enemyContainer.Position = position;
        playerContainer.Position = position with { X = -position.X };
    }

    void MoveCamera(ShipMoveData player, ShipMoveData enemy, float seconds)
    {
        var size = float.Lerp(cameraBoardingSize, cameraFurthestSize, RangeProgress);
        if (cameraStartPositionTimer > GameParameters.sailsHideTime)
        {
            battleCamera.ShowShips(size);
            return;
        }
        cameraStartPositionTimer += seconds;
        if (cameraStartPositionTimer < 0) return;
        var progress = cameraStartPositionTimer / GameParameters.sailsHideTime;
        // The curve starts and ends gently: a progress of 0.25 is eased to about 0.16, while 0.5
        // stays 0.5.
        var eased = Math.Clamp(progress, 0, 1);
        eased = eased * eased * (3 - 2 * eased);
        battleCamera.ShowShips(size * eased + (1 - eased) * cameraStartSize);
        // Gets the progress without the clamp. The intro ends only after the timer has passed the
        // hide time, so the last value is above 1 and no remnant is left between steps.
        player.ship.shipObject!.ShipRenderer.SetDissloveValue(progress);
        enemy.ship.shipObject!.ShipRenderer.SetDissloveValue(progress);
    }

    /// <summary>Once in a battle, a ship can move ahead, stay there and fall back.</summary>
    void Surge(ShipMoveData player, ShipMoveData enemy, float seconds)
    {
        var shared = Shared;
        // A lead gained earlier shrinks with the range, so the ships lie level when the hulls
        // meet: a lead of 0.6 at a range of 0.1 is 0.3 at 0.05. A start range of 0 is not divided
        // by, because Approach has stopped by then.
        if (StartAlign) shared.Forward = startAlignForwardProgress * Math.Clamp(RangeProgress / startAlignRangeProgress, 0, 1);
        else if (ForwardProgress == 1 && forwardStayTimer < GameParameters.forwardStayTime) forwardStayTimer += seconds;
        else
        {
            // One timer serves both ways: it is set back to 0 when the lead is complete, and a
            // stay timer above 0 then marks the way back. After the return it runs on and the lead
            // remains 0.
            forwardTimer += seconds;
            if (forwardStayTimer > 0) shared.Forward = 1 - Share(forwardTimer, GameParameters.forwardReturnTime * forwardMult);
            else if ((shared.Forward = Share(forwardTimer, GameParameters.forwardTime * forwardMult)) == 1) forwardTimer = 0;
        }
        PlaceInner(player.ship, playerInnerContainer);
        PlaceInner(enemy.ship, enemyInnerContainer);
    }

    /// <summary>
    /// A duration of 0 or less counts as finished at once, which also avoids the division.
    /// </summary>
    static float Share(float time, float whole) => whole <= 0 ? 1 : Math.Clamp(time / whole, 0, 1);

    void PlaceInner(Ship ship, SceneObject inner)
    {
        if (ship.ForwardMovement != 0) inner.Position = Vector3.UnitZ * (ship.ForwardMovement * forwardMult * ForwardProgress);
    }

    // ---- side by side

    void Align(ShipMoveData player, ShipMoveData enemy, float seconds)
    {
        // Boxes that touch start the alignment early, as long hulls can meet before the range is
        // small enough.
        if (StartAlign) RollShips(player, enemy, seconds);
        else if (RangeProgress <= alignDistanceNormalized || BoxColliderHelper.IntersectsOBB(player.collider!, enemy.collider!)) BeginAlign();
    }

    void BeginAlign()
    {
        Shared.StartAlign = true;
        (startAlignRangeProgress, startAlignForwardProgress) = (RangeProgress, ForwardProgress);
        // Twice the roll time: the ships lean during the first half and come back during the
        // second.
        boardingRollTimer = 2 * boardingRollTime;
        targetBattleDistance = BattleDistance.Low;
    }

    void RollShips(ShipMoveData player, ShipMoveData enemy, float seconds)
    {
        if (boardingRollTimer <= 0) return;
        boardingRollTimer -= seconds;
        // At 6 degrees in 0.6 seconds, a step of 0.02 seconds rolls by 0.2 degrees; the sign
        // changes at half time, and the enemy gets the opposite roll.
        var roll = seconds * boardingRoll / boardingRollTime * (boardingRollTimer > boardingRollTime ? 1 : -1);
        if (player.applyRotationToShip) Roll(player, roll, 1);
        if (enemy.applyRotationToShip) Roll(enemy, -roll, -1);
    }

    /// <summary>The buoyancy soon counteracts the roll, so the picture adds what is missing.</summary>
    void Roll(ShipMoveData data, float degrees, int side)
    {
        var model = data.ship.shipObject!;
        model.Object.Rotation *= About(Vector3.UnitZ, degrees);
        // Falls from 1 to 0 over the whole roll, so the sine below rises from 0 to its peak at
        // half time and returns to 0.
        var left = Math.Clamp(boardingRollTimer / (2 * boardingRollTime), 0, 1);
        // The wanted angle minus the model's actual one: if 6 degrees are wanted and the model
        // shows 2, the hull leans by 4 more.
        var missing = side * boardingRoll * MathF.Sin(MathF.PI * left) - Wrap(Turning.Angles(model.Object.Rotation).Z);
        // In the last third the lean is faded out, so it ends at exactly none even if the model is
        // still rolling.
        model.rotationObject.Lean = World.Display.ReducedMotion ? Quaternion.Identity : About(Vector3.UnitZ, missing * Math.Min(1, 3 * left));
    }

    /// <summary>If the battle ends while the ships roll, they must not stay aslant.</summary>
    void Straighten(ShipMoveData data)
    {
        var hull = data.ship.shipObject!.rotationObject;
        var lean = hull.Lean;
        if (!lean.IsIdentity) Tween(1, 0, boardingRollTime, share => hull.Lean = Quaternion.Slerp(Quaternion.Identity, lean, share));
    }

    static void TurnWheel(ShipMoveData data, SceneObject container, float helm)
    {
        var yaw = Yaw(container);
        // Wrapped, so that a turn from 179 to -179 degrees counts as 2 and not as -358.
        var change = Wrap(yaw - data.lastAngle);
        // Stored even while the ship's rotation is not applied, so that the wheel does not jump
        // when it is applied later.
        data.lastAngle = yaw;
        if (data.applyRotationToShip) data.ship.shipObject!.Captain?.SetAnimatorSpeed(10 * change + helm);
    }

    // ---- rotation about the vertical axis, in degrees

    static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * (MathF.PI / 180));
    static Quaternion Turn(float degrees) => About(Vector3.UnitY, degrees);
    /// <summary>
    /// Brings an angle into the range from -180 to 180: 350 becomes -10 and 190 becomes -170.
    /// </summary>
    static float Wrap(float degrees) => degrees - 360 * MathF.Round(degrees / 360);

    static float Yaw(SceneObject thing)
    {
        // Measured from the direction the object faces, so a turn made by Turn is read back as the
        // same angle between -180 and 180; Z is 0 degrees and X is 90.
        var forward = Vector3.Transform(Vector3.UnitZ, thing.Rotation);
        return MathF.Atan2(forward.X, forward.Z) * (180 / MathF.PI);
    }
}
