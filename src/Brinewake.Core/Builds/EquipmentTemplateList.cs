/*
 * Indexes builds by what their ids say, so that armada enemies, raid builds and raid mercenaries
 * can be fetched by number. ItemAdded sorts each new build into the indexes and OnClear empties
 * them, which keeps them in step with the list. Skirmish enemies have no index and are counted by
 * a scan.
 */
using System.Globalization;

namespace Brinewake.Core.Builds;

public sealed class EquipmentTemplateList : AbstractTemplateList<EquipmentTemplateList, EquipmentTemplate>
{
    const string SkirmishEnemy = "SkirmishEnemy";

    /// <summary>
    /// Keys are ids such as "fleet_bot3". Ordinal order compares characters, so "fleet_bot10" comes
    /// before "fleet_bot2".
    /// </summary>
    readonly SortedDictionary<string, List<EquipmentTemplate>> predefinedArmadaEnemies = new(StringComparer.Ordinal);
    readonly SortedDictionary<int, List<EquipmentTemplate>> raids = [], raidMercenaries = [];

    public int MaxRaidLevel => raids.Count;

    /// <summary>
    /// "SkirmishEnemy4" counts, while "SkirmishEnemy4_a" does not because of its underscore.
    /// </summary>
    public static int GetSkirmishPredefinedEnemiesCount() => Iterator.Count(build => build.id.Contains(SkirmishEnemy) && !build.id.Contains('_'));
    public int GetArmadaPredefinedEnemiesCount() => predefinedArmadaEnemies.Count;
    public bool IsContainsArmadaPredefinedEnemy(int index) => predefinedArmadaEnemies.ContainsKey(EquipmentTemplate.ARMADA_BUILD_REFIX + index);
    public List<EquipmentTemplate> GetArmadaPredefinedEnemyData(int index) => predefinedArmadaEnemies[EquipmentTemplate.ARMADA_BUILD_REFIX + index];
    public List<EquipmentTemplate> GetAllRaidBuilds() => [.. raids.Values.SelectMany(builds => builds)];
    public List<EquipmentTemplate> GetAllRaidMercenariesBuilds() => [.. raidMercenaries.Values.SelectMany(builds => builds)];
    public List<EquipmentTemplate> GetRaidBuilds(int raidLevel) => OfLevel(raids, raidLevel, "No raid");
    public List<EquipmentTemplate> GetRaidMercenariesBuilds(int raidLevel) => OfLevel(raidMercenaries, raidLevel, "No raid mercenaries");

    static List<EquipmentTemplate> OfLevel(SortedDictionary<int, List<EquipmentTemplate>> builds, int level, string complaint)
    {
        // Relies on levels running from 1 without gaps, so that the count is also the highest
        // level. With levels 1 to 3, a request for 5 logs an error and returns the builds of level
        // 3. A level below 1 or an empty index throws.
        if (level <= builds.Count) return builds[level];
        World.Current.Log.Error($"{complaint} with requested level. Level: {level}. Available levels: {string.Join('/', builds.Keys)}");
        return builds[builds.Count];
    }

    protected override void ItemAdded(EquipmentTemplate item)
    {
        if (item.IsArmadaBuild) Add(predefinedArmadaEnemies, item.ArmadaId, item);
        if (RaidLevel(item.id, "_bot") is { } raid) Add(raids, raid, item);
        if (RaidLevel(item.id, "_anti_bot") is { } hired) Add(raidMercenaries, hired, item);
    }

    static void Add<TKey>(SortedDictionary<TKey, List<EquipmentTemplate>> index, TKey key, EquipmentTemplate item) where TKey : notnull
    {
        if (!index.TryGetValue(key, out var builds)) index.Add(key, builds = []);
        builds.Add(item);
    }

    /// <summary>For example 2 for "raid2_bot1".</summary>
    static int? RaidLevel(string id, string kind)
    {
        const string raid = "raid";
        // In "raid2_bot1" the underscore is at 5, so the digits are the one character from index
        // 4. "raid_bot" has none and gives null, and NumberStyles.None refuses signs and spaces.
        var end = id.IndexOf('_');
        return end > 0 && id.StartsWith(raid, StringComparison.Ordinal) && id.AsSpan(end).StartsWith(kind, StringComparison.Ordinal)
            && int.TryParse(id.AsSpan(raid.Length, end - raid.Length), NumberStyles.None, CultureInfo.InvariantCulture, out var level) ? level : null;
    }

    protected override void OnClear()
    {
        predefinedArmadaEnemies.Clear();
        raids.Clear();
        raidMercenaries.Clear();
    }
}
