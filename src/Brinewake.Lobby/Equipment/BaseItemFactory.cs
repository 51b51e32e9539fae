namespace Brinewake.Lobby.Equipment;

/// <summary>Makes the view of an item; each layer and kind has its own template.</summary>
public static class BaseItemFactory
{
    public static BaseItem Create(AbstractEquipment equipment, EquipmentGrid grid, ItemViewType viewType = ItemViewType.TriDimensional)
    {
        var kind = equipment switch { Crew => "crew", Weapon => "weapon", _ => "item" };
        var view = ResourcesManager.EquipmentFactory.CreateAsset(kind, grid.GetLayer(equipment.Data.TargetLayer)).Get<BaseItem>()!;
        view.Init(equipment, grid, viewType);
        return view;
    }

    /// <summary>A new item of the player's, as good as he has made its kind.</summary>
    public static BaseItem Create(AbstractEquipmentData data, EquipmentGrid grid) =>
        Create(ItemFactory.CreateItem(data, UserProfile.Instance.GetItemUpgradeInfo(data.templateId)), grid);
}
