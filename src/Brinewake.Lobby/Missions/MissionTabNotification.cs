namespace Brinewake.Lobby.Missions;

/// <summary>Marks the way to all tasks and achievements.</summary>
public sealed class MissionTabNotification : AbstractMissionBadge
{
    protected override int Count => CollectableRewards.OfToday + CollectableRewards.OfAchievements;
}
