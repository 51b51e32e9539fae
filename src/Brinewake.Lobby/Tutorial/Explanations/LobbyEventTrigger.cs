/*
 * Has a hint's conditions checked again after the lobby event chosen here.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class LobbyEventTrigger : HintTriggerBase
{
    public LobbyEvents @event;

    protected override void Subscribe() => this.Listen(@event, onTrigger);
}
