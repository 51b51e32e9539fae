namespace Brinewake.Core.Services;

/// <summary>Lets the watchdog run around work of others that may hold up the game: starting their services, showing their adverts.</summary>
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

    /// <summary>For whoever runs the watchdog meanwhile.</summary>
    public Action StopBefore(Action? next) => () =>
    {
        Stop();
        next?.Invoke();
    };
}
