namespace Brinewake.Core.Services;

/// <summary>Does nothing. Used by games without a window.</summary>
public sealed class NoWatchdog : IWatchdog
{
    public void SetDurationAndCheckInterval(int duration, int interval) { }
    public void Start() { }
    public void Stop() { }
    public void GenerateANROnMainThreadTEST() { }
}
