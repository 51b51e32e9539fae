/*
 * Listens for DismantleItem, the action that counts as selling here.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class SellItems() : ItemsGoal(ItemsEvent.ActionType.DismantleItem);
