/*
 * Counts upgrades of craft receipts, one per event.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class UpgradeCraftReceipt() : ItemsGoal(ItemsEvent.ActionType.UpgradeCraftReceipt);
