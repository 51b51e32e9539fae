namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>Finds the cell of the player's own deck that a bubble shall stand beside.</summary>
public abstract class TutorialHintSettingsLogic : Component
{
    public abstract void Run(TutorialHint.Settings settings);
}
