namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>A trigger that knows which objects the player has to use.</summary>
public interface IHighlightStepTrigger
{
    IEnumerable<TutorialObject> GetHighlightObjects();
}
