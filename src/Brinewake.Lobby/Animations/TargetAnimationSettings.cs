namespace Brinewake.Lobby.Animations;

/// <summary>How a counter reacts when a flying reward reaches it.</summary>
public sealed class TargetAnimationSettings
{
    public float animationTime = 0.3f, scale = 1.3f;
    public Curve overloadAnimationCurve = new(new(0, 0), new(0.4f, 1), new(1, 0));
    public IAudioService? audioPlayer;
}
