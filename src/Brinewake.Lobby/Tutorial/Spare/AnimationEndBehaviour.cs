namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Called by a character's animation clip when he has left.</summary>
public sealed class AnimationEndBehaviour : Component
{
    public void OnGone() => GlobalEventManager.SendEvent(GlobalEvents.OnTutorialAnimationEnd);
}
