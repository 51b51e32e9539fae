/*
 * Starts a clip and lets a routine wait until it is done. Play and PlayWithoutWaiting clear done,
 * and InternalDone sets it again, called by the animator at the end or by an event inside the
 * clip; RewindToEnd sets it at once.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>Plays clips of its object's animator and reports when they have ended.</summary>
public class DebriefingAnimation : Component
{
    Animator animator = null!;
    bool done = true;

    protected override void OnCreated()
    {
        animator = Object.Get<Animator>()!;
        animator.Ended += InternalDone;
    }

    /// <summary>Clips can call this before their end.</summary>
    public void InternalDone() => done = true;

    /// <param name="clipName">Empty for the first clip.</param>
    public float GetLength(string clipName = "")
    {
        var clip = Find(clipName);
        // A clip of 1.2 seconds with an InternalDone event at 0.8 counts as 0.8, the time at which
        // Play stops waiting.
        return clip.Events.Find(happening => happening.Call.Method == nameof(InternalDone))?.At ?? clip.Length;
    }

    Clip Find(string clipName) =>
        clipName.Length == 0 ? animator.Clips[0]
            : animator.Clips.Find(clip => clip.Name == clipName) ?? throw new ArgumentException($"{Object} has no clip '{clipName}'");

    public IEnumerator<Wait> Play(string clipName = "")
    {
        PlayWithoutWaiting(clipName);
        // An object no longer in use ends the wait too.
        yield return Wait.Until(() => done || !Object.InUse);
    }

    public void PlayWithoutWaiting(string clipName = "")
    {
        done = false;
        Start(clipName, 0);
    }

    public virtual void RewindToEnd(string clipName = "")
    {
        Start(clipName, 1);
        done = true;
    }

    void Start(string clipName, float from)
    {
        animator.Play(Find(clipName).Name, from);
        Object.Get<ClipMotion>()?.Apply();
    }
}
