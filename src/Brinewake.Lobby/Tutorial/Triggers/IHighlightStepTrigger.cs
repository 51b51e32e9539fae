namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>A trigger that knows what the player has to touch.</summary>
public interface IHighlightStepTrigger
{
    IEnumerable<TutorialObject> GetHighlightObjects();
}
