/*
 * Finds upgrade rows by item and level. The index grows with each added row and is emptied with
 * the list, so lookups depend on the table having been loaded.
 */
namespace Brinewake.Core.Items;

public sealed class ItemUpgradeTemplateList : AbstractTemplateList<ItemUpgradeTemplateList, ItemUpgradeTemplate>
{
    readonly Dictionary<string, List<ItemUpgradeTemplate>> byItem = [];

    /// <summary>
    /// An unknown item gives an empty list, so GetAll yields nothing and only Get throws.
    /// </summary>
    static List<ItemUpgradeTemplate> Of(string itemId) => Instance.byItem.GetValueOrDefault(itemId) ?? [];

    public static ItemUpgradeTemplate Get(string itemId, int level) =>
        Of(itemId).Find(row => row.level == level)
            ?? throw new BadDataException($"Не нашли шаблон улучшения на уровень {level} для предмета {itemId}");

    public static IEnumerable<ItemUpgradeTemplate> GetAll(string itemId) => Of(itemId).OrderBy(row => row.level);
    /// <summary>
    /// The given level itself is left out: 3 yields the rows from 4 upwards.
    /// </summary>
    public static IEnumerable<ItemUpgradeTemplate> GetAllForCurrentUpgradeLevel(string itemId, int minLevel) =>
        GetAll(itemId).Where(row => row.level > minLevel);
    /// <summary>
    /// Counting starts at 1, the level of an item that was never upgraded.
    /// </summary>
    public static int GetMaxLevelForItem(string itemId) => Of(itemId).Aggregate(1, (highest, row) => Math.Max(highest, row.level));
    public static bool HasUpgradesFor(string itemId) => Instance.byItem.ContainsKey(itemId);
    public static IEnumerable<string> GetItemWithUpgrades() => Instance.byItem.Keys;

    protected override void ItemAdded(ItemUpgradeTemplate item) => byItem.Entry(item.equipmentTemplateId).Add(item);
    protected override void OnClear() => byItem.Clear();
}
