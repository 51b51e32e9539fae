/*
 * Looks up the text keys that the tables lead to among the keys of the English texts. Run builds
 * that set once and passes it to a step for each area of the game: things, abilities, places,
 * tasks, shop and events. Some keys come ready from a row, others are put together here from a
 * prefix and a field, so a prefix that changes in the texts must change here too. Keys that belong
 * to no row, such as those of raid settings or predefined enemies, are checked in loops that
 * complain by themselves.
 */
namespace Brinewake.Program.Checks.Tables;

/// <summary>Everything in the tables that players can see has a name and a description.</summary>
sealed class TableTextsCheck : ITableCheck
{
    CheckedTables references = null!;

    public void Run(CheckedTables tables)
    {
        references = tables;
        // Only the English keys are read, so a text that another language lacks does not show up
        // here.
        var texts = new Names("text", [.. TextFiles.Of(GameLanguage.English).Select(text => text.Key)]);
        CheckThings(texts);
        CheckAbilities(texts);
        CheckPlaces(texts);
        CheckTasks(texts);
        CheckShop(texts);
        CheckEvents(texts);
        // These keys come from RewardItemNamesData and not from a row, so the key itself takes the
        // place of the row id in the complaint.
        foreach (var key in RewardItemNamesData.Keys.Where(key => !texts.All.Contains(key)))
            references.Complain("RewardTemplateList", key, $"the kind of reward '{key}' lacks its text");
        // An empty name from GetItemName is the sign that a currency has no entry.
        foreach (var kind in Amounts.Kinds.Where(kind => RewardItemNamesData.GetItemName(kind, false).Length == 0))
            references.Complain("RewardTemplateList", Utils.WriteEnum(kind), $"the currency '{kind}' has no row in RewardLook.cs");
    }

    void CheckThings(Names texts)
    {
        // The rows arrive as plain templates, and only those that implement IUIHelper can tell
        // their keys. Any other row yields no keys and passes.
        foreach (var (table, rows) in ShownThings.All)
            references.Check(table, rows, row => row is IUIHelper shown
                ? [shown.GetLocalizationNameKey(), shown.GetLocalizationDescriptionKey()] : [], texts);
        // Takes all of the crew, including the captain's sailors that ShownThings leaves out. The
        // key of a stat is asked for together with the kind of its owner, which is why each table
        // passes its own ParameterType.
        references.Check("CrewTemplateList", CrewTemplateList.Iterator, row => NamesOf(row.visibleStats, ParameterType.Crew), texts);
        references.Check("WeaponTemplateList", WeaponTemplateList.Iterator, row => NamesOf(row.visibleStats, ParameterType.Weapon), texts);
        references.Check("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.Iterator,
            row => NamesOf(row.visibleStats, ParameterType.Item), texts);
        references.Check("AmuletsTemplateList", AmuletsTemplateList.Iterator, row => [row.NameKey, row.DescriptionKey], texts);
        references.Check("ShipGear", ShipGearList.Iterator, row => row.GetLocalizationShortDescriptionKey(), texts);
        references.Check("LootBoxTemplateList", LootBoxTemplateList.Iterator, row => "item_name_" + row.name, texts);

        static IEnumerable<string> NamesOf(Parameter[] stats, ParameterType type) =>
            stats.Select(stat => ParameterHelper.GetNameLocalizationKey(stat, type));
    }

    void CheckAbilities(Names texts)
    {
        // Takes only abilities that the player can see. Those of factions have a key of their own
        // and are checked below; those of boosters and of ship gear are not checked for these
        // keys. The name key is made from the name, but both description keys from the description
        // field, so abilities may share a description.
        references.Check("AbilityTemplateList",
            AbilitiesCheck.All.Where(row => row.isAvailableForUiShow && row is not (FactionAbilityTemplate or BoosterBattleAbility)
                && !row.id.StartsWith("ship_gear_", StringComparison.Ordinal)),
            row => ["ability_name_" + row.name, "ability_description_" + row.description, "ability_description_short_" + row.description], texts);
        references.Check("AbilityTemplateList", FactionAbilityTemplateList.GetAll(), row => row.GetDescriptionKey(), texts);
    }

    void CheckPlaces(Names texts)
    {
        // With map 2 and region 3 the last two keys are map_name_2 and region_name_2_3.
        references.Check("CampaignTemplateList", CampaignTemplateList.Iterator,
            row => [row.GetName(), $"map_name_{row.mapIndex}", $"region_name_{row.mapIndex}_{row.regionIndex}"], texts);
        // The characters are the keys of the left and right collections, and each needs a name
        // besides the text and its speaker.
        references.Check("DialogsTemplateList", DialogsTemplateList.Iterator,
            row => [row.GetTextLocalizationId(), row.GetSpeakerNameLocalizationId(),
                .. row.leftCharacters.Keys.Concat(row.rightCharacters.Keys).Select(character => "dialog_character_" + character)], texts);
        // Enemies count from 0, so three of them need the names 0 to 2. The "is var" part always
        // matches and only gives the key a name; the second half decides.
        for (var number = 0; number < EquipmentTemplateList.GetSkirmishPredefinedEnemiesCount(); number++)
            if ("skirmish_tutorial_enemy_name_" + number is var name && !texts.All.Contains(name))
                references.Complain("EquipmentTemplateList", "SkirmishEnemy" + number, name, texts);
        references.Check("LevelRankList", LevelRankList.Iterator, row => row.nameId, texts);
        references.Check("SkirmishLeagueTemplateList", SkirmishLeagueTemplateList.Iterator, row => row.GetNameLocalizationKey(), texts);
        references.Check("SkirmishTipTemplateList", SkirmishTipTemplateList.Iterator, row => row.description, texts);
    }

