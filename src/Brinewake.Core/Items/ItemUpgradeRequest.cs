/*
 * Handles both a paid upgrade and a later ability choice. The requested level decides: one above
 * the current level is paid for and raises the item, while a level already reached skips the
 * payment and only records the ability. For an item at level 4, a request for 5 costs resources, 3
 * only stores a choice, and 6 is refused.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

/// <summary>Raises all items of one type by a level. Some levels offer a choice between two abilities, which can also be made later.</summary>
public sealed class ItemUpgradeRequest(string templateId, int level, bool isFirstAbility) : ProfileRequest("ItemUpgradeRequest")
{
    const int NoUpgrade = 1;

    [JsonProperty("template_id")] public string templateId = templateId;
    [JsonProperty] public int level = level;
    [JsonProperty("is_first_ability")] public bool isFirstAbility = isFirstAbility;

    [JsonConstructor] ItemUpgradeRequest() : this("", 0, true) { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        // An item without upgrade rows has the highest level 1, so a request for level 2 ends
        // here.
        if (level > ItemUpgradeTemplateList.GetMaxLevelForItem(templateId))
            return Refuse("Попытка улучшить предмет после полного улучшения.", NoUpgrade);
        var item = profile.GetItemUpgradeInfo(templateId);
        if (level > item.level + 1) return Refuse($"Item {templateId} cannot go from level {item.level} to {level}", NoUpgrade);
        var row = ItemUpgradeTemplateList.Get(templateId, level);
        if (level > item.level)
        {
            // Both resources are checked before either is taken, so that a refusal leaves the item
            // and the balances as they were.
            if (profile.softCash < row.costSoft || !profile.itemFragmentsData.Enough(templateId, row.costFragment))
                return Refuse("Недостаточно ресурсов для улучшения.", NoUpgrade);
            item.level++;
            profile.ChargeSoftCash(row.costSoft);
            profile.itemFragmentsData.Spend(templateId, row.costFragment);
        }
        // Add throws if this level already has a choice; ItemAbilityRerollRequest is the way to
        // change one.
        if (row.HasAbilities) item.abilities.Add(row.level, AbilityIndex(isFirstAbility));
        ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.UpgradeItem, Utils.GetTemplateById(templateId));
        return new ItemUpgradeResponse();
    }

    public static int AbilityIndex(bool isFirst) => isFirst ? 0 : 1;
}
