/*
 * Keeps one table that maps each kind of reward to its icon, name key, card background and hint.
 * The classes for names and pictures read it through Of, which answers with a common fallback for
 * kinds outside the table. NameKeys and HintKeys list the text ids that the table refers to, so a
 * new row is included in them without further changes.
 */
namespace Brinewake.Lobby.Rewards;

/// <summary>How a kind of reward is displayed.</summary>
/// <param name="NameKey">Its text may have a form for one and a form for several.</param>
/// <param name="Background">The name of the card's background in the theme.</param>
/// <param name="Hint">The text id of the card's hint, if all of this kind have the same.</param>
sealed record RewardLook(string Icon, string NameKey = "", string Background = "card.2", string Hint = "")
{
    /// <summary>
    /// An icon key that starts with "icon/" is drawn in the flat colour by
    /// RewardItemSpritesData.Show; other pictures keep their own colours, so the prefix matters
    /// when a row is changed. A row without a name key gives an empty name, and one without a
    /// background uses "card.2". If a kind is entered twice, the later row silently replaces the
    /// earlier one.
    /// </summary>
    [Shared("a table of looks")]
    static readonly Dictionary<RewardItemType, RewardLook> looks = new()
    {
        [RewardItemType.Experience] = new("goods/star", "item_name_experience", "card.5"),
        [RewardItemType.ExpShip] = new("goods/star", "item_name_experience", "card.5"),
        [RewardItemType.Soft] = new("coin", "item_name_cash_soft", "card.5", "soft"),
        [RewardItemType.ShipSoft] = new("coin", "item_name_cash_soft", "card.5"),
        [RewardItemType.Hard] = new("gem", "reward_type_hard", "card.3", "hard"),
        [RewardItemType.SkirmishRating] = new("trophy", "item_name_skirmish_rating", "card.3"),
        [RewardItemType.ArmadaRating] = new("trophy", "item_name_armada_rating", "card.3"),
        [RewardItemType.ShortEventPoints] = new("goods/flag_race", "item_name_short_event_points", "card.3"),
        [RewardItemType.CaptainMedals] = new("medal", "reward_type_captain_medals", "card.4", "captain_medals"),
        [RewardItemType.BattlePassPoints] = new("goods/flag", "reward_type_battle_pass_points", "card.4"),
        [RewardItemType.BattlePassPremium] = new("goods/ticket", Background: "card.4"),
        [RewardItemType.DailyTaskPoints] = new("goods/task_point", "reward_type_daily_task_points"),
        [RewardItemType.Weapon] = new("icon/cannon", "reward_type_weapon"),
        [RewardItemType.Crew] = new("icon/account-group", "reward_type_crew"),
        [RewardItemType.Equipment] = new("icon/gift", "reward_type_equipment"),
        [RewardItemType.Template] = new("scroll", "reward_type_template"),
        [RewardItemType.LootBox] = new("chest", "reward_type_lootbox"),
        [RewardItemType.Ship] = new("icon/sail-boat", "reward_type_ship", "card.4"),
        [RewardItemType.Captain] = new("icon/ship-wheel", "reward_type_captain", "card.4"),
        [RewardItemType.Fragment] = new("icon/parts", "reward_type_fragment"),
        [RewardItemType.SpecificFragment] = new("icon/parts", "reward_type_specific_fragment"),
        [RewardItemType.RandomFragment] = new("goods/parts", "reward_type_random_fragment", Hint: "item_fragments"),
        [RewardItemType.RandomShipFragment] = new("goods/parts_ship", "reward_type_random_fragment", Hint: "ship_fragments"),
        [RewardItemType.RandomCaptainFragment] = new("goods/parts_captain", "reward_type_random_fragment", Hint: "captain_fragments"),
        [RewardItemType.Booster] = new("goods/booster", "reward_type_booster"),
        [RewardItemType.RandomBooster] = new("goods/booster", "reward_type_random_booster"),
        [RewardItemType.Amulet] = new("icon/necklace"),
        [RewardItemType.RandomAmulet] = new("icon/necklace"),
        [RewardItemType.Gear] = new("icon/cog"),
        [RewardItemType.GearRandom] = new("goods/boxes_gear"),
    };

    /// <summary>
    /// Shield and Null have no row, so they get this gift icon, an empty name and the default
    /// background.
    /// </summary>
    [Shared("a constant")] static readonly RewardLook other = new("icon/gift");

    /// <summary>
    /// The result is never null, so callers can read its properties directly.
    /// </summary>
    public static RewardLook Of(RewardItemType type) => looks.GetValueOrDefault(type, other);
    /// <summary>
    /// Rows without a name are left out. Keys may repeat, as Soft and ShipSoft share one.
    /// </summary>
    public static IEnumerable<string> NameKeys => looks.Values.Select(look => look.NameKey).Where(key => key.Length > 0);
    /// <summary>
    /// Each hint yields two ids: "soft" becomes "title_resourse_tips_soft" and
    /// "description_resourse_tips_soft". The spelling is part of the ids.
    /// </summary>
    public static IEnumerable<string> HintKeys => looks.Values.Where(look => look.Hint.Length > 0)
        .SelectMany(look => new[] { "title_resourse_tips_" + look.Hint, "description_resourse_tips_" + look.Hint });
}
