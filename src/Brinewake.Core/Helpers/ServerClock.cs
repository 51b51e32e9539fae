namespace Brinewake.Core.Helpers;

/// <summary>The last server time, continued by a stopwatch, so that changing the device's clock has no effect.</summary>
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
