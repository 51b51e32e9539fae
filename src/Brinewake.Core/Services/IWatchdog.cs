namespace Brinewake.Core.Services;

/// <summary>Notices when the game does not respond for too long.</summary>
public interface IWatchdog
{
    void SetDurationAndCheckInterval(int duration, int interval);
    void Start();
    void Stop();
}
