/*
 * Holds the amount range of one reward entry and turns it into texts, colours and pictures.
 * RewardSummary creates the entries and merges further rows into them with AddItemsCount; the
 * minimum and maximum are computed from the parts on each read. An entry with an id stands for one
 * item and can show that item's own name and picture, while one without an id falls back to its
 * kind or group. Pictures are handed to a callback, at once for kinds and groups and through a
 * loader for particular items.
 */
namespace Brinewake.Lobby.Rewards;

/// <summary>One displayed entry of a reward: an item or a kind of item, and how many.</summary>
public sealed class RewardItemData(
    string itemId, RewardItemType itemType, RewardItemGroup itemGroup, int itemsCount, int itemsMaxCount = 0, int alternativeCount = 0,
        float alternativeChance = 0, bool isAlternative = false)
{
    readonly string itemId = itemId;
    readonly RewardItemType itemType = itemType;
    readonly RewardItemGroup itemGroup = itemGroup;
    /// <summary>
    /// The amount that is certain; the fields below widen it to a range.
    /// </summary>
    int itemsCount = itemsCount;
    /// <summary>How many more there may be at most.</summary>
    int itemsMaxCount = itemsMaxCount;
    /// <summary>
    /// The smallest and largest amount among the alternatives merged so far.
    /// </summary>
    int alternativeCountMax = alternativeCount, alternativeCountMin = alternativeCount;
    /// <summary>
    /// The sum of the alternatives' chances in percent. From 100 on, one of them is certain to be
    /// granted.
    /// </summary>
    float alternativeChance = alternativeChance;
    /// <summary>Whether it stands for several items, of which one is granted.</summary>
    readonly bool isAlternative = isAlternative;

    public string GetItemID => itemId;
    public RewardItemType GetItemType => itemType;
    public RewardItemGroup GetItemGroup => itemGroup;
    /// <summary>
    /// With 5 certain and alternatives of 10 at 60 percent and 30 at 40 percent, the minimum is 5 +
    /// 10 = 15. If the chances add up to less than 100, it is 5.
    /// </summary>
    public int GetMinItemsCount => itemsCount + (alternativeChance >= 100 ? alternativeCountMin : 0);
    /// <summary>
    /// Only the largest alternative is added, not their sum, as one of them is granted: 5 + 30 = 35
    /// in the same case.
    /// </summary>
    public int GetMaxItemsCount => itemsCount + itemsMaxCount + alternativeCountMax;
    public bool IsTemplate => itemType == RewardItemType.Template;
    public bool IsFragment => IsNeedMultipleSign(itemType);
    public bool isNeedMultipleSign => IsFragment;
    /// <summary>Whether it is one particular item.</summary>
    public bool IsFamousItem => itemId.Length > 0;
    bool IsPlural => GetMaxItemsCount > 1;

    public static bool IsNeedMultipleSign(RewardItemType type) =>
        type is RewardItemType.Fragment or RewardItemType.RandomFragment or RewardItemType.SpecificFragment or RewardItemType.RandomCaptainFragment
            or RewardItemType.RandomShipFragment;

    /// <summary>Whether it is shown as a number instead of a name.</summary>
    public bool IsNumericReward() => itemType switch
    {
        RewardItemType.LootBox => IsPlural,
        RewardItemType.Null or RewardItemType.Weapon or RewardItemType.Ship or RewardItemType.Template or RewardItemType.Crew or RewardItemType.Shield
            or RewardItemType.Captain or RewardItemType.Equipment or RewardItemType.BattlePassPremium => false,
        _ => true,
    };

    /// <summary>
    /// The certain part alone, without possible amounts or alternatives.
    /// </summary>
    public int GetItemCount() => itemsCount;

    public void AddItemsCount(int count, int maxCount, int alternative, float chance)
    {
        itemsCount += count;
        itemsMaxCount += maxCount;
        alternativeChance += chance;
        // Zero stands for no alternative yet, so the first count is taken as it is; otherwise the
        // minimum could never rise above zero.
        if (alternativeCountMin == 0 || alternative < alternativeCountMin) alternativeCountMin = alternative;
        alternativeCountMax = Math.Max(alternativeCountMax, alternative);
    }

    /// <summary>
    /// Scales the whole range, so 15 to 35 times 2 becomes 30 to 70. The chance is a percentage and
    /// stays.
    /// </summary>
    public void Mult(int value)
    {
        itemsCount *= value;
        itemsMaxCount *= value;
        alternativeCountMax *= value;
        alternativeCountMin *= value;
    }

    // ---- texts

    public string GetItemsCountToString(bool needRealName, bool needAddPlus)
    {
        // Kinds that are not numeric give a name here instead of an amount.
        if (!IsNumericReward()) return IsFamousItem && needRealName ? GetItemRealName() : GetItemByTypeName();
        var (least, most) = (GetMinItemsCount, GetMaxItemsCount);
        // The plus needs a certain amount. Apart from number formatting, 5 certain and 10 possible
        // give "+5 - 15", while 10 possible alone give "0 - 10".
        return (needAddPlus && itemsCount > 0 ? "+" : "") + least.FormatNumber() + (most == least ? "" : " - " + most.FormatNumber());
    }

    /// <summary>
    /// Without an id, this is the lower-case title; a chest takes its name from its own template,
    /// and other items go through GetItemRealName.
    /// </summary>
    public string GetItemName() =>
        !IsFamousItem ? GetItemTitle() : itemType == RewardItemType.LootBox
            ? Localize("item_name_" + LootBoxTemplateList.Get(itemId).name) : GetItemRealName();
    public string GetItemTitle() => (isAlternative ? GetItemByGroupName() : GetItemByTypeName()).ToLowerInvariant();
    public string GetItemByGroupName() => RewardItemNamesData.GetItemName(itemGroup);
    public string GetItemByTypeName() => RewardItemNamesData.GetItemName(itemType, IsPlural);

    public string GetItemRealName() => itemType switch
    {
        RewardItemType.Weapon or RewardItemType.Ship or RewardItemType.Crew or RewardItemType.Shield or RewardItemType.Captain
            or RewardItemType.Equipment
            or RewardItemType.Booster or RewardItemType.Gear or RewardItemType.Template or RewardItemType.Fragment
                or RewardItemType.SpecificFragment => TryItemLocalize(itemId),
        RewardItemType.Amulet => Localize(AmuletsTemplateList.Get(itemId).GetLocalizationNameKey()),
        _ => GetItemByTypeName().ToLowerInvariant(),
    };

    /// <summary>
    /// An unknown id, or a template that is no IUIHelper, gives an empty text instead of an
    /// exception.
    /// </summary>
    public static string TryItemLocalize(string itemId) =>
        Utils.GetTemplateById(itemId) is IUIHelper shown ? Localize(shown.GetLocalizationNameKey()) : "";
    public static string Localize(string? key) => string.IsNullOrEmpty(key) ? "" : Localization.Instance.Get(key);
    /// <summary>
    /// Null as the group means that the entry is shown by its kind, so the kind decides the colour.
    /// </summary>
    public Colour GetItemNameColor() =>
        itemGroup == RewardItemGroup.Null ? RewardItemColorsData.GetItemColor(itemType) : RewardItemColorsData.GetItemColor(itemGroup);

    // ---- pictures

    public void GetItemSpriteAsync(Action<Sprite> onSpriteLoad, bool needRealSprite, bool isResourcesBunch)
    {
        // In the second case the callback runs before this method returns, so callers must be
        // ready for it by then.
        if (IsFamousItem && needRealSprite) GetItemRealSpriteAsync(onSpriteLoad);
        else onSpriteLoad(!IsFamousItem && isAlternative ? GetItemByGroupSprite() : GetItemByTypeSprite(isResourcesBunch));
    }

    public void GetItemRealSpriteAsync(Action<Sprite> onSpriteLoad)
    {
        // Chests and amulets are looked up in their own lists. For other items, an id without a
        // template falls back to the picture of the kind.
        if (!IsFamousItem) onSpriteLoad(GetItemByTypeSprite(false));
        else if (itemType == RewardItemType.LootBox)
            ResourcesManager.ItemsIconsFactory.GetLootBoxIconAsync(LootBoxTemplateList.Get(itemId).icon, onSpriteLoad);
        else if (itemType == RewardItemType.Amulet) AmuletsTemplateList.Get(itemId).LoadIconAsync(onSpriteLoad);
        else if (Utils.TemplateIsExists(itemId)) Utils.GetTemplateSpriteAsync(itemId, onSpriteLoad);
        else onSpriteLoad(GetItemByTypeSprite(false));
    }

    public Sprite GetItemByTypeSprite(bool isResourcesBunch) =>
        isResourcesBunch ? RewardItemSpritesData.GetItemBunchSprite(itemType) : RewardItemSpritesData.GetItemSprite(itemType);
    public Sprite GetItemByGroupSprite() => RewardItemSpritesData.GetItemSprite(itemGroup);
    public void GetIconForShopAsync(Action<Sprite>? onIconLoad) => onIconLoad?.Invoke(GetItemByTypeSprite(false));

    public override string ToString() =>
        $"{{ id: {itemId}, type: {itemType}, group: {itemGroup}, minCount: {GetMinItemsCount}, maxCount: {GetMaxItemsCount} }}";
}
