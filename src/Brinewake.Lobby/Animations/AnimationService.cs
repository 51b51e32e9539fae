/*
 * Plays the animator's first clip and tells the caller when it has ended.
 */
namespace Brinewake.Lobby.Animations;

/// <summary>Plays one animation and reports its end.</summary>
public sealed class AnimationService : Component
{
    Action? onAnimationEnd;

    public required Animator anim;

    public bool IsDone { get; private set; } = true;

    protected override void OnCreated() => anim.Ended += AnimationEnd;

    public void Play(Action? onAnimationEnd = null)
    {
        this.onAnimationEnd = onAnimationEnd;
        IsDone = false;
        anim.Play(anim.Clips[0].Name);
        // Shows the clip's start in this frame already.
        anim.Object.Get<ClipMotion>()?.Apply();
    }

    public void AnimationEnd()
    {
        // Without a preceding Play, or at a second call, there is nothing to report.
        if (IsDone) return;
        IsDone = true;
        Once.Call(ref onAnimationEnd);
    }
}
