/*
 * Ties the items goal to UnlockCraftReceipt, separate from receipt upgrades.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class UnlockCraftReceipt() : ItemsGoal(ItemsEvent.ActionType.UnlockCraftReceipt);
