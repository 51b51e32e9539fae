/*
 * Counts level upgrades of ships, separate from those in ShipsUpgrade.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class ShipLevelUpgrade() : TemplateGoal<ShipTemplate>(ItemsEvent.ActionType.UpgradeShipLevel);
