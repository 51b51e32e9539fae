/*
 * Checks the price and the level limit, takes the payment, then lets Succeeds decide the outcome.
 * Only a success reaches Improve, which stores the new level. The bonus chance lies in the
 * profile, not with the item, so failures on one item also help the next attempt on another.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

/// <summary>
/// Tries to improve one parameter of an item. The attempt always costs its price; each failure makes the next one more likely to succeed.
/// </summary>
public sealed class UpgradeItemParameterRequest(string itemId, string parameter) : ProfileRequest("UpgradeItemParameterRequest")
{
    [JsonProperty("@item_id")] public string itemId = itemId;
    [JsonProperty] public string parameter = parameter;

    [JsonConstructor] UpgradeItemParameterRequest() : this("", "") { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        if (EquipmentUpdateTemplateList.FirstFiltered(row => row.equipmentId == itemId && Utils.WriteEnum(row.parameter) == parameter) is not { } row)
            return Refuse($"Шаблон с equipmentId = {itemId} и параметром {parameter} не найден");
        var profile = container.profile;
        // An item or parameter never improved counts as level 0 and pays the base price.
        var level = profile.itemUpgrades.GetValueOrDefault(itemId)?.GetStatUpgradeLevel(parameter) ?? 0;
        // Prices rise evenly: a base of 100 and a step of 20 make 160 at level 3.
        var (soft, fragments) = (row.baseSoft + level * row.softCostStep, row.baseFragmentCost + level * row.fragmentCostStep);
        if (profile.softCash < soft) return Refuse($"Not enough soft for upgrade: userSoft={profile.softCash}, price={soft}");
        if (!profile.itemFragmentsData.Enough(itemId, fragments))
            return Refuse($"Not enough fragments for upgrade: userFragments={profile.itemFragmentsData.GetCount(itemId)}, price={fragments}");
        // All refusals must stay above the charges, since a refused attempt costs nothing.
        if (level >= row.maxLevel) return Refuse("Max level reached. Request should not exist");
        profile.ChargeSoftCash(soft);
        profile.itemFragmentsData.Spend(itemId, fragments);
        return Succeeds(profile, row, level) ? Improve(profile.GetItemUpgradeInfo(itemId), level + 1) : new UpgradeItemParameterResponse();
    }

    static bool Succeeds(ServerProfileData profile, EquipmentUpdateTemplate row, int level)
    {
        // The chances are in percent: base 50, step 10, level 2 and bonus 5 give 50 - 20 + 5 = 35.
        var isLucky = World.Current.Random.Engine.Value <= (row.baseChance - row.chanceStep * level + profile.bonusChance) / 100;
        // The bonus changes only after the draw, so a failure helps the next attempt and a success
        // uses up what was saved.
        profile.bonusChance = isLucky ? 0 : profile.bonusChance + GameParameters.itemUpgradeLuckStep;
        return isLucky;
    }

    UpgradeItemParameterResponse Improve(ItemUpgradeServerInfo item, int level)
    {
        item.SetStatUpgradeLevel(parameter, level);
        // Returns all the item's improved parameters, not just this one.
        return new() { upgradedItem = itemId, upgradedParameters = item.stats };
    }
}
