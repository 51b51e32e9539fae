/*
 * Keeps the level rows of ships grouped by ship id, and answers what a level costs and what has
 * been gained up to it. ItemAdded collects the rows in the cache, and OnLoaded then sorts each
 * group by level. GetMaxLevel depends on that order, since it reads the last row.
 */
namespace Brinewake.Core.Ships;

public sealed class ShipUpgradeList : AbstractTemplateList<ShipUpgradeList, ShipUpgradeTemplate>
{
    public const string FILE_NAME = "ShipUpgrades";

    readonly Dictionary<string, List<ShipUpgradeTemplate>> cache = [];

    public override bool UseOldDeserialization => false;
    public override string GetFileName() => FILE_NAME;

    /// <summary>
    /// An unknown ship gets an empty list that is not stored, so the queries give a maximum level
    /// of 1, no gear points and no row.
    /// </summary>
    static List<ShipUpgradeTemplate> Of(string shipId) => Instance.cache.GetValueOrDefault(shipId) ?? [];

    public static int GetMaxLevel(string shipId) => Of(shipId) is { Count: > 0 } rows ? rows[^1].level : 1;
    public static bool IsFullyUpgraded(string shipId, int level) => level >= GetMaxLevel(shipId);
    public static ShipUpgradeTemplate? Get(string shipId, int level) => Of(shipId).Find(row => row.level == level);
    /// <summary>
    /// Returns the rows still ahead, without the current one: at level 2 of 4, those for 3 and 4.
    /// </summary>
    public static IEnumerable<ShipUpgradeTemplate> GetAllForCurrentUpgradeLevel(string shipId, int level) =>
        Of(shipId).Where(row => row.level > level);
    /// <summary>
    /// Points add up over the levels: rows worth 0, 2 and 3 give 5 at level 3.
    /// </summary>
    public static int GetMaxGearPoints(string shipId, int level) => Of(shipId).Where(row => row.level <= level).Sum(row => row.gearPoints);

    public static List<Dictionary<string, string>> GetAvailableUpgradesForAbility(string abilityId, string shipId, int level) =>
        [.. Of(shipId).Where(row => row.level <= level && row.abilitiesUpgrade.ContainsKey(abilityId))
            .Select(row => row.abilitiesUpgrade[abilityId])];

    protected override void ItemAdded(ShipUpgradeTemplate item) => cache.Entry(item.templateId).Add(item);
    protected override void OnClear() => cache.Clear();

    protected override void OnLoaded()
    {
        // Loops over a copy because the body writes to the same dictionary.
        foreach (var (ship, rows) in cache.ToArray()) cache[ship] = [.. rows.OrderBy(row => row.level)];
    }
}
