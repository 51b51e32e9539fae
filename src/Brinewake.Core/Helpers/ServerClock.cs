namespace Brinewake.Core.Helpers;

/// <summary>The server's last time, carried on by a stopwatch: turning the device's clock changes nothing.</summary>
public sealed class ServerClock
{
    long lastTimestamp, reportedAt;
    bool isSet;

    public TimeProvider Device { get; set; } = new WorldTime(World.Current);

    public long Now => isSet ? lastTimestamp + (long)Device.GetElapsedTime(reportedAt).TotalSeconds : 0;

    public void Set(long serverTimestamp)
    {
        lastTimestamp = serverTimestamp == 0 ? Device.GetUtcNow().ToUnixTimeSeconds() : serverTimestamp;
        reportedAt = Device.GetTimestamp();
        isSet = true;
    }
}
