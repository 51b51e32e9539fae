namespace Brinewake.Lobby.Rewards;

/// <summary>What the kinds of rewards are called.</summary>
public static class RewardItemNamesData
{
    public const string COMMON_GROUP = "lootbox_rarity_common", RARE_GROUP = "lootbox_rarity_rare", UNKNOWN_GROUP = "lootbox_rarity_unknown";

    [Shared("a table of keys")]
    static readonly Dictionary<RewardItemType, string> uncounted = new()
    {
        [RewardItemType.Experience] = "item_name_experience",
        [RewardItemType.ExpShip] = "item_name_experience",
        [RewardItemType.Soft] = "item_name_cash_soft",
        [RewardItemType.ShipSoft] = "item_name_cash_soft",
        [RewardItemType.SkirmishRating] = "item_name_skirmish_rating",
        [RewardItemType.ArmadaRating] = "item_name_armada_rating",
        [RewardItemType.BattlePassPoints] = "reward_type_battle_pass_points",
        [RewardItemType.DailyTaskPoints] = "reward_type_daily_task_points",
        [RewardItemType.ShortEventPoints] = "item_name_short_event_points",
    };

    /// <summary>Their texts have a form for one and a form for many.</summary>
    [Shared("a table of keys")]
    static readonly Dictionary<RewardItemType, string> counted = new()
    {
        [RewardItemType.Hard] = "reward_type_hard",
        [RewardItemType.Weapon] = "reward_type_weapon",
        [RewardItemType.Ship] = "reward_type_ship",
        [RewardItemType.LootBox] = "reward_type_lootbox",
        [RewardItemType.Template] = "reward_type_template",
        [RewardItemType.Fragment] = "reward_type_fragment",
        [RewardItemType.Crew] = "reward_type_crew",
        [RewardItemType.Captain] = "reward_type_captain",
        [RewardItemType.Equipment] = "reward_type_equipment",
        [RewardItemType.RandomFragment] = "reward_type_random_fragment",
        [RewardItemType.RandomCaptainFragment] = "reward_type_random_fragment",
        [RewardItemType.RandomShipFragment] = "reward_type_random_fragment",
        [RewardItemType.SpecificFragment] = "reward_type_specific_fragment",
        [RewardItemType.CaptainMedals] = "reward_type_captain_medals",
        [RewardItemType.Booster] = "reward_type_booster",
        [RewardItemType.RandomBooster] = "reward_type_random_booster",
    };

    public static IEnumerable<string> Keys => uncounted.Values.Concat(counted.Values).Append(COMMON_GROUP).Append(RARE_GROUP).Append(UNKNOWN_GROUP).Append(GetGroupNameKey(RewardItemGroup.Resources)).Distinct();

    public static string GetItemName(RewardItemType type, bool isMultiple) =>
        uncounted.TryGetValue(type, out var key) ? Text(key) : counted.TryGetValue(type, out key) ? GetFormatedValue(Text(key), isMultiple) : "";

    public static string GetItemName(Rarity rarity) => Text(rarity == Rarity.Rare ? RARE_GROUP : COMMON_GROUP);

    public static string GetItemName(RewardItemGroup group) => group switch
    {
        RewardItemGroup.Null or RewardItemGroup.ItemUnknown => Text(UNKNOWN_GROUP),
        RewardItemGroup.ItemCommon => Text(COMMON_GROUP),
        _ => "",
    };

    public static string GetGroupNameKey(RewardItemGroup group) => group switch
    {
        RewardItemGroup.Fragments => "reward_type_fragment",
        RewardItemGroup.Captains => "reward_type_captain",
        RewardItemGroup.Resources => "reward_type_resources",
        _ => "",
    };

    /// <summary>"[gem|gems]" has a form for one and one for many; what stands before it stays.</summary>
    public static string GetFormatedValue(string text, bool isMultiple)
    {
        var begin = text.IndexOf('[');
        if (begin < 0) return text;
        var forms = text[(begin + 1)..].TrimEnd(']').Split('|');
        return text[..begin] + forms[isMultiple && forms.Length > 1 ? 1 : 0];
    }

    static string Text(string key) => Localization.Instance.Get(key);
}
