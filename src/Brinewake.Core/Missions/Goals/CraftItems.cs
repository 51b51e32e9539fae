/*
 * Counts crafted items, one for each crafting event.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class CraftItems() : ItemsGoal(ItemsEvent.ActionType.CraftItem);
