/*
 * Counts rerolls of equipment; events for other templates are ignored.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class ItemsReroll() : TemplateGoal<AbstractEquipmentTemplate>(ItemsEvent.ActionType.RerollUpgradeItem);
