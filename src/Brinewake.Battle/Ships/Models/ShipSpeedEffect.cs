namespace Brinewake.Battle.Ships.Models;

/// <summary>A captain's wind: it blows, and the ship heels over while it does.</summary>
public sealed class ShipSpeedEffect : Component
{
    public enum State { Stopped, Stopping, Started, Starting }

    public required Effect wind;
    /// <summary>Degrees of the full tilt, and the seconds it takes to get there.</summary>
    public Vector3 shipRotationAngle = new(0, 0, 6);
    public float shipRotationTime = 1;

    ShipObject shipObject = null!;
    Quaternion initialRotation;
    float timer, shipMult;

    public State state { get; private set; }
    public State CurrentState => state;
    public float StopTime => shipRotationTime;

    public void Init(ShipObject ship, bool isEnemy)
    {
        shipObject = ship;
        shipMult = isEnemy ? -1 : 1;
        Object.Rotation = Turning.FromYaw(90 * shipMult);
        Object.Position = isEnemy ? ship.RightSideOffset : ship.LeftSideOffset;
        initialRotation = Object.WorldRotation;
    }

    public void Play()
    {
        (state, timer) = (State.Starting, shipRotationTime);
        wind.Play();
    }

    /// <summary>A tilt that is broken off goes back as far as it had come.</summary>
    public void Stop()
    {
        if (state is State.Stopping or State.Stopped) return;
        (state, timer) = (State.Stopping, shipRotationTime - timer);
        wind.Stop();
    }

    protected override void OnStep(float seconds)
    {
        if (timer > 0)
        {
            timer -= seconds;
            shipObject.Rotate(shipRotationAngle * (shipMult * seconds / shipRotationTime * (state == State.Stopping ? -1 : 1)));
            Object.WorldRotation = initialRotation;
        }
        if (timer > 0) return;
        timer = 0;
        state = state switch { State.Stopping => State.Stopped, State.Starting => State.Started, _ => state };
    }
}
