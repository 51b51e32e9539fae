namespace Brinewake.Lobby.ShortEvents;

/// <summary>Knows which short events run.</summary>
public sealed partial class ShortEventsController : Component, ISceneService
{
    public IReadOnlyList<ShortEventsScheduleRecord>? ActiveEvents => null;

    public ShortEventsScheduleRecord? GetFirstActiveEventRecord(EventType type) => ActiveEvents?.FirstOrDefault(record => record.Event.Type == type);
    public void OpenEventDialog(ShortEventsScheduleRecord record, bool putInStack = false) { }
}
