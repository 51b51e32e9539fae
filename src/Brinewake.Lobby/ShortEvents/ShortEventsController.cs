namespace Brinewake.Lobby.ShortEvents;

/// <summary>Knows which short events run.</summary>
public sealed partial class ShortEventsController : Component, ISceneService
{
    public IReadOnlyList<ShortEventsScheduleRecord>? ActiveEvents => null;
}
