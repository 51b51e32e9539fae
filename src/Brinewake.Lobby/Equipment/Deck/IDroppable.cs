namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>
/// Somewhere the tutorial may ask the player to drag a thing to: it tells of itself and of what has been let go there. One listener.
/// </summary>
public interface IDroppable
{
    void SetCustomOnDropAction(Action<SceneObject, SceneObject?> action);
    void RemoveCustomOnDropAction();
}
