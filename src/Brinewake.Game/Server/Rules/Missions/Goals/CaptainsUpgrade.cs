/*
 * Ties the items goal to UpgradeCaptain events; CaptainsUpgradeTotal reads levels instead.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class CaptainsUpgrade() : ItemsGoal(ItemsEvent.ActionType.UpgradeCaptain);
