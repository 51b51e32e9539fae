/*
 * Ends the step at the chosen lobby event, heard from Init on, before OnStart.
 */
namespace Brinewake.Lobby.Tutorial.Triggers;

public sealed class LobbyEventStepTrigger : BaseTutorialStepTrigger
{
    public LobbyEvents @event;

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        Hear(@event, () => Fire());
    }
}
