namespace Brinewake.Lobby.Gear;

/// <summary>The player's gear, sorted by type and rarity.</summary>
public sealed class GearInventory : Component
{
    const int FewPieces = 3;

    readonly List<GearItem> spawnedGearItems = [];

    public required SceneObject layoutAllItems;
    /// <summary>Both say where gear comes from, the second below a short list.</summary>
    public required SceneObject nothingOwned, fewOwned;
    public required Template<GearItem> gearItemPrefab;

    public IReadOnlyList<GearItem> Items => spawnedGearItems;

    public void Setup(Action<GearItem> onItemClick, GearItem.State state)
    {
        var owned = UserProfile.Instance.shipGear.OrderBy(gear => gear.template.GearType).ThenByDescending(gear => gear.template.rarity)
            .ThenBy(gear => gear.template.commonSettings, StringComparer.Ordinal).ToArray();
        (nothingOwned.Active, fewOwned.Active) = (owned.Length == 0, owned.Length is > 0 and <= FewPieces);
        // Cards are reused, since creating a long list of them is slow.
        foreach (var card in spawnedGearItems.Skip(owned.Length)) card.Object.Destroy();
        if (spawnedGearItems.Count > owned.Length) spawnedGearItems.RemoveRange(owned.Length, spawnedGearItems.Count - owned.Length);
        while (spawnedGearItems.Count < owned.Length) spawnedGearItems.Add(gearItemPrefab.Copy(layoutAllItems));
        for (var i = 0; i < owned.Length; i++) spawnedGearItems[i].Init(owned[i], state, onItemClick);
    }

    public GearItem? Find(ShipGearData? gear) => spawnedGearItems.Find(card => card.Data == gear);
}
