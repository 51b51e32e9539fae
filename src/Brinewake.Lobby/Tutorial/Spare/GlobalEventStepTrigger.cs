/*
 * Ends the step at the chosen global event; Init already listens, before OnStart.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class GlobalEventStepTrigger : BaseTutorialStepTrigger
{
    public GlobalEvents @event;

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        Hear(@event, () => Fire());
    }
}
