/*
 * Shows the running event, a booster event before a common one, or else the nearest one in the
 * schedule. The base class sets the title, timers and badge; Show adds the points and the icon.
 */
namespace Brinewake.Lobby.Home;

/// <summary>The card of the weekly event, such as special weather.</summary>
public sealed class GameModeEventCard : GameModeTimingCardBase
{
    public required Text scoreText;
    public required Image eventImage;

    public override void Show()
    {
        if (!CheckRestriction()) return;
        var running = ShortEventsController?.GetFirstActiveEventRecord(EventType.Booster)
            ?? ShortEventsController?.GetFirstActiveEventRecord(EventType.Common);
        Show(running, ShortEventsScheduleTemplateList.GetNearestNonSpecialEvent);
        if (running != null) scoreText.Value = $"{UserProfile.GetShortEventData(running.id)?.points ?? 0}";
        // The icon may arrive late, so the callback checks that the card still exists and still
        // shows the same event.
        if (eventRecordTemplate is { Event: var shown })
            ResourcesManager.ItemsIconsFactory.GetIconAsync(shown.Icon,
                icon => { if (this.Exists() && eventRecordTemplate?.Event == shown) eventImage.Sprite = icon; }, SpriteFactory.TYPE_SHORT_EVENTS);
    }
}
