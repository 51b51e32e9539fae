namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>A figure with its movements: the clip "Exit" leads it away.</summary>
public sealed class TutorialAnimationConfig : Component
{
    public Animator? animator;
    public required TutorialAnimationAnchor anchor;
}
