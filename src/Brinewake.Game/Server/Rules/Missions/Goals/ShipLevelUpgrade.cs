/*
 * Ties the ship template goal to UpgradeShipLevel, not to UpgradeShip.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class ShipLevelUpgrade() : TemplateGoal<ShipTemplate>(ItemsEvent.ActionType.UpgradeShipLevel);
