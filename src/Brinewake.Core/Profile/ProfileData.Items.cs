/*
 * Answers questions about items by template id: their equipment, recipes, upgrade records and
 * whether the next upgrade is affordable. GetItemUpgradeInfo stands under CanUpgradeItem, so even
 * a question about an upgrade can add a record to itemUpgrades.
 */
namespace Brinewake.Core.Profile;

/// <summary>Items, their recipes and upgrades.</summary>
public sealed partial class ProfileData
{
    public static AbstractEquipmentData GetEquipment(string id) => Utils.CreateEquipment(Utils.GetTemplateById(id));

    /// <summary>
    /// The fallback recipe is not added to the list, so each miss builds a new one.
    /// </summary>
    public CraftDataTemplate GetCraftDataTemplate(string itemId) =>
        craftDataTemplates.Find(recipe => recipe.itemTemplateId == itemId) ?? new CraftDataTemplate(itemId);

    public Dictionary<Parameter, int>? GetItemParamsUpdates(string templateId) => itemUpgrades.GetValueOrDefault(templateId)?.stats;

    /// <summary>The captain's sailor has the captain's level; any other item gets a record when first asked for.</summary>
    public ItemUpgradeInfo GetItemUpgradeInfo(string templateId)
    {
        if (itemUpgrades.TryGetValue(templateId, out var info)) return info;
        // This record is built on each call and not stored, so a change to it is lost; a locked
        // captain gives level 0.
        if (CaptainTemplateList.FirstFiltered(captain => captain.crewTemplateId == templateId) is { } owner)
            return new ItemUpgradeInfo { level = GetCaptain(owner.id)?.upgradeLevel ?? 0 };
        return itemUpgrades[templateId] = new ItemUpgradeInfo();
    }

    public bool CanUpgradeItem(string templateId)
    {
        var level = GetItemUpgradeInfo(templateId).level;
        // At the top level there is no next template to price, so this check comes first.
        if (level >= ItemUpgradeTemplateList.GetMaxLevelForItem(templateId)) return false;
        var next = ItemUpgradeTemplateList.Get(templateId, level + 1);
        return softCash >= next.costSoft && itemFragments.Enough(templateId, next.costFragment);
    }
}
