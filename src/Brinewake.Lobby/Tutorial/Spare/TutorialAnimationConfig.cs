namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>A character with his animations. The clip "Exit" makes him leave.</summary>
public sealed class TutorialAnimationConfig : Component
{
    public Animator? animator;
    public required TutorialAnimationAnchor anchor;
}
