/*
 * Ties the ship template goal to UpgradeShip, not to UpgradeShipLevel.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class ShipsUpgrade() : TemplateGoal<ShipTemplate>(ItemsEvent.ActionType.UpgradeShip);
