/*
 * Ties the equipment template goal to UpgradeItem events; ItemsUpgradeTotal reads levels instead.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class ItemsUpgrade() : TemplateGoal<AbstractEquipmentTemplate>(ItemsEvent.ActionType.UpgradeItem);
