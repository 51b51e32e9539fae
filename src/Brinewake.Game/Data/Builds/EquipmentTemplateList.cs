/*
 * Sorts equipment builds into indexes for armadas, raids and raid mercenaries. ItemAdded files a
 * build as it enters the list, by its armada flag and the form of its id, and the getters read
 * only these indexes. OnClear has to empty them along with the list, or a reload would file the
 * builds twice.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brinewake.Data.Builds;

public sealed partial class EquipmentTemplateList : AbstractTemplateList<EquipmentTemplateList, EquipmentTemplate>
{
    const string SkirmishEnemy = "SkirmishEnemy";

    readonly SortedDictionary<string, List<EquipmentTemplate>> predefinedArmadaEnemies = new(StringComparer.Ordinal);
    /// <summary>
    /// Levels must run from 1 without a gap, because their count is taken for the highest level.
    /// </summary>
    readonly SortedDictionary<int, List<EquipmentTemplate>> raids = [], raidMercenaries = [];

    public int MaxRaidLevel => raids.Count;

    /// <summary>
    /// "SkirmishEnemy3" counts, "SkirmishEnemy3_x" does not.
    /// </summary>
    public static int GetSkirmishPredefinedEnemiesCount() => Iterator.Count(build => build.id.Contains(SkirmishEnemy) && !build.id.Contains('_'));
    public int GetArmadaPredefinedEnemiesCount() => predefinedArmadaEnemies.Count;
    public bool IsContainsArmadaPredefinedEnemy(int index) => predefinedArmadaEnemies.ContainsKey(EquipmentTemplate.ARMADA_BUILD_REFIX + index);
    /// <summary>
    /// Throws for an unknown index, so ask IsContainsArmadaPredefinedEnemy first.
    /// </summary>
    public List<EquipmentTemplate> GetArmadaPredefinedEnemyData(int index) => predefinedArmadaEnemies[EquipmentTemplate.ARMADA_BUILD_REFIX + index];
    public List<EquipmentTemplate> GetAllRaidBuilds() => [.. raids.Values.SelectMany(builds => builds)];
    public List<EquipmentTemplate> GetRaidBuilds(int raidLevel) => OfLevel(raids, raidLevel, "No raid");
    public List<EquipmentTemplate> GetRaidMercenariesBuilds(int raidLevel) => OfLevel(raidMercenaries, raidLevel, "No raid mercenaries");

    static List<EquipmentTemplate> OfLevel(SortedDictionary<int, List<EquipmentTemplate>> builds, int level, string complaint)
    {
        // A level that is too high logs an error and gets the highest: with levels 1 to 3, asking
        // for 5 returns 3.
        if (level <= builds.Count) return builds[level];
        World.Current.Log.Error($"{complaint} with requested level. Level: {level}. Available levels: {string.Join('/', builds.Keys)}");
        return builds[builds.Count];
    }

    protected override void ItemAdded(EquipmentTemplate item)
    {
        if (item.IsArmadaBuild) Add(predefinedArmadaEnemies, item.ArmadaId, item);
        if (Level(RaidEnemy(), item.id) is { } raid) Add(raids, raid, item);
        if (Level(Mercenary(), item.id) is { } hired) Add(raidMercenaries, hired, item);
    }

    static void Add<TKey>(SortedDictionary<TKey, List<EquipmentTemplate>> index, TKey key, EquipmentTemplate item) where TKey : notnull
    {
        if (!index.TryGetValue(key, out var builds)) index.Add(key, builds = []);
        builds.Add(item);
    }

    /// <summary>
    /// The digits become the level, so "raid12_bot1" gives 12; null means the id has another form.
    /// </summary>
    static int? Level(Regex form, string id) => form.Match(id) is { Success: true } match ? int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture) : null;

    /// <summary>
    /// "_bot" must follow the digits directly, so "raid12_anti_bot" counts as a mercenary only.
    /// </summary>
    [GeneratedRegex(@"^raid(\d+)_bot")] private static partial Regex RaidEnemy();
    [GeneratedRegex(@"^raid(\d+)_anti_bot")] private static partial Regex Mercenary();

    protected override void OnClear()
    {
        predefinedArmadaEnemies.Clear();
        raids.Clear();
        raidMercenaries.Clear();
    }
}
