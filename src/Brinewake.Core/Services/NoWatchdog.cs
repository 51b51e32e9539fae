namespace Brinewake.Core.Services;

/// <summary>Does nothing: desktop systems detect windows that do not respond by themselves.</summary>
public sealed class NoWatchdog : IWatchdog
{
    public void SetDurationAndCheckInterval(int duration, int interval) { }
    public void Start() { }
    public void Stop() { }
}
