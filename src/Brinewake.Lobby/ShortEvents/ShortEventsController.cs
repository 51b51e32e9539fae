namespace Brinewake.Lobby.ShortEvents;

/// <summary>Knows which events run. It asks the rules service when the lobby opens, and whenever one ends or the next begins.</summary>
public sealed partial class ShortEventsController : Component, ISceneService
{
    DialogController dialogController = null!;
    InformationController? informationController;
    ShortEventsScheduleRecord[]? activeEvents;
    Routine? updateEventsTimer;
    /// <summary>The player has not come so far. The events are followed all the same.</summary>
    bool functionLocked;
    /// <summary>What an event has won comes before any news of the next.</summary>
    bool isPaying;

    /// <summary>Others events run, or they have just opened to the player.</summary>
    public event Action? onEventsUpdated;

    void Construct(DialogController dialogController, InformationController? informationController) =>
        (this.dialogController, this.informationController) = (dialogController, informationController);

    protected override void OnCreated()
    {
        informationController?.RegisterProvider(this);
        functionLocked = !UserProfile.HasFunction(Functions.ShortEvent);
        this.Listen(GlobalEvents.PlayerFunctionsChanged, CheckFunction);
        // A battle belongs to the event in which it began. The service would forget it.
        this.Listen(LobbyEvents.BattleReadyToStart, () => updateEventsTimer?.Stop());
        if (UserProfile.Instance != null) AskForEvents();
    }

    protected override void OnDestroyed() => informationController?.UnregisterProvider(this);

    /// <summary>None before the first answer.</summary>
    public IReadOnlyList<ShortEventsScheduleRecord>? ActiveEvents => functionLocked ? null : activeEvents;
    public bool HasActiveEvents => ActiveEvents != null;
    public bool IsEventActive(string recordId) => GetActiveEventRecord(recordId) != null;
    public ShortEventsScheduleRecord? GetActiveEventRecord(string recordId) => ActiveEvents?.FirstOrDefault(record => record.id == recordId);
    public ShortEventsScheduleRecord? GetFirstActiveEventRecord(EventType type) => ActiveEvents?.FirstOrDefault(record => record.Event.Type == type);

    void CheckFunction()
    {
        if (!functionLocked) return;
        functionLocked = !UserProfile.HasFunction(Functions.ShortEvent);
        if (!functionLocked) onEventsUpdated?.Invoke();
    }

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
        onEventsUpdated?.Invoke();
        isPaying = PayRaid() | PayFaction();
        if (!isPaying) informationController?.ForceProviderCheck(this);
    }

    static DateTime? NextChange(ShortEventsScheduleRecord[] running) =>
        running.Length > 0 ? running.Min(record => record.EndDate) : ShortEventsScheduleTemplateList.GetNearestEvent()?.BeginDate;

    /// <summary>By the server's clock: the device may sleep for days.</summary>
    IEnumerator<Wait> AskAgainAt(DateTime date)
    {
        yield return Wait.Until(() => Utils.GetTimeLeft(date) == 0);
        AskForEvents();
    }

    /// <param name="putInStack">It opens when the current dialog has closed.</param>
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
