/*
 * Tests a box, in its object's space, for its nearest point and for overlap with another box.
 * Overlaps gets both boxes' half edges in world space from Halves, then lets Parts try 15 axes:
 * three from each box and nine cross products. One axis with a gap is enough to return false.
 */
namespace Brinewake.Engine.Space;

public sealed class BoxVolume : Volume
{
    public Vector3 Size { get; set; } = Vector3.One;
    public Vector3 Centre { get; set; }

    protected override Vector3 NearestLocal(Vector3 point) => Vector3.Clamp(point, Centre - Size / 2, Centre + Size / 2);

    /// <summary>Two rotated boxes overlap unless some axis separates them.</summary>
    public bool Overlaps(BoxVolume other)
    {
        Span<Vector3> mine = stackalloc Vector3[3], others = stackalloc Vector3[3];
        Halves(mine);
        other.Halves(others);
        // The centres may lie off the objects' origins, so both are brought into the world first.
        var between = Vector3.Transform(other.Centre, other.Object.ToWorld) - Vector3.Transform(Centre, Object.ToWorld);
        for (var i = 0; i < 3; i++)
        {
            if (Parts(mine[i], mine, others, between) || Parts(others[i], mine, others, between)) return false;
            for (var j = 0; j < 3; j++)
                if (Parts(Vector3.Cross(mine[i], others[j]), mine, others, between)) return false;
        }
        return true;
    }

    /// <summary>Vectors from the centre to the middle of three faces.</summary>
    void Halves(Span<Vector3> halves)
    {
        var place = Object.ToWorld;
        halves[0] = Vector3.TransformNormal(new(Size.X / 2, 0, 0), place);
        halves[1] = Vector3.TransformNormal(new(0, Size.Y / 2, 0), place);
        halves[2] = Vector3.TransformNormal(new(0, 0, Size.Z / 2), place);
    }

    /// <summary>
    /// The length of the axis cancels out, as both sides scale with it. Two unrotated unit boxes 1
    /// apart give 0.5 &gt;= 0.25 + 0.25 along x, so boxes that only touch don't overlap.
    /// </summary>
    static bool Parts(Vector3 along, Span<Vector3> mine, Span<Vector3> others, Vector3 between)
    {
        // Parallel edges give no axis of their own.
        if (along.LengthSquared() < 1e-9f) return false;
        var reach = 0f;
        for (var i = 0; i < 3; i++) reach += MathF.Abs(Vector3.Dot(mine[i], along)) + MathF.Abs(Vector3.Dot(others[i], along));
        return MathF.Abs(Vector3.Dot(between, along)) >= reach;
    }
}
