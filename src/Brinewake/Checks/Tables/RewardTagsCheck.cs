/*
 * Compares the reward tags that the game hands out with those in RewardTemplateList, in both
 * directions. Run sends each table that gives rewards through Check, which looks up its tags and
 * also collects them in the set of given tags. CheckSettings does the same for tags from
 * GameParameters and for those written in the code. CheckUnused then looks for tags that are
 * missing from that set, so it must run last, and a new source of rewards must be added before it,
 * or its tags would be reported as unused.
 */
namespace Brinewake.Program.Checks.Tables;

/// <summary>Everything that the game gives has a reward, and every reward is given somewhere.</summary>
sealed class RewardTagsCheck : ITableCheck
{
    /// <summary>
    /// No table names these tags. CheckSettings counts them as given; otherwise CheckUnused would
    /// report their rewards.
    /// </summary>
    static readonly string[] fixedTags = ["start_equipment", "skirmish_victory", "skirmish_defeat", "afk_reward", "daily_reward"];

    /// <summary>
    /// Read from the reward table when this object is created, so the tables must be loaded by
    /// then. A row may have several tags.
    /// </summary>
    readonly Names tags = new("reward tag", [.. RewardTemplateList.Iterator.SelectMany(row => row.tags)]);
    /// <summary>
    /// Collects tags whether or not a reward has them, and empty ones too; CheckUnused needs the
    /// unknown ones to decide if it can judge at all.
    /// </summary>
    readonly HashSet<string> given = [];
    CheckedTables references = null!;

    public void Run(CheckedTables tables)
    {
        references = tables;
        Check("CampaignTemplateList", CampaignTemplateList.Iterator, row => [row.rewardId, row.rewardPoint]);
        Check("LevelTemplateList", LevelTemplateList.Iterator, row => [row.rewardId]);
        // A loot box has a second reward whose tag is made from its id: the box "gold" needs
        // "additional_ad_reward_gold".
        Check("LootBoxTemplateList", LootBoxTemplateList.Iterator, row => [row.reward, "additional_ad_reward_" + row.id]);
        Check("SkirmishLeagueTemplateList", SkirmishLeagueTemplateList.Iterator, row => [row.rewardTag]);
        Check("ShopContentList", ShopContentList.Iterator, row => [row.rewardTag]);
        Check("MissionTemplateList", MissionTemplateList.Iterator, row => [row.rewardTag]);
        Check("AchievementTemplateList", AchievementTemplateList.Iterator, row => [row.rewardTag]);
        Check("DailyTaskTemplateList", DailyTaskTemplateList.Iterator, row => [row.rewardTag]);
        Check("DailyTasksMilestoneTemplateList", DailyTasksMilestoneTemplateList.Iterator, row => [row.RewardTag]);
        Check("RateMeTemplateList", RateMeTemplateList.Iterator, row => [row.rewardTag]);
        Check("ArmadaRewards", ArmadaRewardsList.Iterator, row => [row.rewardTag]);
        Check("SocialServiceSettings", SocialServiceSettings.Iterator, row => [row.rewardTag]);
        Check("FactionEventsSettingsList", FactionEventsSettingsList.Iterator, row => [row.winRewardTag, row.loseRewardTag]);
        // Milestones count from 0 and have two tags each. With the prefix "p_" and 2 milestones,
        // the tags run from p_milestone0_free to p_milestone1_premium, four in all.
        Check("BattlePassTemplateList", BattlePassTemplateList.Iterator, row => Enumerable.Range(0, row.milestones)
            .SelectMany(level => new[] { $"{row.rewardTagPrefix}milestone{level}_free", $"{row.rewardTagPrefix}milestone{level}_premium" }));
        // The value of a bonus is a reward tag only for this type; for other types an empty name
        // takes its place.
        Check("ShopSales", ShopSalesList.Iterator, row => [row.bonus.type == BonusType.Reward ? row.bonus.value : ""]);
        Check("ShortEvents", ShortEventTemplateList.Iterator, Rewards);
        CheckSettings();
        CheckUnused();
    }

