namespace Brinewake.Battle.Sea;

/// <summary>Points under a hull at which the water pushes it up, more strongly the deeper they are.</summary>
public sealed class BoatProbes : Component
{
    public const float WATER_DENSITY = 1000;
    const float CalmingSeconds = 0.5f;

    public sealed class FloaterForcePoints
    {
        public float weight = 1;
        public Vector3 offsetPosition;
    }

    public Vector3 centerOfMass;
    public FloaterForcePoints[] forcePoints = [];
    public float forceMultiplier = 10;
    /// <summary>How much lower a wreck floats than an intact ship.</summary>
    public float deckLine = 0.6f;

    RigidBody rb = null!;

    float defaultForceMultiplier, defaultCenterOfMassY, totalWeight;
    /// <summary>From 0 to 1: how far the picture shows the ship as if the sea were calm.</summary>
    float calm;
    (Vector3 Place, Quaternion Turn) afloat, shown;

    protected override void OnCreated()
    {
        rb = Object.Get<RigidBody>()!;
        if (forcePoints.Length == 0 && Object.Get<ShipObject>() is { } ship) forcePoints = [.. Corners(ship.Collider)];
        (defaultForceMultiplier, defaultCenterOfMassY) = (forceMultiplier, centerOfMass.Y);
        totalWeight = forcePoints.Sum(point => point.weight);
        rb.CentreOfMass = centerOfMass;
    }

    protected override void OnEnabled()
    {
        World.Stepped += ShowCalm;
        World.Stepping += Release;
    }

    protected override void OnDisabled()
    {
        Release();
        World.Stepped -= ShowCalm;
        World.Stepping -= Release;
    }

    /// <summary>
    /// With reduced motion, the ship is shown without the movement of the waves. She has it in each step nevertheless, since shots depend on where her
    /// deck is, and the settings must not decide battles.
    /// </summary>
    void ShowCalm()
    {
        var isCalm = World.Display.ReducedMotion && !rb.isKinematic;
        calm = Math.Clamp(calm + (isCalm ? 1 : -1) * World.RealSeconds / CalmingSeconds, 0, 1);
        if (calm == 0) return;
        afloat = (Object.Position, Object.Rotation);
        var place = Object.WorldPosition;
        Object.Rotation = Quaternion.Slerp(Object.Rotation, Turning.FromYaw(Turning.Yaw(Object.Rotation)), calm);
        Object.WorldPosition = place with { Y = float.Lerp(place.Y, defaultCenterOfMassY - centerOfMass.Y, calm) };
        shown = (Object.Position, Object.Rotation);
    }

    /// <summary>Unless she has been placed anew meanwhile.</summary>
    void Release()
    {
        if (calm > 0 && (Object.Position, Object.Rotation) == shown) (Object.Position, Object.Rotation) = afloat;
    }

    /// <summary>The points' depth is chosen so that the hull floats with its waterline at the surface.</summary>
    IEnumerable<FloaterForcePoints> Corners(BoxVolume hull)
    {
        var draft = rb.mass / (WATER_DENSITY * forceMultiplier);
        var middle = hull.Object.Position + hull.Centre;
        foreach (var x in new[] { -0.35f, 0.35f })
            foreach (var z in new[] { -0.35f, 0.35f })
                yield return new() { offsetPosition = new(middle.X + x * hull.Size.X, -draft, middle.Z + z * hull.Size.Z) };
    }

    public static float WaterHeight(float x, float z, double time) => 0.3f * MathF.Sin(0.1f * (x + z) + (float)(time % (100 * Math.Tau)));

    protected override void OnStep(float seconds)
    {
        if (rb.isKinematic) return;
        var time = World.StepTime;
        foreach (var point in forcePoints)
        {
            var place = Vector3.Transform(point.offsetPosition + centerOfMass.Y * Vector3.UnitY, Object.ToWorld);
            var depth = WaterHeight(place.X, place.Z, time) - place.Y;
            if (depth > 0) rb.AddForceAtPosition(Vector3.UnitY * Push(depth, point.weight), place);
        }
    }

    public float Push(float depth, float weight) =>
        RigidBody.Gravity * WATER_DENSITY * depth * weight * Math.Clamp(forceMultiplier, 0, defaultForceMultiplier) / totalWeight;

    /// <summary>Raising the probes lowers the hull: 1 is the normal position, 0 the lowest.</summary>
    public void ChangeSinkingValue(float value) => centerOfMass.Y = defaultCenterOfMassY + deckLine * (1 - Math.Clamp(value, 0, 1));
}
