namespace Brinewake.Core.Services;

/// <summary>The system under a window notices by itself when that does not respond.</summary>
public sealed class NoWatchdog : IWatchdog
{
    public void SetDurationAndCheckInterval(int duration, int interval) { }
    public void Start() { }
    public void Stop() { }
}
