namespace Brinewake.Lobby.ShortEvents;

/// <summary>A dialog about one event, which ends with it.</summary>
public abstract class AbstractEventDialog : AbstractDialog
{
    Routine? ending;

    public required Widgets.Timer timer;

    public ShortEventsScheduleRecord EventRecord { get; protected set; } = null!;
    public ShortEventTemplate Event => EventRecord.Event;
    /// <summary>Otherwise a reward follows, and says so itself.</summary>
    protected virtual bool SaysGoodbye => true;

    public override void Activate()
    {
        base.Activate();
        timer.StartTimer(EventRecord.EndDate, Utils.FormatTimeForShortEvent);
        ending?.Stop();
        ending = Run(CloseAtEnd());
    }

    /// <summary>One that lies above it is closed first.</summary>
    IEnumerator<Wait> CloseAtEnd()
    {
        yield return Wait.Until(() => Utils.GetTimeLeft(EventRecord.EndDate) == 0 && DialogController is { IsDialogExpected: false } dialogs
            && dialogs.CurrentDialog == this);
        if (SaysGoodbye) PopupFadeMessage?.Show("short_event_over_" + Event.name);
        TryToDeactivate();
    }
}
