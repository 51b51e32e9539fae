namespace Brinewake.Engine.Interface;

/// <summary>A dark layer with holes over what it points out. The pointer passes through the holes.</summary>
public sealed class Highlight : Widget
{
    public Colour Shade { get; set; } = new(0, 0, 0, 160);
    public Edges Margin { get; set; }
    public List<Rect> Targets { get; set; } = [];

    /// <summary>The holes in this object's own units.</summary>
    public IEnumerable<(Vector2 Low, Vector2 High)> Holes()
    {
        foreach (var target in Targets)
        {
            if (!target.Object.InUse) continue;
            var corners = target.Corners;
            var (low, high) = (Object.ToLocal(corners.BottomLeft), Object.ToLocal(corners.TopRight));
            yield return (new(low.X - Margin.Left, low.Y - Margin.Bottom), new(high.X + Margin.Right, high.Y + Margin.Top));
        }
    }

    internal bool HasHoleAt(Vector3 local)
    {
        foreach (var (low, high) in Holes())
            if (local.X >= low.X && local.X <= high.X && local.Y >= low.Y && local.Y <= high.Y) return true;
        return false;
    }
}
