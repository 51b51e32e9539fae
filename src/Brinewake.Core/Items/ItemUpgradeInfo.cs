using System.Globalization;
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

/// <summary>The upgrade level of an item and the abilities chosen on the way.</summary>
public sealed class ItemUpgradeInfo
{
    [JsonProperty("level")] public int level = 1;
    /// <summary>By level, the ability chosen there: 0 for the first, 1 for the second.</summary>
    [JsonProperty("abilities")] public Dictionary<int, int> abilities = [];
    [JsonIgnore] public Dictionary<Parameter, int>? stats;

    public void SetStatUpgradeLevel(Parameter stat, int value) => (stats ??= [])[stat] = value;
    public int GetStatUpgradeLevel(Parameter stat) => stats?.GetValueOrDefault(stat) ?? 0;

    /// <summary>"7-3/0-6/1" is level 7, with the first ability of level 3 and the second of level 6.</summary>
    public string SerializeForTable() => level + string.Concat(abilities.Select(ability => $"-{ability.Key}/{ability.Value}"));

    public static ItemUpgradeInfo Deserialize(string text)
    {
        var numbers = Array.ConvertAll(text.Split('-', '/'), part => int.Parse(part, CultureInfo.InvariantCulture));
        var info = new ItemUpgradeInfo { level = numbers[0] };
        for (var i = 1; i < numbers.Length; i += 2) info.abilities.Add(numbers[i], numbers[i + 1]);
        return info;
    }
}
