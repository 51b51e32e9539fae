/*
 * Fills a dialog with the header, name and text blocks that an event's template defines for its
 * announcement. Init receives the event record as Settings and builds the blocks from a template;
 * OpenEventDialog then hands the same record to ShortEventsController.
 */
namespace Brinewake.Lobby.ShortEvents;

/// <summary>Announces a new event and leads to it.</summary>
public sealed class ShortEventAnnouncementDialog : AbstractAnnouncementDialog
{
    public sealed record Settings(ShortEventsScheduleRecord eventRecord);

    readonly List<CommonDataBlock> dataBlocks = [];
    ShortEventsController eventsController = null!;
    Settings settings = null!;

    public required Image headerImage;
    public required LocalizationKey eventName;
    public required Template<CommonDataBlock> dataBlockTemplate;
    public required SceneObject dataBlockContainer;

    public ShortEventsScheduleRecord EventRecord => settings.eventRecord;
    public ShortEventTemplate Event => EventRecord.Event;

    void Construct(ShortEventsController eventsController) => this.eventsController = eventsController;

    public override void Init(object? obj, Action onInitComplete)
    {
        // Must come first, since Event and EventRecord read through settings.
        settings = (Settings)obj!;
        eventName.SetTextId(Event.NameLocalizationKey);
        headerImage.ShowIcon(Event.Announcement!.headerImage);
        ShowBlocks(Event.Announcement.content);
        base.Init(obj, onInitComplete);
    }

    void ShowBlocks(AnnouncementDataBlock[] content)
    {
        // Init may run again on the same dialog, so blocks of the previous event are removed
        // before new ones are added.
        foreach (var block in dataBlocks) block.Object.Destroy();
        dataBlocks.Clear();
        foreach (var data in content)
        {
            var block = dataBlockTemplate.Copy(dataBlockContainer);
            block.Setup(Event.AnnouncementTextPrefix + data.text, data.passBoosterParams ? BoosterValues : null, data.leftImage, data.rightImage);
            dataBlocks.Add(block);
        }
    }

    /// <summary>
    /// Null when the event has no known booster or the factory creates none; the block is then set
    /// up without parameters.
    /// </summary>
    string[]? BoosterValues =>
        BoosterTemplateList.TryGetValue(Event.BoosterId, out var booster) ? BoosterFactory.Create(booster)?.GetBoosterValues() : null;

    /// <summary>The event's own dialog opens after this one.</summary>
    public void OpenEventDialog()
    {
        // Queued before this dialog starts to close, so the event's dialog can follow it.
        eventsController.OpenEventDialog(EventRecord, putInStack: true);
        TryToDeactivate();
    }
}
