namespace Brinewake.Core.Services;

/// <summary>Runs the watchdog while third-party code may block the game: when services start and advertisements are shown.</summary>
public sealed class AnrSupervisor(IWatchdog watchdog)
{
    bool isActive = true;

    public void SetActive(bool value) => isActive = value;
    public void SetTimeoutDurationAndCheckInterval(int timeoutCheckDuration, int checkInterval) =>
        watchdog.SetDurationAndCheckInterval(timeoutCheckDuration, checkInterval);

    public void Start()
    {
        if (!isActive) return;
        World.Current.Log.Info("ANRSupervisor: Starting ANR supervisor");
        watchdog.Start();
    }

    public void Stop()
    {
        if (!isActive) return;
        World.Current.Log.Info("ANRSupervisor: Stopping ANR supervisor");
        watchdog.Stop();
    }

    /// <summary>Blocks the game to test whether the watchdog notices it.</summary>
    public void CheatGenerateAnr()
    {
        if (!isActive) return;
        watchdog.Start();
        watchdog.GenerateANROnMainThreadTEST();
    }

    /// <summary>Returns an action that stops the watchdog before running the given one.</summary>
    public Action StopBefore(Action? next) => () =>
    {
        Stop();
        next?.Invoke();
    };
}
