namespace Brinewake.Program.Hosting;

/// <summary>Goes on from another day, so that a week's event can be seen before its time.</summary>
sealed class CalendarClock(DateTimeOffset start) : TimeProvider
{
    readonly TimeSpan ahead = start - System.GetUtcNow();

    public override DateTimeOffset GetUtcNow() => System.GetUtcNow() + ahead;
}
