namespace Brinewake.Lobby.Gear;

/// <summary>All gear that the player owns, kind by kind, the best first.</summary>
public sealed class GearInventory : Component
{
    readonly List<GearItem> spawnedGearItems = [];

    public required SceneObject layoutAllItems;
    public required Template<GearItem> gearItemPrefab;

    public IReadOnlyList<GearItem> Items => spawnedGearItems;

    public void Setup(Action<GearItem> onItemClick, GearItem.State state)
    {
        foreach (var card in spawnedGearItems) card.Object.Destroy();
        spawnedGearItems.Clear();
        foreach (var gear in UserProfile.Instance.shipGear.OrderBy(gear => gear.template.GearType).ThenByDescending(gear => gear.template.rarity).ThenBy(gear => gear.template.commonSettings, StringComparer.Ordinal))
        {
            var card = gearItemPrefab.Copy(layoutAllItems);
            card.Init(gear, state, onItemClick);
            spawnedGearItems.Add(card);
        }
    }

    public GearItem? Find(ShipGearData? gear) => spawnedGearItems.Find(card => card.Data == gear);
}
