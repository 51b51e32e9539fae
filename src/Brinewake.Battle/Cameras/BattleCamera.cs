namespace Brinewake.Battle.Cameras;

/// <summary>
/// Films the battle: both ships while they shoot, the thick of the fighting once crews board, and at the end whoever has won or sinks. With reduced
/// motion it always shows both ships. The battle never asks where the camera looks.
/// </summary>
public sealed class BattleCamera : Component
{
    /// <summary>A slow movement around whatever the camera shows. Its curves run from 0 to 1 and back again.</summary>
    public sealed class Movement
    {
        public float seconds = 20;
        /// <summary>How many seconds the camera is behind what it follows.</summary>
        public float lag = 1.4f;
        /// <summary>Degrees to the side and downwards, and units along the ships.</summary>
        public Curve turn = new(), tilt = new(), ahead = new();
        /// <summary>The share of the usual picture that is shown.</summary>
        public Curve size = new(Vector2.UnitY);
    }

    /// <summary>Half the height of the picture in a duel and in a crowd. In a larger one, the sailors would be too small.</summary>
    const float DuelSize = 3.5f, CrowdSize = 4.3f;
    /// <summary>For how long an enemy ship is seen sinking before the camera turns to the winners.</summary>
    const float SinkingSeconds = 2.8f;

    public required OrthoCameraAspectRatio cameraSize;
    /// <summary>One of them is chosen for each battle.</summary>
    public required Movement[] shooting;
    public required Movement boarding, sinking, victory;

    readonly Follower place = new(), lens = new();
    readonly Movement still = new();
    readonly Melee melee = new();
    Movement chosen = null!, current = null!;
    Vector3 home;
    Quaternion usualTurn;
    float startSize, shipsSize, since, ended;

    protected override void OnCreated() => (home, usualTurn, startSize) = (Object.Position, Object.Rotation, cameraSize.targetSize);

    /// <summary>Returns at once, since the curtain is closed between battles.</summary>
    public void Reinit()
    {
        (shipsSize, since, ended) = (0, 0, 0);
        chosen = current = World.Random.Effects.Pick(shooting);
        (place.At, place.Speed, lens.Speed) = (home, Vector3.Zero, Vector3.Zero);
        (Object.Position, Object.Rotation) = (home, usualTurn);
        cameraSize.SetSize(startSize);
    }

    /// <summary>Half the height of a picture that shows both ships at their current distance.</summary>
    public void ShowShips(float size)
    {
        if (shipsSize == 0) lens.At = new(0, 0, size);
        shipsSize = size;
    }

    protected override void OnFrame(float seconds)
    {
        // A scripted shot may have taken the camera.
        if (shipsSize == 0 || !CameraManager.Instance.IsNormalCamera) return;
        var (movement, middle, size) = Choose(BattleLogic.Instance, seconds);
        if (movement != current) (current, since) = (movement, 0);
        since += seconds;
        var at = 1 - MathF.Abs(1 - since / movement.seconds % 2);
        Object.Position = place.Follow(middle + movement.ahead.Smooth(at) * Vector3.UnitZ, movement.lag, seconds);
        var seen = lens.Follow(new(movement.turn.Smooth(at), movement.tilt.Smooth(at), size * movement.size.Smooth(at)), movement.lag, seconds);
        Object.Rotation = Turning.FromYaw(seen.X) * usualTurn * Quaternion.CreateFromAxisAngle(Vector3.UnitX, seen.Y * (MathF.PI / 180));
        cameraSize.SetSize(seen.Z);
    }

    (Movement Movement, Vector3 Middle, float Size) Choose(BattleLogic battle, float seconds)
    {
        if (World.Display.ReducedMotion) return (still, home, shipsSize);
        if (battle.IsBattleEnded) return End(battle, ended += seconds);
        if (battle.Rules is { boardingStarted: true })
        {
            melee.Follow(battle, place.At, Level);
            return (boarding, melee.Middle, float.Lerp(DuelSize, CrowdSize, melee.Spread));
        }
        // The first boarders cross on ropes. Until the hulls touch, guns decide more than they do, so both ships stay in the picture.
        return ShipsMovementController.RangeProgress <= GameParameters.boardingRopesDistance
            ? (boarding, home, MathF.Max(CrowdSize, 0.8f * shipsSize)) : (chosen, home, shipsSize);
    }

    (Movement Movement, Vector3 Middle, float Size) End(BattleLogic battle, float seconds)
    {
        if (battle.EndType == EndGameType.Surrender) return (still, home, shipsSize);
        var (own, enemy) = (battle.MyShip, battle.EnemyShip);
        var sunk = own.IsDestroyed ? own : enemy.IsDestroyed && seconds < SinkingSeconds ? enemy : null;
        if (sunk is { IsFort: false }) return (sinking, Level(sunk.shipObject!.Object.WorldPosition), shipsSize);
        var winner = own.IsDestroyed || own.AliveCrewCount() == 0 ? enemy : own;
        return (victory, melee.MiddleOf(winner, Level) ?? Level(winner.shipObject!.Object.WorldPosition), DuelSize);
    }

    /// <summary>A point in the space of the ships at the height of their decks, so that neither waves nor leaps shake the picture.</summary>
    Vector3 Level(Vector3 point) => Object.Parent!.ToLocal(point) with { Y = home.Y };
}
