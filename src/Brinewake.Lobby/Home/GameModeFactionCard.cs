namespace Brinewake.Lobby.Home;

/// <summary>The race of two factions. It is there only while they race.</summary>
public sealed class GameModeFactionCard : GameModeTimingCardBase
{
    public override void Init()
    {
        if (CheckRestriction()) Show(ShortEventsController?.GetFirstActiveEventRecord(EventType.Factions), () => null);
    }
}
