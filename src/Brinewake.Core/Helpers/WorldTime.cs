namespace Brinewake.Core.Helpers;

/// <summary>A device clock that only advances with the game's frames, so that runs without a window are repeatable.</summary>
public sealed class WorldTime(World world) : TimeProvider
{
    public static readonly DateTimeOffset Start = new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset GetUtcNow() => Start.AddSeconds(world.RealTime);
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => (long)Math.Round(world.RealTime * TimeSpan.TicksPerSecond);
}
