/*
 * Hands out one shared copy of the settings per id, made on the first request and then kept.
 * GetSettings also keeps the replacement for a missing asset, while GetSettingsAsync only reports
 * the failure. PreloadAll fills the store for guns and shields before they are needed.
 */
namespace Brinewake.Battle.Items;

/// <summary>Loads the settings of item models by id. If a file is missing, only that item loses its places.</summary>
public sealed class ItemSettingsFactory : AbstractTemplatesFactory<ItemSettings>
{
    const string ResourceNameSuffix = "_settings";
    readonly Dictionary<string, ItemSettings> loaded = [];

    /// <param name="missing">Creates a replacement for a missing asset.</param>
    public ItemSettings GetSettings(string id, Func<ItemSettings> missing)
    {
        if (loaded.TryGetValue(id, out var known)) return known;
        return loaded[id] = GetOriginalAsset(id + ResourceNameSuffix)?.Copy(Object) ?? missing();
    }

    public void GetSettingsAsync(WeaponTemplate weapon, Action<ItemSettings> onLoad) => GetSettingsAsync(weapon.settingsId, onLoad);

    /// <summary>
    /// Calls onLoad before returning if the id is known. After a load the store is checked again,
    /// so overlapping requests for one id share a single copy.
    /// </summary>
    public void GetSettingsAsync(string id, Action<ItemSettings> onLoad, Action? missing = null)
    {
        if (loaded.TryGetValue(id, out var known)) onLoad(known);
        else
            GetOriginalAssetAsync(id + ResourceNameSuffix,
                template => onLoad(loaded.TryGetValue(id, out var by) ? by : loaded[id] = template.Copy(Object)), missing);
    }

    public IEnumerator<Wait> PreloadAll()
    {
        var ids = WeaponTemplateList.Iterator.Select(weapon => weapon.settingsId)
            .Concat(UtilityEquipmentTemplateList.Iterator.OfType<ShieldTemplate>().Select(shield => shield.temperatureMapId)).Distinct().ToArray();
        // Set before the first request, as known ids are answered at once. Failures count down,
        // too, or the wait would never end.
        var left = ids.Length;
        foreach (var id in ids) GetSettingsAsync(id, _ => left--, () =>
        {
            World.Log.Error($"There are no item settings '{id}': items that need them stay without places for crew");
            left--;
        });
        while (left > 0) yield return Wait.Step;
    }
}