    void CheckTasks(Names texts)
    {
        references.Check("MissionTemplateList", MissionTemplateList.AllFiltered(CanBeCounted),
            row => [row.GetTitleLocalizationKey(), "mission_descr_" + row.baseConditionId], texts);
        // Achievements with the same title key are reduced to the first, so that a missing title
        // is reported once and not for each of them.
        references.Check("AchievementTemplateList",
            AchievementTemplateList.AllFiltered(CanBeCounted).DistinctBy(row => row.GetTitleLocalizationKey()),
            row => [row.GetTitleLocalizationKey(), "mission_descr_" + row.baseConditionId], texts);
        references.Check("FactionMissionTemplateList", FactionMissionTemplateList.AllFiltered(CanBeCounted),
            row => "mission_descr_" + row.baseConditionId, texts);
        // Here one text that begins with the prefix is enough. If there is one, an empty name is
        // passed on; if not, the prefix itself, which is then certain to be missing, because a
        // text equal to it would also begin with it.
        references.Check("MissionConditionTemplateList", MissionConditionTemplateList.AllFiltered(row => row.argLocalizationPrefix.Length > 0),
            row => texts.All.Any(text => text.StartsWith(row.argLocalizationPrefix, StringComparison.Ordinal))
                ? "" : row.argLocalizationPrefix, texts);
        references.Check("DailyTaskTemplateList", DailyTaskTemplateList.Iterator, row => [row.title, row.description], texts);
    }

    /// <summary>
    /// A task whose base condition has no row is left out of the text checks, so its texts are not
    /// asked for.
    /// </summary>
    static bool CanBeCounted(AbstractMissionTemplate task) => MissionBaseConditionTemplateList.Contains(task.baseConditionId);

    void CheckShop(Names texts)
    {
        references.Check("ShopContentList", ShopContentList.Iterator, row => [row.name, row.description], texts);
        references.Check("OffersExtraList", OffersExtraList.Iterator, row => [row.name, row.description], texts);
        references.Check("ShopSales", ShopSalesList.Iterator, row => row.timerKey, texts);
        references.Check("ShopSalesAnnouncements", SaleAnnouncementList.Iterator, row => [row.headerKey, row.descriptionKey, row.buttonKey], texts);
    }

    void CheckEvents(Names texts)
    {
        references.Check("FactionsList", FactionsList.Iterator,
            row => [row.NameKey, row.DescriptionKey, "faction_join_" + row.id, "faction_refused_" + row.id, "leaderboard_header_" + row.id], texts);
        // Several parts are optional: a missing description or push message becomes an empty name,
        // and an event without an announcement adds no keys. Each block of an announcement needs
        // its own text.
        references.Check("ShortEvents", ShortEventTemplateList.Iterator,
            row => [row.NameLocalizationKey, row.DescriptionLocalizationKey ?? "", "short_event_over_" + row.name,
                row.PushMessageLocalizationKey is { } push ? "push_text_" + push : "",
                .. row.announcement?.content.Select(block => row.AnnouncementTextPrefix + block.text) ?? []], texts);
        var raid = RaidSettings.Instance;
        // Raid settings have no rows, so each key is paired with the name of its setting. Unlike
        // the optional names above, an empty one is looked up here too.
        foreach (var (setting, name) in new[] { ("default_name_common", raid.defaultNameCommon), ("default_name_mini_boss", raid.defaultNameMiniBoss),
            ("default_name_boss", raid.defaultNameBoss), ("default_fort_name", raid.defaultFortName) })
            if (!texts.All.Contains(name)) references.Complain("RaidSettings", setting, name, texts);
        references.Check("EquipmentTemplateList", EquipmentTemplateList.Instance.GetAllRaidMercenariesBuilds(), row => "raid_mercenary_" + row.id, texts);
        // The two keys use different fields, the title for the name and the id for the
        // announcement.
        references.Check("BattlePassTemplateList", BattlePassTemplateList.Iterator,
            row => ["battle_pass_" + row.title, "battle_pass_announcement_" + row.id], texts);
        references.Check("PatchNoteTemplateList", PatchNoteTemplateList.Iterator, row => row.localizationKey, texts);
    }
}
