/*
 * Builds the list of displayed entries from a reward tag, a level, a granted reward or shop rows.
 * The tag and shop paths compute amounts with CountOf and keep certain amounts apart from possible
 * ones, so they need a loaded UserProfile; the path for a granted reward takes the amounts as they
 * are. Each path merges rows that belong together into one RewardItemData, but by different rules.
 * GetForShop returns a plain list, while the constructors fill items, which the queries at the end
 * read.
 */
namespace Brinewake.Lobby.Rewards;

/// <summary>The displayed entries of a reward, either expected from a reward tag or already granted.</summary>
public sealed class RewardSummary
{
    /// <summary>
    /// Entries stand in the order in which they were first met, and RewardsWindowDialog creates its
    /// cards in that order.
    /// </summary>
    public readonly List<RewardItemData> items = [];

    // ---- expected from a tag

    /// <param name="enemyShipTemplateId">If given, the coins and experience for beating this ship are included.</param>
    public RewardSummary(string rewardTag, string? enemyShipTemplateId = null) : this(rewardTag, enemyShipTemplateId, PlayerLevel) { }

    /// <summary>
    /// The level is a parameter so that the reward for a level is computed for that level and not
    /// for the player's present one.
    /// </summary>
    RewardSummary(string rewardTag, string? enemyShipTemplateId, int level)
    {
        // All alternative rows of the tag share this one entry, whatever their kinds; it keeps the
        // kind of the first.
        RewardItemData? alternatives = null;
        var enemy = string.IsNullOrEmpty(enemyShipTemplateId) ? null : ShipTemplateList.Get(enemyShipTemplateId);
        foreach (var row in RewardTemplateList.GetByTag(rewardTag).Where(row => IsOfUse(row.type)))
        {
            var count = CountOf(row, level);
            if (row.IsAlternative)
            {
                // Rows of 10 at 60 percent and 30 at 40 percent show 10 to 30, because the chances
                // add up to 100.
                if (alternatives != null) alternatives.AddItemsCount(0, 0, count, row.dropChance.valueFrom);
                else
                    items.Add(alternatives = new("", row.type, RewardItemGroup.ItemUnknown, 0, 0, count, row.dropChance.valueFrom,
                        isAlternative: true));
                continue;
            }
            // A certain row of 50 counts as 50 to 50, while one with a lower chance counts as 0 to
            // 50.
            var (sure, possible) = IsSure(row) ? (count, 0) : (0, count);
            // The ship's values replace the certain amount of an existing row. A tag without a
            // ShipSoft or ExpShip row shows no coins or experience for the enemy.
            if (enemy != null && row.type == RewardItemType.ShipSoft) sure = enemy.winSoft;
            if (enemy != null && row.type == RewardItemType.ExpShip) sure = enemy.winExp;
            // Each kind of chest keeps its own entry, since the pictures differ.
            if (items.Find(line => line != alternatives && line.GetItemType == row.type
                && (row.type != RewardItemType.LootBox || line.GetItemID == row.value)) is { } line)
                line.AddItemsCount(sure, possible, 0, 0);
            else items.Add(new(row.value, row.type, RewardItemGroup.Null, sure, possible));
        }
    }

    /// <summary>The reward for reaching a level, and everything that the level unlocks.</summary>
    public RewardSummary(string rewardTag, int level) : this(rewardTag, null, level)
    {
        var unlocked = WeaponTemplateList.Iterator.Concat<AbstractTemplate>(CrewTemplateList.Iterator).Concat(UtilityEquipmentTemplateList.Iterator)
            .Concat(ShipTemplateList.Iterator).Concat(CaptainTemplateList.Iterator);
        // The level must match exactly, so that things unlocked earlier don't appear again. These
        // entries have a count of 0, as they are unlocked and not granted.
        foreach (var row in unlocked.Where(row => row.levelRequired == level && RewardVisualData.TemplateIsAvailable(row)))
            items.Add(new(row.id, TypeOf(row), RewardItemGroup.ItemUnknown, 0));
    }

    /// <summary>
    /// The first match wins, so a derived template class must stand above its base class.
    /// </summary>
    static RewardItemType TypeOf(AbstractTemplate? row) => row switch
    {
        CrewTemplate => RewardItemType.Crew,
        AbstractEquipmentTemplate => RewardItemType.Equipment,
        ShipTemplate => RewardItemType.Ship,
        CaptainTemplate => RewardItemType.Captain,
        _ => RewardItemType.Fragment,
    };

