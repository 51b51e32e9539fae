/*
 * Turns kinds, groups and rarities into localized names. The keys of kinds come from RewardLook,
 * and GetFormatedValue picks the singular or plural form from the text found.
 */
namespace Brinewake.Lobby.Rewards;

public static class RewardItemNamesData
{
    public const string COMMON_GROUP = "lootbox_rarity_common", RARE_GROUP = "lootbox_rarity_rare", UNKNOWN_GROUP = "lootbox_rarity_unknown";

    /// <summary>
    /// The resources key is added by hand because no look holds it. Distinct is needed as some
    /// kinds share a key, such as both kinds of experience.
    /// </summary>
    public static IEnumerable<string> Keys =>
        RewardLook.NameKeys.Concat(RewardLook.HintKeys).Append(COMMON_GROUP).Append(RARE_GROUP).Append(UNKNOWN_GROUP)
            .Append(GetGroupNameKey(RewardItemGroup.Resources)).Distinct();

    /// <summary>
    /// Kinds without a name key, such as amulets, give an empty name and skip the lookup.
    /// </summary>
    public static string GetItemName(RewardItemType type, bool isMultiple) =>
        RewardLook.Of(type).NameKey is { Length: > 0 } key ? GetFormatedValue(Text(key), isMultiple) : "";

    public static string GetItemName(Rarity rarity) => Text(rarity == Rarity.Rare ? RARE_GROUP : COMMON_GROUP);

    public static string GetItemName(RewardItemGroup group) => group switch
    {
        RewardItemGroup.Null or RewardItemGroup.ItemUnknown => Text(UNKNOWN_GROUP),
        RewardItemGroup.ItemCommon => Text(COMMON_GROUP),
        _ => "",
    };

    /// <summary>
    /// Returns the key, not the localized text.
    /// </summary>
    public static string GetGroupNameKey(RewardItemGroup group) => group switch
    {
        RewardItemGroup.Fragments => "reward_type_fragment",
        RewardItemGroup.Captains => "reward_type_captain",
        RewardItemGroup.Resources => "reward_type_resources",
        _ => "",
    };

    /// <summary>Chooses the form in "[gem|gems]": the first for one, the second for several. Text before the bracket is kept.</summary>
    public static string GetFormatedValue(string text, bool isMultiple)
    {
        var begin = text.IndexOf('[');
        if (begin < 0) return text;
        // "Big [gem|gems]" gives "Big gem" or "Big gems". A text with a single form, such as
        // "[gold]", gives "gold" for both.
        var forms = text[(begin + 1)..].TrimEnd(']').Split('|');
        return text[..begin] + forms[isMultiple && forms.Length > 1 ? 1 : 0];
    }

    static string Text(string key) => Localization.Instance.Get(key);
}
