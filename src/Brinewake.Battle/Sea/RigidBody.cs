namespace Brinewake.Battle.Sea;

/// <summary>A body that forces push and turn, just enough for hulls, wrecks and things that fall into the sea.</summary>
public sealed class RigidBody : Component
{
    public const float Gravity = 9.81f;

    public float mass = 1;
    /// <summary>Share of its speed and spin that a body loses in a second.</summary>
    public float drag = 0.1f, angularDrag = 0.5f;
    /// <summary>How hard it is to turn: half the body's length in each direction is a good start.</summary>
    public Vector3 reach = Vector3.One;
    /// <summary>A kinematic body only goes where it is put.</summary>
    public bool isKinematic;
    /// <summary>Keeps its place above the sea bottom and its heading: hulls are sailed by others and only heave, pitch and roll.</summary>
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

    /// <summary>Throws the body away from a point, the weaker the farther it is.</summary>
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

    /// <summary>What the torque does to a box of this reach, in its own space.</summary>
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

    /// <summary>Pitching and rolling at once would slowly turn the body round.</summary>
    void KeepHeading(float heading)
    {
        AngularVelocity = AngularVelocity with { Y = 0 };
        Object.Rotation = Quaternion.Normalize(Turning.FromYaw(heading - Turning.Yaw(Object.Rotation)) * Object.Rotation);
    }
}
