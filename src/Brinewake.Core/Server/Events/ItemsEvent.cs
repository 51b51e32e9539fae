namespace Brinewake.Core.Server.Events;

/// <summary>Concerns an item, a ship or a table row: one of the three is set.</summary>
public sealed class ItemsEvent : ServerEvent
{
    public enum ActionType
    {
        AcquireItem, DismantleItem, CraftItem, UnlockCraftReceipt, UpgradeCraftReceipt, UnlockItem,
        UpgradeItem, UpgradeShip, UpgradeShipLevel, UnlockCaptain, UpgradeCaptain, RerollUpgradeItem,
    }

    public ActionType action;
    public ServerEquipmentData? equip;
    public ServerShipData? ship;
    public AbstractTemplate? template;
    public override ServerEventType Type => ServerEventType.Items;
}
