using System.Globalization;
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

/// <summary>The upgrade level of an item and the abilities chosen on the way.</summary>
public sealed class ItemUpgradeInfo
{
    [JsonProperty("level")] public int level = 1;
    /// <summary>Levels of the abilities by ability number.</summary>
    [JsonProperty("abilities")] public Dictionary<int, int> abilities = [];
    [JsonIgnore] public Dictionary<Parameter, int>? stats;

    public void SetStatUpgradeLevel(Parameter stat, int value) => (stats ??= [])[stat] = value;
    public int GetStatUpgradeLevel(Parameter stat) => stats?.GetValueOrDefault(stat) ?? 0;

    /// <summary>"3-0/2-1/1": level 3, ability 0 at level 2 and ability 1 at level 1.</summary>
    public string SerializeForTable() => level + string.Concat(abilities.Select(ability => $"-{ability.Key}/{ability.Value}"));

    public static ItemUpgradeInfo Deserialize(string text)
    {
        var numbers = Array.ConvertAll(text.Split('-', '/'), part => int.Parse(part, CultureInfo.InvariantCulture));
        var info = new ItemUpgradeInfo { level = numbers[0] };
        for (var i = 1; i < numbers.Length; i += 2) info.abilities.Add(numbers[i], numbers[i + 1]);
        return info;
    }
}
