/*
 * Holds for item events whose action is UpgradeCraftReceipt, without looking at template or
 * profile.
 */
namespace Brinewake.Server.Rules.Missions.Conditions;

public sealed class UpgradeCraftReceipt : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Items;
    public override bool IsMet(ItemsEvent happened) => happened.action == ItemsEvent.ActionType.UpgradeCraftReceipt;
}
