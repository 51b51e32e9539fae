/*
 * Has a hint's conditions checked again whenever the lobby reports a changed screen.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class ScreenChangedEventTrigger : HintTriggerBase
{
    protected override void Subscribe() => this.Listen(LobbyEvents.ScreenChanged, onTrigger);
}
