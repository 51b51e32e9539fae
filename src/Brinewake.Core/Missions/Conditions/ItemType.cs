namespace Brinewake.Core.Missions.Conditions;

/// <summary>Counts only one type of item. For recipes the type comes from the table row, for owned things from the thing itself.</summary>
public class ItemType() : ArgumentCondition<EquipmentType>(ServerDataConverter.ParseServerEnum<EquipmentType>)
{
    public override bool IsMet(ItemsEvent happened) =>
        happened.action is ItemsEvent.ActionType.UnlockCraftReceipt or ItemsEvent.ActionType.UpgradeCraftReceipt
            ? Wanted switch
            {
                EquipmentType.Ship => happened.template is ShipTemplate,
                EquipmentType.Weapon => happened.template is WeaponTemplate,
                EquipmentType.Crew => happened.template is CrewTemplate,
                _ => false,
            }
            : IsWanted(happened.ship, happened.equip);

    protected bool IsWanted(ServerShipData? ship, ServerEquipmentData? item) => Wanted switch
    {
        EquipmentType.Ship => ship != null,
        EquipmentType.Weapon => item?.type == ServerDataConverter.WriteServerEnum(EquipmentType.Weapon),
        _ => false,
    };
}
