/*
 * Ties the items goal to UpgradeCraftReceipt, separate from unlocking receipts.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class UpgradeCraftReceipt() : ItemsGoal(ItemsEvent.ActionType.UpgradeCraftReceipt);
