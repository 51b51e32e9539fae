namespace Brinewake.Engine.Space;

/// <summary>A shape for hit tests. Each kind only computes its nearest point; all queries follow from that.</summary>
public abstract class Volume : Component
{
    protected abstract Vector3 NearestLocal(Vector3 point);
    public Vector3 Nearest(Vector3 point) => Vector3.Transform(NearestLocal(Object.ToLocal(point)), Object.ToWorld);
    public float Distance(Vector3 point) => Vector3.Distance(point, Nearest(point));
    public bool Touches(Vector3 centre, float radius) => Distance(centre) <= radius;

    /// <summary>How far a ball can fly before it touches the shape; null if it never does. A radius of 0 is a ray.</summary>
    public float? Sweep(Vector3 from, Vector3 along, float length, float radius = 0)
    {
        // No step can be longer than the gap to the nearest point, so nothing is skipped.
        var at = 0f;
        for (var i = 0; i < 64 && at <= length; i++)
        {
            var gap = Distance(from + along * at) - radius;
            if (gap < 0.001f) return at;
            at += gap;
        }
        return null;
    }
}