    /// <summary>False for experience at the highest level and for flags after the season's last step.</summary>
    public static bool IsOfUse(RewardItemType type) => type switch
    {
        RewardItemType.Experience or RewardItemType.ExpShip => UserProfile.GetExperienceToNextLevel() != -1,
        RewardItemType.BattlePassPoints => UserProfile.Instance is not { battlePass: { } season } || !BattlePassProgress.Of(season).IsOver,
        _ => true,
    };

    /// <summary>
    /// Both ends of the chance range must be 100.
    /// </summary>
    static bool IsSure(RewardTemplate row) => row.dropChance is { valueFrom: 100, valueTo: 100 };

    static int PlayerLevel => UserProfile.Instance.level;

    /// <summary>The minimum amount for a player of this level.</summary>
    static int CountOf(RewardTemplate row, int level)
    {
        // Level 1 gets no bonus. For a count of 200, a bonus of 10 percent and a step of 3, level
        // 7 gives 200 + 20 * (6 / 3) = 240. A percentage is turned into an amount first, unless
        // the count is a percentage itself. Math.Round takes exact halves to the even number.
        var (count, bonus) = (row.count.valueFrom, row.levelBonus.valueFrom);
        if (row.levelBonus.isValuePercent && !row.count.isValuePercent) bonus *= count / 100;
        return (int)Math.Round((double)(count + bonus * ((level - 1) / row.levelBonusStep)));
    }

    // ---- granted

    public RewardSummary(Reward? reward)
    {
        // A missing reward gives an empty summary, for which IsEmpty is true.
        if (reward == null) return;
        foreach (var kind in Amounts.Kinds)
        {
            // The premium pass is a flag and not an amount, so it gets its line here, ahead of the
            // points and even if there are none.
            if (kind == RewardItemType.BattlePassPoints && reward.battlePass) AddLine(RewardItemType.BattlePassPremium, 1);
            if (reward.Has(kind) && IsOfUse(kind)) AddLine(kind, reward[kind]);
        }
        // Two ships of the same template become one entry with a count of 2.
        foreach (var ship in reward.ships) AddItem(ship.templateId, RewardItemType.Ship, RewardItemGroup.Null, 1);
        foreach (var recipe in reward.craftDataTemplates) AddItem(recipe.itemTemplateId, RewardItemType.Fragment, RewardItemGroup.Null, 1);
        // Fragments may all have been exchanged for currency.
        foreach (var (id, count) in reward.itemFragments) if (count > 0) AddItem(id, RewardItemType.SpecificFragment, RewardItemGroup.Null, count);
        foreach (var captain in reward.captains) AddItem(captain.templateId, RewardItemType.Captain, RewardItemGroup.Null, 1);
        foreach (var booster in reward.boosters) AddItem(booster.templateId, RewardItemType.Booster, RewardItemGroup.Null, booster.count);
        foreach (var amulet in reward.amulets) AddItem(amulet.id, RewardItemType.Amulet, RewardItemGroup.Null, amulet.count);
        foreach (var gear in reward.shipGear) AddItem(gear.templateId, RewardItemType.Gear, RewardItemGroup.Null, 1);
        // At the end of the event's road, no points are added.
        foreach (var (id, points) in reward.shortEventPoints ?? [])
            if (points > 0) AddItem(id, RewardItemType.ShortEventPoints, RewardItemGroup.Null, points);
    }

    /// <summary>
    /// The empty id marks a plain amount of the kind.
    /// </summary>
    void AddLine(RewardItemType type, int count) => AddItem("", type, RewardItemGroup.Null, count);

    void AddItem(string id, RewardItemType type, RewardItemGroup group, int count, int maxCount = 0, int alternativeCount = 0,
        float alternativeChance = 0) =>
        AddItem(items, id, type, group, count, maxCount, alternativeCount, alternativeChance);

