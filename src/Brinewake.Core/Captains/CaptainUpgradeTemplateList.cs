/*
 * Groups the upgrade rows by captain and answers questions about levels, prices and abilities.
 * ItemAdded collects the rows in whatever order they come, and OnLoaded sorts them by level. The
 * lookups by position are right only after that, and only if a captain's levels run from 1 without
 * gaps.
 */
namespace Brinewake.Core.Captains;

public sealed class CaptainUpgradeTemplateList : AbstractTemplateList<CaptainUpgradeTemplateList, CaptainUpgradeTemplate>
{
    readonly Dictionary<string, List<CaptainUpgradeTemplate>> cache = [];

    public override bool UseOldDeserialization => false;

    static List<CaptainUpgradeTemplate> Of(string captainId) => Instance.cache.GetValueOrDefault(captainId) ?? [];

    /// <summary>
    /// Counts rows, with 1 as the least, so a captain without rows is at his maximum from the
    /// start.
    /// </summary>
    public static int GetMaxLevel(string captainId) => Math.Max(1, Of(captainId).Count);
    /// <summary>
    /// Level 3 is rows[2]; a level below 1 or above the last row throws.
    /// </summary>
    public static CaptainUpgradeTemplate? Get(string captainId, int level) => Of(captainId) is { Count: > 0 } rows ? rows[level - 1] : null;
    public static bool IsCaptainFullyUpgraded(string captainId, int level) =>
        !CaptainTemplateList.Get(captainId).IsTemporary && level >= GetMaxLevel(captainId);
    public static List<(string abilityUnlock, int level)> GetAbilitiesInfo(string captainId) =>
        [.. Of(captainId).Where(row => row.IsUnlockAbility).Select(row => (row.abilityUnlock, row.level))];
    /// <summary>
    /// The rows still ahead of him: at level 3 of 5, those of levels 4 and 5.
    /// </summary>
    public static IEnumerable<CaptainUpgradeTemplate> GetAllForCurrentUpgradeLevel(string captainId, int level) =>
        Of(captainId).Where(row => row.level > level);

    /// <summary>
    /// Takes the rows already reached: at level 3 the first three, less those that do not touch
    /// this ability.
    /// </summary>
    public static List<Dictionary<string, string>> GetAvailableUpgradesForAbility(string abilityId, string captainId, int captainLevel) =>
        [.. Of(captainId).Take(captainLevel).Where(row => row.abilitiesUpgrade.ContainsKey(abilityId))
            .Select(row => row.abilitiesUpgrade[abilityId])];

    protected override void ItemAdded(CaptainUpgradeTemplate item) => cache.Entry(item.templateId).Add(item);
    protected override void OnClear() => cache.Clear();

    protected override void OnLoaded()
    {
        // ToArray takes a snapshot, so the loop does not walk the dictionary it is writing to.
        foreach (var (captain, rows) in cache.ToArray()) cache[captain] = [.. rows.OrderBy(row => row.level)];
    }
}
