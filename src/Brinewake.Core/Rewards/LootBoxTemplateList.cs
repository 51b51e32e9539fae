/*
 * Keeps an index of loot boxes by tag, filled as items are added. Boxes with an empty tag are left
 * out, and GetByTag throws for an unknown tag.
 */
namespace Brinewake.Core.Rewards;

public sealed class LootBoxTemplateList : AbstractTemplateList<LootBoxTemplateList, LootBoxTemplate>
{
    readonly Dictionary<string, List<LootBoxTemplate>> lootBoxesByTag = [];

    public static IReadOnlyList<LootBoxTemplate> GetByTag(string tag) => Instance.lootBoxesByTag[tag];

    protected override void ItemAdded(LootBoxTemplate item)
    {
        if (item.tag.Length > 0) lootBoxesByTag.Entry(item.tag).Add(item);
    }

    protected override void OnClear() => lootBoxesByTag.Clear();
}