    /// <summary>
    /// Merges only if kind, group and id all agree. It is static so that GetForShop can use it on a
    /// list of its own.
    /// </summary>
    static void AddItem(List<RewardItemData> items, string id, RewardItemType type, RewardItemGroup group, int count, int maxCount,
        int alternativeCount, float alternativeChance)
    {
        if (items.Find(line => line.GetItemType == type && line.GetItemGroup == group && line.GetItemID == id) is { } line)
            line.AddItemsCount(count, maxCount, alternativeCount, alternativeChance);
        else items.Add(new(id, type, group, count, maxCount, alternativeCount, alternativeChance));
    }

    // ---- for the shop: uncertain entries show their maximum

    public static List<RewardItemData> GetForShop(params string[] rewardTags) => GetForShop(rewardTags.SelectMany(RewardTemplateList.GetByTag));

    /// <summary>
    /// Unlike the constructor for tags, this keeps rows that IsOfUse would drop and leaves
    /// alternatives apart if their kind or id differs.
    /// </summary>
    public static List<RewardItemData> GetForShop(IEnumerable<RewardTemplate> rows)
    {
        var items = new List<RewardItemData>();
        foreach (var row in rows)
        {
            // Rows for which LineOf returns null get no entry.
            if (LineOf(row) is not var (id, group)) continue;
            var count = CountOf(row, PlayerLevel);
            if (IsSure(row)) AddItem(items, id, row.type, group, count, 0, 0, 0);
            else if (row.alternative == 0) AddItem(items, id, row.type, group, 0, count, 0, 0);
            else AddItem(items, id, row.type, group, 0, 0, count, row.dropChance.valueTo);
        }
        return items;
    }

    /// <summary>
    /// Chooses the id and group under which a row is merged, or null to leave the row out.
    /// </summary>
    static (string Id, RewardItemGroup Group)? LineOf(RewardTemplate row)
    {
        switch (row.type)
        {
            case RewardItemType.Ship: return (row.value, RewardItemGroup.ItemCommon);
            // Fragments of different things get an entry each, with the name.
            case RewardItemType.LootBox or RewardItemType.Captain or RewardItemType.Booster or RewardItemType.Amulet or RewardItemType.GearRandom
                or RewardItemType.Gear or RewardItemType.SpecificFragment:
                return (row.value, RewardItemGroup.Null);
            // Left out on purpose and so without the error that the next kinds log.
            case RewardItemType.BattlePassPremium: return null;
            case RewardItemType.Weapon or RewardItemType.SkirmishRating or RewardItemType.Crew or RewardItemType.Shield or RewardItemType.ExpShip
                or RewardItemType.ShipSoft
                or RewardItemType.Equipment or RewardItemType.ArmadaRating or RewardItemType.ShortEventPoints or RewardItemType.Null:
                World.Current.Log.Error($"Неизвестный тип награды: {row.type}. Нужно настроить его отображение.");
                return null;
            // With an empty id, all rows of such a kind fall into one entry, for example two rows
            // of coins.
            default: return ("", RewardItemGroup.Null);
        }
    }

    // ---- queries

    public bool IsEmpty() => items.Count == 0;
    public bool IsShipInReward() => Has(RewardItemType.Ship);
    public bool IsCaptainInReward() => Has(RewardItemType.Captain);
    /// <summary>
    /// Recipes of a granted reward are listed as Fragment, which is why that kind counts here.
    /// </summary>
    public bool IsEquipmentInReward() => Has(RewardItemType.Template) || Has(RewardItemType.Fragment);
    public bool IsAnyBoostersInReward() => Has(RewardItemType.Booster) || Has(RewardItemType.RandomBooster);
    /// <summary>
    /// True for an empty summary as well; the same holds for AllItemsIsHaveID.
    /// </summary>
    public bool IsRewardWithSingleType(RewardItemType type) => items.TrueForAll(line => line.GetItemType == type);
    public bool AllItemsIsHaveID() => items.TrueForAll(line => line.IsFamousItem);
    public bool IsFragmentsInReward() => items.Exists(line => line.IsFragment);

    /// <summary>Whether it contains nothing but ship fragments.</summary>
    public bool IsOnlyShipFragments() => items.Count > 0 && items.TrueForAll(line => line.GetItemType == RewardItemType.RandomShipFragment
        || line.GetItemType == RewardItemType.SpecificFragment && ShipTemplateList.Contains(line.GetItemID));

    bool Has(RewardItemType type) => items.Exists(line => line.GetItemType == type);
}
