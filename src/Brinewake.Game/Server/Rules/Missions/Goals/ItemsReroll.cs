/*
 * Ties the equipment template goal to RerollUpgradeItem, separate from ordinary upgrades.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class ItemsReroll() : TemplateGoal<AbstractEquipmentTemplate>(ItemsEvent.ActionType.RerollUpgradeItem);
