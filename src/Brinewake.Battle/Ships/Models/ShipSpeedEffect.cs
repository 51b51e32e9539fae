/*
 * Plays a wind effect and heels the ship by handing her a small share of the full tilt in each
 * simulation step. Init has to come first, because it stores the ship, the side and the world
 * rotation that OnStep relies on. Play and Stop only switch the state and set the timer; OnStep
 * then does the turning and settles the state in Started or Stopped.
 */
namespace Brinewake.Battle.Ships.Models;

/// <summary>The wind of a captain's ability, which also makes the ship heel.</summary>
public sealed class ShipSpeedEffect : Component
{
    public enum State { Stopped, Stopping, Started, Starting }

    public required Effect wind;
    /// <summary>The full tilt in degrees, and the seconds to reach it.</summary>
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

    /// <summary>An interrupted tilt is reversed from where it is.</summary>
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
            // Restores the direction stored by Init, so that the wind does not heel along with the
            // ship.
            Object.WorldRotation = initialRotation;
        }
        if (timer > 0) return;
        timer = 0;
        state = state switch { State.Stopping => State.Stopped, State.Starting => State.Started, _ => state };
    }
}
