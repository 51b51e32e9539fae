/*
 * Counts single captain upgrades made while the task runs.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class CaptainsUpgrade() : ItemsGoal(ItemsEvent.ActionType.UpgradeCaptain);
