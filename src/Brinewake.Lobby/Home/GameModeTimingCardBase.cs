namespace Brinewake.Lobby.Home;

/// <summary>The card of a mode that is not always available. In between, it shows when the next event begins.</summary>
public abstract class GameModeTimingCardBase : GameModeCard
{
    public required LocalizationKey cardTitleText;
    public required Widgets.Timer endTimer, startTimer;

    protected ShortEventsController? ShortEventsController { get; private set; }
    protected ShortEventsScheduleRecord? eventRecordTemplate { get; private set; }
    protected bool eventIsActive { get; private set; }

    void Construct(ShortEventsController? shortEventsController) => ShortEventsController = shortEventsController;

    /// <summary>Shows the running event, or else the next one.</summary>
    protected void Show(ShortEventsScheduleRecord? running, Func<ShortEventsScheduleRecord?> next)
    {
        eventIsActive = running != null;
        eventRecordTemplate = running ?? next();
        info.Active = mainButton.Interactable = eventIsActive;
        startTimer.Object.Active = !eventIsActive && eventRecordTemplate != null;
        SetIconGrayscale(!eventIsActive);
        SetNotification(eventIsActive && NewEntitiesService.IsTemplateNew(TemplateNotificationType.GameMode, eventRecordTemplate!.id));
        if (eventRecordTemplate == null) return;
        cardTitleText.SetTextId(eventRecordTemplate.Event.NameLocalizationKey);
        if (eventIsActive) endTimer.StartTimer(eventRecordTemplate.EndDate, Utils.FormatTimeForShortEvent);
        else startTimer.StartTimer(eventRecordTemplate.BeginDate, Utils.FormatTimeForShortEvent);
    }

    public override void OnClick()
    {
        if (!eventIsActive) return;
        SetNotification(false);
        // On the stack it comes before any news that wait for this dialog to close.
        ShortEventsController?.OpenEventDialog(eventRecordTemplate!, putInStack: true);
        DialogController.CloseCurrentDialog();
    }
}
