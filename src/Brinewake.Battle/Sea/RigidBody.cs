namespace Brinewake.Battle.Sea;

/// <summary>Simple physics for hulls, wrecks and things that fall into the sea: forces that move and turn a body.</summary>
public sealed class RigidBody : Component
{
    public const float Gravity = 9.81f;

    public float mass = 1;
    /// <summary>Share of its velocity and spin that the body loses per second.</summary>
    public float drag = 0.1f, angularDrag = 0.5f;
    /// <summary>How hard the body is to turn: half its length in each direction is a good start.</summary>
    public Vector3 reach = Vector3.One;
    /// <summary>A kinematic body ignores forces.</summary>
    public bool isKinematic;
    /// <summary>Keeps position and heading, which are controlled elsewhere; the body only heaves, pitches and rolls.</summary>
    public bool floatsOnly;

    Vector3 force, torque;

    public Vector3 Velocity { get; set; }
    public Vector3 AngularVelocity { get; set; }
    public Vector3 CentreOfMass { get; set; }
    Vector3 Middle => Vector3.Transform(CentreOfMass, Object.ToWorld);

    public void AddForceAtPosition(Vector3 push, Vector3 point)
    {
        force += push;
        torque += Vector3.Cross(point - Middle, push);
    }

    public void AddImpulse(Vector3 impulse) => Velocity += impulse / mass;

    /// <summary>Pushes the body away from a point; the effect decreases with distance.</summary>
    public void AddExplosion(float power, Vector3 from, float radius, float upwards)
    {
        var away = Object.WorldPosition - (from - upwards * Vector3.UnitY);
        var share = Math.Clamp(1 - Vector3.Distance(Object.WorldPosition, from) / radius, 0, 1);
        AddImpulse(Numbers.Unit(away) * (power * share));
    }

    protected override void OnLateStep(float seconds)
    {
        if (!isKinematic) Move(seconds);
        force = torque = Vector3.Zero;
    }

    /// <summary>Angular acceleration from the torque, as for a box of this size, in the body's own space.</summary>
    Vector3 Spin()
    {
        var square = reach * reach;
        var inertia = mass / 3 * new Vector3(square.Y + square.Z, square.X + square.Z, square.X + square.Y);
        return Vector3.Transform(torque, Quaternion.Conjugate(Object.WorldRotation)) / inertia;
    }

    void Move(float seconds)
    {
        Velocity += (force / mass - Gravity * Vector3.UnitY) * seconds;
        Velocity *= MathF.Max(0, 1 - drag * seconds);
        AngularVelocity = (AngularVelocity + Vector3.Transform(Spin(), Object.WorldRotation) * seconds) * MathF.Max(0, 1 - angularDrag * seconds);
        if (floatsOnly) Velocity = new(0, Velocity.Y, 0);
        Object.WorldPosition += Velocity * seconds;
        var heading = Turning.Yaw(Object.Rotation);
        var turn = AngularVelocity.Length();
        if (turn > 1e-6f)
            Object.WorldRotation =
                Quaternion.Normalize(Quaternion.CreateFromAxisAngle(AngularVelocity / turn, turn * seconds) * Object.WorldRotation);
        if (floatsOnly) KeepHeading(heading);
    }

    /// <summary>Simultaneous pitch and roll would slowly change the heading.</summary>
    void KeepHeading(float heading)
    {
        AngularVelocity = AngularVelocity with { Y = 0 };
        Object.Rotation = Quaternion.Normalize(Turning.FromYaw(heading - Turning.Yaw(Object.Rotation)) * Object.Rotation);
    }
}
