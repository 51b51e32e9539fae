/*
 * Replaces an ability choice that ItemUpgradeRequest has stored, for hard currency. All checks
 * come before the charge, so a refusal changes neither the balance nor the choice.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

/// <summary>Switches to the other of two abilities.</summary>
public sealed class ItemAbilityRerollRequest(string templateId, int level, bool isFirstAbility) : ProfileRequest("ItemAbilityRerollRequest")
{
    [JsonProperty("template_id")] public string templateId = templateId;
    [JsonProperty] public int level = level;
    [JsonProperty("is_first_ability")] public bool isFirstAbility = isFirstAbility;

    [JsonConstructor] ItemAbilityRerollRequest() : this("", 0, true) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, wanted) = (container.profile, ItemUpgradeRequest.AbilityIndex(isFirstAbility));
        // There must already be a choice at this level; an item without upgrades or a level
        // without a choice is refused.
        if (profile.itemUpgrades.GetValueOrDefault(templateId)?.abilities is not { } abilities || !abilities.TryGetValue(level, out var chosen))
            return Refuse("Попытка сбросить не выбранное улучшение");
        // With 0 stored, asking for the first ability is refused, while asking for the second goes
        // on to store 1.
        if (chosen == wanted) return Refuse("Попытка выбрать уже выбранное улучшение");
        var price = ItemUpgradeTemplateList.Get(templateId, level).resetCostHard;
        // A balance equal to the price is enough.
        if (profile.hardCash < price) return Refuse("Недостаточно ресурсов для смены абилки.");
        profile.ChargeHardCash(price);
        abilities[level] = wanted;
        ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.RerollUpgradeItem, Utils.GetTemplateById(templateId));
        return new BaseResponse();
    }
}
