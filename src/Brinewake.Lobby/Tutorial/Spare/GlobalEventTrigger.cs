/*
 * Registers the hint's onTrigger as listener for the chosen global event.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class GlobalEventTrigger : HintTriggerBase
{
    public GlobalEvents @event;

    protected override void Subscribe() => this.Listen(@event, onTrigger);
}
