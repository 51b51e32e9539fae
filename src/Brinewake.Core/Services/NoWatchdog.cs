namespace Brinewake.Core.Services;

/// <summary>For a game that nobody sees.</summary>
public sealed class NoWatchdog : IWatchdog
{
    public void SetDurationAndCheckInterval(int duration, int interval) { }
    public void Start() { }
    public void Stop() { }
    public void GenerateANROnMainThreadTEST() { }
}
