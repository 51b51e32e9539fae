namespace Brinewake.Lobby.Missions;

/// <summary>Marks the way to the daily tasks.</summary>
public sealed class DailyTasksButton : AbstractMissionBadge
{
    protected override int Count => CollectableRewards.OfToday;
}
