namespace Brinewake.Lobby.Missions;

/// <summary>A badge for daily tasks.</summary>
public sealed class DailyTasksButton : AbstractMissionBadge
{
    protected override int Count => CollectableRewards.OfToday;
}
