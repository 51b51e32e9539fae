namespace Brinewake.Engine.Space;

/// <summary>The path its object has taken, fading with age.</summary>
public sealed class Trail : Component
{
    readonly Queue<(Vector3 Place, double Time)> places = new();

    public Colour Colour { get; set; } = Colour.White;
    public float Width { get; set; } = 0.1f;
    public float Seconds { get; set; } = 0.5f;
    /// <summary>If false, no new points are added while the rest fades.</summary>
    public bool Growing { get; set; } = true;
    /// <summary>From the oldest place to the newest.</summary>
    public IReadOnlyCollection<(Vector3 Place, double Time)> Places => places;

    protected internal override void OnEnabled() => places.Clear();

    protected internal override void OnLateFrame(float seconds)
    {
        while (places.TryPeek(out var oldest) && World.Time - oldest.Time > Seconds) places.Dequeue();
        // In a pause no place gets old, so the trail would grow with every frame.
        if (Growing && seconds > 0) places.Enqueue((Object.WorldPosition, World.Time));
    }
}
