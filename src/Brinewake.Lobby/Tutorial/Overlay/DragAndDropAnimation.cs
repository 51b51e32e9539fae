/*
 * Repeats a hand gesture in five states: fade in, tap, move, release, fade out. UpdateWithTime
 * counts one shared timer down, and Enter sets it anew for each state. Init must supply both
 * elements before Play, which places the hand at once.
 */
namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>Shows how to drag one element to another.</summary>
public sealed class DragAndDropAnimation : AbstractGesture
{
    /// <summary>
    /// The order matters: UpdateWithTime advances by state + 1 and compares states with Move to
    /// place the hand.
    /// </summary>
    enum InternalState { FadeIn, Tap, Move, Release, FadeOut }

    Rect from = null!, to = null!;
    InternalState state;

    /// <summary>
    /// Each round starts with the first tap frame, so tapFrames must not be empty.
    /// </summary>
    public Sprite[] tapFrames = [], releaseFrames = [];
    public float moveTime = 1.1f, fadeInTime = 0.25f, fadeOutTime = 0.25f;

    public required Group fading;

    public void Init(Rect from, Rect to) => (this.from, this.to) = (from, to);

    public override void Play()
    {
        Enter(InternalState.FadeIn);
        MoveHand(from, to, 0);
        base.Play();
    }

    void Enter(InternalState next)
    {
        (state, currentFrameIndex) = (next, 0);
        // Tap and Release are timed per frame: a sampleRate of 30 gives about 0.033 seconds.
        timer = next switch
        {
            InternalState.FadeIn => fadeInTime,
            InternalState.Move => moveTime,
            InternalState.FadeOut => fadeOutTime,
            _ => 1f / sampleRate,
        };
        if (next != InternalState.FadeIn) return;
        Picture = tapFrames[0];
        fading.Alpha = 0;
    }

    public override void UpdateWithTime(float deltaTime)
    {
        timer -= deltaTime;
        switch (state)
        {
            case InternalState.FadeIn: fading.Alpha = Math.Clamp(1 - timer / fadeInTime, 0, 1); break;
            case InternalState.FadeOut: fading.Alpha = Math.Clamp(timer / fadeOutTime, 0, 1); break;
        }
        // The hand waits at the start before Move and at the target after it. With 0.55 of 1.1
        // seconds left, it is halfway.
        MoveHand(from, to, state < InternalState.Move ? 0 : state > InternalState.Move ? 1 : Math.Clamp(1 - timer / moveTime, 0, 1));
        if (timer > 0) return;
        // States without frames get an empty list, so they end as soon as their timer runs out.
        var frames = state switch { InternalState.Tap => tapFrames, InternalState.Release => releaseFrames, _ => [] };
        if (currentFrameIndex + 1 < frames.Length)
        {
            Picture = frames[++currentFrameIndex];
            timer = 1f / sampleRate;
        }
        else Enter(state == InternalState.FadeOut ? InternalState.FadeIn : state + 1);
    }
}
