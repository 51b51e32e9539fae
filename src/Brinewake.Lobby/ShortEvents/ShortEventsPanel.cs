/*
 * Keeps one card per running event that the player may see. While the panel is enabled,
 * UpdateCards compares the cards with the controller's ActiveEvents, removes those whose event is
 * over and adds the missing ones. ShowPoints refreshes the existing cards without changing which
 * are there.
 */
namespace Brinewake.Lobby.ShortEvents;

/// <summary>Cards for the running events on the home screen.</summary>
public sealed class ShortEventsPanel : Component
{
    readonly List<ShortEventCard> eventCards = [];
    ShortEventsController? shortEventsController;

    public required SceneObject eventsCardContainer;
    public required Template<ShortEventCard> eventCardTemplate, raidCardTemplate, factionsCardTemplate;
    /// <summary>
    /// The flight target only while there are no cards; otherwise the first card's own container is
    /// used.
    /// </summary>
    public required TopDataPanel.ResourceContainer resourceContainer;

    /// <summary>The target of flying event points.</summary>
    public TopDataPanel.ResourceContainer EndPointForResourceAnimation => eventCards.Count > 0 ? eventCards[0].resourceContainer : resourceContainer;

    void Construct(ShortEventsController? shortEventsController) => this.shortEventsController = shortEventsController;

    protected override void OnEnabled()
    {
        if (shortEventsController != null) this.KeepShowing(UpdateCards);
    }

    public void ShowPoints() => eventCards.ForEach(card => card.ShowState());

    void UpdateCards()
    {
        // FindAll returns a separate list, so cards can be removed from eventCards inside the
        // loop.
        foreach (var over in eventCards.FindAll(card => !shortEventsController!.IsEventActive(card.EventRecordId)))
        {
            over.Object.Destroy();
            eventCards.Remove(over);
        }
        foreach (var record in shortEventsController!.ActiveEvents ?? [])
        {
            // Skips raids that are still locked for the player and events that already have a
            // card, which makes repeated calls harmless.
            if (!ShortEventsController.IsOpen(record) || eventCards.Exists(card => card.EventRecordId == record.id)) continue;
            var card = TemplateOf(record.Event.Type).Copy(eventsCardContainer);
            card.Init(record);
            eventCards.Add(card);
        }
    }

    Template<ShortEventCard> TemplateOf(EventType type) => type switch
    {
        EventType.Factions => factionsCardTemplate,
        EventType.Raid => raidCardTemplate,
        _ => eventCardTemplate,
    };
}
