namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>Something the tutorial may ask the player to drag: it hears when that begins and ends. One listener each.</summary>
public interface IDraggable
{
    void AddOnLeaveIdleStateAction(Action action);
    void AddOnEndDragAction(Action action);
    void RemoveOnLeaveIdleStateAction();
    void RemoveOnEndDragAction();
}
