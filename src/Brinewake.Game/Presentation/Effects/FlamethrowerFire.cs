namespace Brinewake.Presentation.Effects;

/// <summary>The flame of a fire siphon: it decides when its attack lands.</summary>
public sealed class FlamethrowerFire : Component
{
    public event Action? onTargetReached;
    public event Action? onHitFinalTarget;

    public void Stop() { }
}
