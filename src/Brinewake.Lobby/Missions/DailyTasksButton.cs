/*
 * Shows today's collectable tasks and chests as one number.
 */
namespace Brinewake.Lobby.Missions;

public sealed class DailyTasksButton : AbstractMissionBadge
{
    protected override int Count => CollectableRewards.OfToday;
}