    static IEnumerable<string> Rewards(ShortEventTemplate row)
    {
        // A raid has a tag for each enemy at each level and returns before the other tags of the
        // event are looked at. Levels and enemies count from 1 but the index of Select from 0,
        // hence the + 1: three builds give the enemies 1, 2 and 3.
        if (row.Type == EventType.Raid)
            return Enumerable.Range(1, EquipmentTemplateList.Instance.MaxRaidLevel).SelectMany(level =>
                EquipmentTemplateList.Instance.GetRaidBuilds(level).Select((_, enemy) => row.GetRaidRewardTag(level, enemy + 1)));
        // Only the tag of milestone 1 is made from the prefix here; the others come from the
        // trophy road. Without a prefix there is no such tag.
        string[] first = row.milestonesSettings.rewardTagPrefix.Length > 0 ? [row.MilestoneRewardTagPrefix + 1] : [];
        return [row.winRewardTag, row.loseRewardTag, .. first, .. row.GenerateTrophyRoadData().Select(milestone => milestone.rewardTag)];
    }

    void Check<T>(string table, IEnumerable<T> rows, Func<T, IEnumerable<string>> names) where T : AbstractTemplate
    {
        given.UnionWith(rows.SelectMany(names));
        // From three unknown tags in a row upwards, only the first is passed on. A battle pass
        // with a wrong prefix and 30 milestones thus gets one complaint instead of 60. With one or
        // two unknown tags, all names of the row are checked.
        references.Check(table, rows, row => names(row).Where(name => !tags.All.Contains(name)).ToArray() is { Length: > 2 } many
            // The text with which all of them begin is wrong.
            ? many[..1] : names(row), tags);
    }

    void CheckSettings()
    {
        // These tags are single settings without a row, so each is paired with the name of its
        // setting for the complaint.
        foreach (var (setting, tag) in new[]
        {
            ("armada_win_reward_tag_fixed", GameParameters.armadaWinRewardTagFixed),
            ("armada_win_reward_tag_per_won_fight", GameParameters.armadaWinRewardTagPerWonFight),
            ("armada_lose_reward_tag_fixed", GameParameters.armadaLoseRewardTagFixed),
            ("armada_lose_reward_tag_per_won_fight", GameParameters.armadaLoseRewardTagPerWonFight),
        })
        {
            given.Add(tag);
            if (tag.Length > 0 && !tags.All.Contains(tag)) references.Complain("GameParameters", setting, tag, tags);
        }
        // Enemies count from 0: three predefined ones need skirmish_enemy_0 to skirmish_enemy_2.
        string[] inCode = [.. fixedTags,
            .. Enumerable.Range(0, EquipmentTemplateList.GetSkirmishPredefinedEnemiesCount()).Select(number => $"skirmish_enemy_{number}")];
        given.UnionWith(inCode);
        foreach (var tag in inCode.Where(tag => !tags.All.Contains(tag)))
            references.Complain("RewardTemplateList", "", $"the game gives the reward '{tag}', but no row has it.{Nearest.Hint(tag, tags.All)}");
    }

    /// <summary>The tag of a reward that nobody ever receives is probably misspelled, unless what should give it has a fault.</summary>
    void CheckUnused()
    {
        // Any unknown tag makes the search for unused ones pointless. If a chest gives "golld" and
        // the reward is called "gold", the chest has been reported already, and "gold" would only
        // seem unused because of it.
        if (references.Book.Incomplete.Count > 0 || given.Any(tag => tag.Length > 0 && !tags.All.Contains(tag))) return;
        foreach (var row in RewardTemplateList.Iterator)
            foreach (var tag in row.tags.Where(tag => !given.Contains(tag)))
                references.Complain("RewardTemplateList", row.id, $"nothing in the game gives the reward '{tag}'.{Nearest.Hint(tag, given)}");
    }
}
