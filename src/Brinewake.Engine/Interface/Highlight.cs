namespace Brinewake.Engine.Interface;

/// <summary>A dark layer with holes that follow its targets. The pointer passes through the holes.</summary>
public sealed class Highlight : Widget
{
    public Colour Shade { get; set; } = new(0, 0, 0, 160);
    /// <summary>Colour of the line around each hole.</summary>
    public Colour Rim { get; set; }
    public float Radius { get; set; } = 18;
    /// <summary>How much wider than its target a hole is, on each side.</summary>
    public float Margin { get; set; }
    public List<Rect> Targets { get; set; } = [];
    /// <summary>Stay bright as well, but the pointer does not pass through.</summary>
    public List<Rect> Spared { get; set; } = [];
    /// <summary>Corner radius of the panels: a smaller one would leave bright corners around them.</summary>
    public float SparedRadius { get; set; } = 26;

    /// <summary>The holes in this object's own units.</summary>
    public IEnumerable<Corners> Holes() => Seen(Targets, Margin);
    public IEnumerable<Corners> BrightPlaces() => Seen(Spared, 0);

    IEnumerable<Corners> Seen(List<Rect> things, float margin)
    {
        foreach (var thing in things)
            if (thing.Object.InUse) yield return thing.SeenOn(Object).Grown(margin);
    }

    internal bool HasHoleAt(Vector3 local)
    {
        foreach (var hole in Holes()) if (hole.Holds(local)) return true;
        return false;
    }
}
