namespace Brinewake.Engine.Interface;

/// <summary>
/// When its object appears, the parts slide in from the edges they are anchored to. This is only drawn: the layout is final at once.
/// </summary>
public sealed class Arrival : Widget
{
    /// <summary>Seconds until the parts begin to move, for example because a curtain still hides them.</summary>
    public float Delay { get; set; }
    public double Since { get; private set; }
    protected internal override void OnEnabled() => Since = World.RealTime;
}
