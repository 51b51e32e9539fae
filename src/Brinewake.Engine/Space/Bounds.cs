namespace Brinewake.Engine.Space;

/// <summary>An axis-aligned box in the world, given by its centre and half its size.</summary>
public readonly record struct Bounds(Vector3 Centre, Vector3 Extents)
{
    public Vector3 Min => Centre - Extents;
    public Vector3 Max => Centre + Extents;

    public Vector3 Nearest(Vector3 point) => Vector3.Clamp(point, Min, Max);

    /// <summary>The axis-aligned box around a volume, whatever its rotation.</summary>
    public static Bounds Of(Volume volume)
    {
        var (centre, half) = volume switch
        {
            BoxVolume box => (box.Centre, box.Size / 2),
            CapsuleVolume capsule => (Vector3.Zero, new Vector3(capsule.Radius, Math.Max(capsule.Height / 2, capsule.Radius), capsule.Radius)),
            _ => (Vector3.Zero, Vector3.Zero),
        };
        var place = volume.Object.ToWorld;
        var reach = Vector3.Abs(Vector3.TransformNormal(new(half.X, 0, 0), place))
            + Vector3.Abs(Vector3.TransformNormal(new(0, half.Y, 0), place))
            + Vector3.Abs(Vector3.TransformNormal(new(0, 0, half.Z), place));
        return new(Vector3.Transform(centre, place), reach);
    }

    /// <summary>Distance along a ray to the box: null if the ray misses it, 0 if it starts inside.</summary>
    public float? Enter(Vector3 from, Vector3 along)
    {
        var (near, far) = (0f, float.PositiveInfinity);
        for (var axis = 0; axis < 3; axis++)
        {
            var (low, high) = (Min[axis] - from[axis], Max[axis] - from[axis]);
            if (MathF.Abs(along[axis]) < 1e-9f)
            {
                if (low > 0 || high < 0) return null;
                continue;
            }
            var (first, last) = (low / along[axis], high / along[axis]);
            near = Math.Max(near, Math.Min(first, last));
            far = Math.Min(far, Math.Max(first, last));
        }
        return near <= far ? near : null;
    }
}
