namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Called by a figure's clip when it has arrived and waits.</summary>
public sealed class EnterIdleBehaviour : Component
{
    public void OnArrived() => GlobalEventManager.SendEvent(GlobalEvents.OnTutorialAnimationIdle);
}
