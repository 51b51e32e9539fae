namespace Brinewake.Lobby.Widgets;

/// <summary>Starts an animation at a random point, so that copies do not move in step.</summary>
public sealed class RandomAnimationOffset : Component
{
    public required Animator animator;
    public string animation_name = "";

    protected override void OnStarted() => animator.Play(animation_name, World.Random.Effects.Value);
}
