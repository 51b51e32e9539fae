/*
 * Keeps each started SessionTimer once and drops it in the first frame that finds it ended or
 * cancelled.
 */
namespace Brinewake.Core.Profile;

/// <summary>Checks all running timers once per frame.</summary>
public sealed class SessionTimers : SingletonAutoCreateBehaviour<SessionTimers>
{
    readonly List<SessionTimer> watched = [];

    internal void Watch(SessionTimer timer)
    {
        if (!watched.Contains(timer)) watched.Add(timer);
    }

    protected override void OnFrame(float seconds)
    {
        // Runs backwards because removal shifts later entries, and a callback may append new
        // timers.
        for (var i = watched.Count - 1; i >= 0; i--)
        {
            watched[i].Check();
            if (!watched[i].IsRunning) watched.RemoveAt(i);
        }
    }
}
