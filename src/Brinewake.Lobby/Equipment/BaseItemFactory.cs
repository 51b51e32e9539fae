namespace Brinewake.Lobby.Equipment;

/// <summary>Creates the view of an item. Each layer and type has its own template.</summary>
public static class BaseItemFactory
{
    public static BaseItem Create(AbstractEquipment equipment, EquipmentGrid grid, ItemViewType viewType = ItemViewType.TriDimensional)
    {
        var kind = equipment switch { Crew => "crew", Weapon => "weapon", _ => "item" };
        var view = ResourcesManager.EquipmentFactory.CreateAsset(kind, grid.GetLayer(equipment.Data.TargetLayer)).Get<BaseItem>()!;
        view.Init(equipment, grid, viewType);
        return view;
    }

    /// <summary>Creates a new item with the player's upgrades for its type.</summary>
    public static BaseItem Create(AbstractEquipmentData data, EquipmentGrid grid) =>
        Create(ItemFactory.CreateItem(data, UserProfile.Instance.GetItemUpgradeInfo(data.templateId)), grid);
}
