/*
 * Counts single equipment upgrades made while the task runs.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class ItemsUpgrade() : TemplateGoal<AbstractEquipmentTemplate>(ItemsEvent.ActionType.UpgradeItem);
