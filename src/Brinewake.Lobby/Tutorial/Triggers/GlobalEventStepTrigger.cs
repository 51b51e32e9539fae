/*
 * Ends the step at the chosen global event. The first one disarms the trigger, so repeats do
 * nothing.
 */
namespace Brinewake.Lobby.Tutorial.Triggers;

public sealed class GlobalEventStepTrigger : BaseTutorialStepTrigger
{
    public GlobalEvents @event;

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        Hear(@event, () => Fire());
    }
}
