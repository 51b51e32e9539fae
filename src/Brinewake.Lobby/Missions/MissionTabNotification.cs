namespace Brinewake.Lobby.Missions;

/// <summary>A badge for all tasks and achievements.</summary>
public sealed class MissionTabNotification : AbstractMissionBadge
{
    protected override int Count => CollectableRewards.OfToday + CollectableRewards.OfAchievements;
}
