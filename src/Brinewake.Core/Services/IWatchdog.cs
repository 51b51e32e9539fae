namespace Brinewake.Core.Services;

/// <summary>Detects when the game stops responding for too long.</summary>
public interface IWatchdog
{
    void SetDurationAndCheckInterval(int duration, int interval);
    void Start();
    void Stop();
    /// <summary>Blocks the main thread for longer than allowed, as a test.</summary>
    void GenerateANROnMainThreadTEST();
}
