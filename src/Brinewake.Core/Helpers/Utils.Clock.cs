namespace Brinewake.Core.Helpers;

/// <summary>Server time: whole seconds since 1970 in UTC. Days change at UTC midnight.</summary>
public static partial class Utils
{
    public const int SECONDS_IN_DAY = 86400, SECONDS_IN_HOUR = 3600, SECONDS_IN_MINUTE = 60;

    static readonly PerWorld<ServerClock> clock = new();

    /// <summary>The device's own clock; game time comes from <see cref="GetCurrentTime"/>.</summary>
    public static TimeProvider DeviceClock { get => clock.Value.Device; set => clock.Value.Device = value; }

    /// <param name="serverTimestamp">0 for the device's time.</param>
    public static void UpdateTimeDiff(long serverTimestamp) => clock.Value.Set(serverTimestamp);

    /// <summary>0 until the first server time has arrived.</summary>
    public static long GetCurrentTime() => clock.Value.Now;
    public static DateTime GetCurrentDate() => GetDate(GetCurrentTime());
    public static long GetCurrentDay() => GetCurrentTime() / SECONDS_IN_DAY;

    public static DateTime GetDate(long timestamp) => DateTime.UnixEpoch.AddSeconds(timestamp);
    public static long GetTime(DateTime time) => GetTime(time - DateTime.UnixEpoch);
    public static long GetTime(TimeSpan time) => time.Ticks / TimeSpan.TicksPerSecond;
    public static long GetTime(float seconds) => (long)Math.Round(seconds * 1000d) / 1000;
    public static float GetSeconds(int seconds) => seconds;

    /// <summary>Never negative.</summary>
    public static long GetTimeLeft(long targetTime) => Math.Max(0, targetTime - GetCurrentTime());
    public static long GetTimeLeft(DateTime targetDate) => GetTimeLeft(GetTime(targetDate));
    public static long GetNextDayTimeLeft() => SECONDS_IN_DAY - GetCurrentTime() % SECONDS_IN_DAY;

    /// <summary>0 is Monday.</summary>
    public static int GetCurrentDayOfWeekIndex() => ((int)GetCurrentDate().DayOfWeek + 6) % 7;
    public static int GetNextDayOfWeekIndex() => (GetCurrentDayOfWeekIndex() + 1) % 7;
}
