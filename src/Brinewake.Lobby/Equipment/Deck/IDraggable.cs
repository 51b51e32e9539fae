namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>Something that the tutorial may ask the player to drag. It reports the start and the end of the drag to one listener each.</summary>
public interface IDraggable
{
    void AddOnLeaveIdleStateAction(Action action);
    void AddOnEndDragAction(Action action);
    void RemoveOnLeaveIdleStateAction();
    void RemoveOnEndDragAction();
}
