/*
 * Ties the items goal to CraftItem events, not to receipt changes.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class CraftItems() : ItemsGoal(ItemsEvent.ActionType.CraftItem);
