/*
 * Shows one event's icon, name, remaining time and progress, and opens the event's dialog on a
 * click. ShortEventsPanel creates the card and calls Init, which stores the record that everything
 * else reads. ShowState then refreshes the parts that change, both through KeepShowing and when
 * the panel asks for it.
 */
namespace Brinewake.Lobby.ShortEvents;

/// <summary>A running event on the home screen.</summary>
public sealed class ShortEventCard : Component
{
    ShortEventsController eventsController = null!;
    ShortEventsScheduleRecord? eventRecordTemplate;

    public required Image icon;
    public required Widgets.Timer timer;
    public required LocalizationKey nameKey;
    public required Text state;
    public required SceneObject notification;
    /// <summary>The target of flying event points.</summary>
    public required TopDataPanel.ResourceContainer resourceContainer;

    public bool IsInited => eventRecordTemplate != null;
    public string EventRecordId => eventRecordTemplate?.id ?? "";

    void Construct(ShortEventsController eventsController) => this.eventsController = eventsController;

    /// <summary>
    /// The card can be enabled before Init has run, which is why ShowState tolerates a missing
    /// record.
    /// </summary>
    protected override void OnEnabled() => this.KeepShowing(ShowState);

    public void Init(ShortEventsScheduleRecord record)
    {
        eventRecordTemplate = record;
        nameKey.SetTextId(record.Event.NameLocalizationKey);
        icon.ShowIcon(record.Event.Icon, SpriteFactory.TYPE_SHORT_EVENTS);
        timer.StartTimer(record.EndDate, Utils.FormatTimeForShortEvent);
        ShowState();
    }

    public void ShowState()
    {
        if (eventRecordTemplate is not { } record) return;
        notification.Active = NewEntitiesService.IsTemplateNew(TemplateNotificationType.GameMode, record.id);
        // Progress left over from another event is not shown, because the stored id must match
        // this record. A started raid with 2 of 5 builds beaten reads "2 / 5"; an unstarted raid
        // or an unchosen faction gives an empty text. Other events show 0 points when nothing is
        // stored.
        state.Value = record.Event.Type switch
        {
            EventType.Raid => UserProfile.Instance.raidData is { isStarted: true } raid && raid.raidRecordId == record.id
                ? $"{raid.enemyDefeatedCount} / {EquipmentTemplateList.Instance.GetRaidBuilds(raid.raidLevel).Count}" : "",
            EventType.Factions =>
                UserProfile.Instance.factionData is { factionId.Length: > 0 } side && side.eventId == record.id ? Points(side.points) : "",
            _ => Points(UserProfile.GetShortEventData(record.id)?.points ?? 0),
        };
    }

    static string Points(int count) => string.Format(Localization.Instance.Get("short_event_points"), Numerals.Set(count));

    /// <summary>
    /// Needs Init to have run, as the record is passed on without a check.
    /// </summary>
    public void OnClick() => eventsController.OpenEventDialog(eventRecordTemplate!);
}
