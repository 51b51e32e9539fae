namespace Brinewake.Core.Server.Events;

public sealed class RatingChangedEvent : ServerEvent
{
    /// <summary>The change, not the new rating.</summary>
    public int Rating;
    public override ServerEventType Type => ServerEventType.Rating;
}
