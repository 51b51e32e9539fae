namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Called by a character's animation clip when he has arrived.</summary>
public sealed class EnterIdleBehaviour : Component
{
    public void OnArrived() => GlobalEventManager.SendEvent(GlobalEvents.OnTutorialAnimationIdle);
}
