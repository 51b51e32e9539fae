/*
 * Keeps an item's level, chosen abilities and separately improved parameters under their server
 * names.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

public sealed class ItemUpgradeServerInfo
{
    [JsonProperty("level")] public int level = 1;
    [JsonProperty("abilities")] public Dictionary<int, int> abilities = [];
    [JsonProperty("stats_upgrades")] public Dictionary<string, int>? stats = [];

    /// <summary>
    /// A missing dictionary or parameter counts as level 0.
    /// </summary>
    public int GetStatUpgradeLevel(string stat) => stats?.GetValueOrDefault(stat) ?? 0;
    public void SetStatUpgradeLevel(string stat, int statLevel) => (stats ??= [])[stat] = statLevel;
}
