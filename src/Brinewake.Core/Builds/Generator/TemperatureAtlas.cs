/*
 * Finds the temperature map for an item and passes placements and removals on to it. A map is
 * created the first time an item with its settings comes up. It hears only of items that share
 * those settings.
 */
namespace Brinewake.Core.Builds.Generator;

/// <summary>The temperature maps of one deck. Items with the same settings share a map, so that they spread out.</summary>
public sealed class TemperatureAtlas(ShipTemplate shipTemplate)
{
    readonly List<TemperatureMap> maps = [];

    public TemperatureMap GetMap(AbstractEquipmentTemplate template)
    {
        var row = TemperatureMapSettingsList.TryGetValue(template.id, out var found)
            ? found : throw new KeyNotFoundException("No temperature map for " + template.id);
        // Settings compare by value, so equal settings from different rows find the same map.
        var map = maps.Find(map => map.settings == row.settings);
        if (map == null) maps.Add(map = new TemperatureMap(row.settings, shipTemplate));
        return map;
    }

    public void OnItemSet(AbstractEquipmentTemplate template, Vector2Int cell) => GetMap(template).SetItem(template, cell);
    public void OnItemRemove(AbstractEquipmentTemplate template, Vector2Int cell) => GetMap(template).RemoveItem(template, cell);
    public List<Vector2Int> GetSlotsWithMaxTemperature(AbstractEquipmentTemplate template) => GetMap(template).GetSlotsWithMaxTemperature();
}
