/*
 * Counts dismantled items, one per event, whatever they bring in.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class SellItems() : ItemsGoal(ItemsEvent.ActionType.DismantleItem);
