namespace Brinewake.Engine.Interface;

/// <summary>
/// The parts of its object come in from the edges they stand at whenever it appears. Only the drawing shows that; all is in its place at once.
/// </summary>
public sealed class Arrival : Widget
{
    public double Since { get; private set; }
    protected internal override void OnEnabled() => Since = World.RealTime;
}
