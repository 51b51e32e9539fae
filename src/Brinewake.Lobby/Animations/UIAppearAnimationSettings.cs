namespace Brinewake.Lobby.Animations;

/// <summary>The timing of an element's entry.</summary>
public sealed class UIAppearAnimationSettings
{
    public Curve animationCurve = new(new(0, 0), new(0.3f, 0.6f), new(0.6f, 0.9f), new(1, 1));
    public float duration = 0.5f;
}
