/*
 * Counts single ship upgrades made while the task runs.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class ShipsUpgrade() : TemplateGoal<ShipTemplate>(ItemsEvent.ActionType.UpgradeShip);
