/*
 * Counts unlocked craft receipts, one per event.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class UnlockCraftReceipt() : ItemsGoal(ItemsEvent.ActionType.UnlockCraftReceipt);
