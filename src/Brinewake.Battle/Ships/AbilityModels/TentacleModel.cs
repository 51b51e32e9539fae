/*
 * Runs one attack as a routine that switches animations and waits for the rise and the strike to
 * end, with optional random pauses after each. Play hides the model, stops a routine still under
 * way and starts a new one, so a repeated call begins again from the first delay.
 */
namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>Rises from the sea, waits, strikes and submerges again.</summary>
public sealed class TentacleModel : Component
{
    public enum State { Idle, Appear, Hide, Attack }
    public enum AttackType { Left, Center, Right }

    public required Animator animator;
    /// <summary>Minimum and maximum delay before each movement; "0 0" for none.</summary>
    public Vector2 appearDelay, attackDelay, hideDelay;
    public AttackType attackType;
    Routine? playing;
    IAudioService? audioPlayer;
    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    public State CurrentState { get; private set; } = State.Hide;
    /// <summary>
    /// Having no animation counts as ended, so a wait on it cannot hold up the routine.
    /// </summary>
    bool AnimationEnded => animator.Current == null || animator.At >= animator.Current.Length;

    public void ChangeState(State state)
    {
        if (state == CurrentState) return;
        CurrentState = state;
        animator.Show(state.ToString(), state == State.Attack ? (int)attackType : 0);
    }

    /// <summary>Hides the tentacle at once, without an animation.</summary>
    public void Reset()
    {
        // Set without showing the animation, so that the next change to Appear differs from the
        // current state and is not ignored.
        CurrentState = State.Hide;
        animator.Object.Active = false;
    }

    /// <summary>Called by the animation when the blow lands.</summary>
    public void OnStrike() => audioPlayer?.Play("cannon_crush", Object.WorldPosition);

    public void Play()
    {
        Reset();
        playing?.Stop();
        playing = Run(PlayRoutine());
    }

    IEnumerator<Wait> PlayRoutine()
    {
        if (appearDelay != Vector2.Zero) yield return Pause(appearDelay);
        animator.Object.Active = true;
        ChangeState(State.Appear);
        yield return Wait.Until(() => AnimationEnded);
        // Without a delay Idle is skipped, and the strike follows directly on the rise.
        if (attackDelay != Vector2.Zero)
        {
            ChangeState(State.Idle);
            yield return Pause(attackDelay);
        }
        ChangeState(State.Attack);
        yield return Wait.Until(() => AnimationEnded);
        if (hideDelay != Vector2.Zero)
        {
            ChangeState(State.Idle);
            yield return Pause(hideDelay);
        }
        // The routine does not wait for this animation and leaves the object active; Reset
        // switches it off.
        ChangeState(State.Hide);
    }

    Wait Pause(Vector2 range) => Wait.Seconds(World.Random.Effects.Range(range.X, range.Y));
}
