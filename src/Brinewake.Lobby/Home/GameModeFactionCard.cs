namespace Brinewake.Lobby.Home;

/// <summary>The race of two factions. It is there only while they race.</summary>
public sealed class GameModeFactionCard : GameModeTimingCardBase
{
    public required Bar progressFillImage;

    public override void Init()
    {
        if (!CheckRestriction()) return;
        var running = ShortEventsController?.GetFirstActiveEventRecord(EventType.Factions);
        Show(running, () => null);
        if (running != null) progressFillImage.Value = FactionProgressPanel.GetCurrentProgressValue(running) / 100;
    }
}
