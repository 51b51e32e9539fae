namespace Brinewake.Lobby.ShortEvents;

/// <summary>A dialog for an event, which closes when the event ends.</summary>
public abstract class AbstractEventDialog : WindowDialog
{
    Routine? ending;

    public required Widgets.Timer timer;

    public ShortEventsScheduleRecord EventRecord { get; protected set; } = null!;
    public ShortEventTemplate Event => EventRecord.Event;
    /// <summary>False if a reward follows, which announces the end itself.</summary>
    protected virtual bool SaysGoodbye => true;

    public override void Activate()
    {
        base.Activate();
        timer.StartTimer(EventRecord.EndDate, Utils.FormatTimeForShortEvent);
        ending?.Stop();
        ending = Run(CloseAtEnd());
    }

    IEnumerator<Wait> CloseAtEnd()
    {
        yield return Wait.ForMoment(EventRecord.EndDate);
        if (SaysGoodbye) PopupFadeMessage?.Show("short_event_over_" + Event.name);
        End();
    }
}
