namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>Chooses the anchor of a hint at runtime, such as a certain cell of the player's deck.</summary>
public abstract class TutorialHintSettingsLogic : Component
{
    public abstract void Run(TutorialHint.Settings settings);
}
