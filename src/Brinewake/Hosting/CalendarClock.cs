namespace Brinewake.Program.Hosting;

/// <summary>A clock that starts on another date, for example to try out a future event.</summary>
sealed class CalendarClock(DateTimeOffset start) : TimeProvider
{
    readonly TimeSpan ahead = start - System.GetUtcNow();

    public override DateTimeOffset GetUtcNow() => System.GetUtcNow() + ahead;
}
