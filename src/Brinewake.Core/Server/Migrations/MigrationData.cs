/*
 * Reads both tables from JSON data files when an instance is created and finds the entry for one
 * format version, or null if there is none.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Server.Migrations;

/// <summary>The two tables that migrations use.</summary>
public sealed class MigrationData
{
    readonly ItemsIdChangeRules[] renames = Read<ItemsIdChangeRules>("Conversion/ItemsIdChangeRules");
    readonly OldShipUpgrades[] prices = Read<OldShipUpgrades>("Conversion/OldShipUpgrades");

    /// <summary>
    /// Only rules spanning a single version match: 4 to 5 is found for 4, 4 to 6 is not.
    /// </summary>
    public ItemsIdChangeRules? GetRenames(int from) => Array.Find(renames, rules => rules.FromVersion == from && rules.ToVersion == from + 1);
    public OldShipUpgrades? GetPrices(int version) => Array.Find(prices, old => old.Version == version);

    static T[] Read<T>(string file)
    {
        using var reader = new StreamReader(Utils.OpenDataFile(file));
        return JsonConvert.DeserializeObject<T[]>(reader.ReadToEnd()) ?? [];
    }
}
