namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>A target to which the tutorial may ask the player to drag something. It reports itself and the dropped object to one listener.</summary>
public interface IDroppable
{
    void SetCustomOnDropAction(Action<SceneObject, SceneObject?> action);
    void RemoveCustomOnDropAction();
}
