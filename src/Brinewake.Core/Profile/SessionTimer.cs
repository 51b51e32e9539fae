namespace Brinewake.Core.Profile;

/// <summary>
/// A timer on the server's clock: it runs during pauses and for weeks, and fires on waking if the device slept through its end. Starting it again
/// replaces the previous wait.
/// </summary>
public sealed class SessionTimer
{
    long due;
    Action? ended;

    public bool IsRunning => ended != null;

    public void Start(long seconds, Action onEnd)
    {
        (due, ended) = (Utils.GetCurrentTime() + seconds, onEnd);
        SessionTimers.Instance.Watch(this);
    }

    public void Cancel() => ended = null;

    internal void Check()
    {
        if (ended is not { } end || Utils.GetCurrentTime() < due) return;
        ended = null;
        end();
    }
}
