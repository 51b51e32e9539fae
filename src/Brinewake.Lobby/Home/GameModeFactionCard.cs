namespace Brinewake.Lobby.Home;

/// <summary>The card of the faction race, only shown while it is running.</summary>
public sealed class GameModeFactionCard : GameModeTimingCardBase
{
    public required Bar progressFillImage;

    public override void Show()
    {
        if (!CheckRestriction()) return;
        var running = ShortEventsController?.GetFirstActiveEventRecord(EventType.Factions);
        Show(running, () => null);
        if (running != null) progressFillImage.Value = FactionProgressPanel.GetCurrentProgressValue(running) / 100;
    }
}
