namespace Brinewake.Lobby.ShortEvents;

/// <summary>Knows which events are running. It asks the rules service when the lobby opens and whenever an event starts or ends.</summary>
public sealed partial class ShortEventsController : Component, ISceneService
{
    DialogController dialogController = null!;
    InformationController? informationController;
    ShortEventsScheduleRecord[]? activeEvents;
    Routine? updateEventsTimer;
    /// <summary>True while the reward of an ended event is on its way. Announcements wait for it.</summary>
    bool isPaying;

    void Construct(DialogController dialogController, InformationController? informationController) =>
        (this.dialogController, this.informationController) = (dialogController, informationController);

    protected override void OnCreated()
    {
        informationController?.RegisterProvider(this);
        // A battle counts for the event in which it began. Another request could make the service forget that event.
        this.Listen(LobbyEvents.BattleReadyToStart, () => updateEventsTimer?.Stop());
        if (UserProfile.Instance != null) AskForEvents();
    }

    protected override void OnDestroyed() => informationController?.UnregisterProvider(this);

    /// <summary>Null before the first answer and while events are locked for the player. They are tracked all the same.</summary>
    public IReadOnlyList<ShortEventsScheduleRecord>? ActiveEvents => UserProfile.HasFunction(Functions.ShortEvent) ? activeEvents : null;
    public bool HasActiveEvents => ActiveEvents != null;
    public bool IsEventActive(string recordId) => GetActiveEventRecord(recordId) != null;
    public ShortEventsScheduleRecord? GetActiveEventRecord(string recordId) => ActiveEvents?.FirstOrDefault(record => record.id == recordId);
    public ShortEventsScheduleRecord? GetFirstActiveEventRecord(EventType type) => ActiveEvents?.FirstOrDefault(record => record.Event.Type == type);

    void AskForEvents() => ServerConnection.GetActiveShortEvents(ids =>
    {
        if (this.Exists()) OnEventsReceived([.. ids.Select(ShortEventsScheduleTemplateList.Get).OfType<ShortEventsScheduleRecord>()]);
    });

    void OnEventsReceived(ShortEventsScheduleRecord[] records)
    {
        string[] begun = [.. records.Except(activeEvents ?? UserProfile.CurrentShortEvents ?? []).Select(record => record.id)];
        updateEventsTimer?.Stop();
        if (NextChange(records) is { } date) updateEventsTimer = Run(AskAgainAt(date));
        NewEntitiesService.AddNewTemplatesNotification(begun, TemplateNotificationType.GameMode);
        UserProfile.CurrentShortEvents = activeEvents = records;
        isPaying = PayRaid() | PayFaction();
        if (!isPaying) informationController?.ForceProviderCheck(this);
    }

    static DateTime? NextChange(ShortEventsScheduleRecord[] running) =>
        running.Length > 0 ? running.Min(record => record.EndDate) : ShortEventsScheduleTemplateList.GetNearestEvent()?.BeginDate;

    IEnumerator<Wait> AskAgainAt(DateTime date)
    {
        yield return Wait.ForMoment(date);
        AskForEvents();
    }

    /// <param name="putInStack">Whether to wait until the current dialog has closed.</param>
    public void OpenEventDialog(ShortEventsScheduleRecord record, bool putInStack = false)
    {
        if (NewEntitiesService.IsTemplateNew(TemplateNotificationType.GameMode, record.id))
            NewEntitiesService.RemoveUnseenTemplate(record.id, TemplateNotificationType.GameMode);
        DialogController.DialogStruct dialog = record.Event.Type switch
        {
            EventType.Factions => new(HasChosenSide(record) ? Dialog.FactionsProgress : Dialog.FactionsSelect, record),
            EventType.Raid => new(Dialog.Raid, record),
            _ => new(Dialog.ShortEvent, new ShortEventDialog.Settings(record)),
        };
        if (putInStack) dialogController.PutDialogInStack(dialog);
        else dialogController.OpenDialog(dialog);
    }

    static bool HasChosenSide(ShortEventsScheduleRecord record) =>
        UserProfile.Instance.factionData is { factionId.Length: > 0 } side && side.eventId == record.id;
}
