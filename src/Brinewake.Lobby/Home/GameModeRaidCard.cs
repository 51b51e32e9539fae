/*
 * Shows how many enemies of the running raid are defeated, or when the next raid begins. The base
 * class draws everything that depends on time.
 */
namespace Brinewake.Lobby.Home;

public sealed class GameModeRaidCard : GameModeTimingCardBase
{
    public required Text progressText;
    public required Bar progressFillImage;

    public override void Show()
    {
        if (!CheckRestriction()) return;
        var running = ShortEventsController?.GetFirstActiveEventRecord(EventType.Raid);
        if (running != null) ShowProgress(running);
        Show(running, ShortEventsScheduleTemplateList.GetNearestRaidEvent);
    }

    void ShowProgress(ShortEventsScheduleRecord running)
    {
        var raid = RaidDataManager.Of(running);
        // Without enemies the bar is empty, as 0 / 0f would give NaN; 3 of 12 gives 0.25.
        var (defeated, total) = (raid.EnemiesDefeatedCount, raid.EnemiesTotalCount);
        (progressText.Value, progressFillImage.Value) = ($"{defeated} / {total}", total == 0 ? 0 : defeated / (float)total);
    }
}
