namespace Brinewake.Core.Profile;

/// <summary>
/// Waits by the server's clock: no pause stops it, it holds for weeks, and a device that slept through the moment answers when it wakes.
/// Starting it again forgets the former wait.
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
