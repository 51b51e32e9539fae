namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Called by a figure's clip when it has gone.</summary>
public sealed class AnimationEndBehaviour : Component
{
    public void OnGone() => GlobalEventManager.SendEvent(GlobalEvents.OnTutorialAnimationEnd);
}
