/*
 * Asks the rows of the tables for the keys of their texts and reports keys that the English texts
 * lack. Run opens the tables, builds one set of known keys and passes it to the Follow methods,
 * each of which covers a group of tables. These return nothing: they hand their rows to the shared
 * follower, whose faults Run returns at the end. To cover a new table, add a call with its file,
 * its rows and the keys made from a row.
 */
namespace Brinewake.Program.Checks;

/// <summary>Everything in the tables that players can see has a name and a description.</summary>
sealed class TableTextsCheck : IContentCheck
{
    readonly Follower follower = new();

    public string Name => "table texts";

    public IEnumerable<string> Run()
    {
        using var world = TableWorld.Open();
        // Only English is compared, so a key missing from another language alone gives no fault
        // here.
        var texts = new Names("text", [.. TextFiles.Of(GameLanguage.English).Select(text => text.Key)]);
        FollowThings(texts);
        FollowAbilities(texts);
        FollowPlaces(texts);
        FollowTasks(texts);
        FollowShop(texts);
        FollowEvents(texts);
        // These keys belong to no row, so they are compared directly and the key itself stands
        // where a row's id would.
        foreach (var key in RewardItemNamesData.Keys.Where(key => !texts.All.Contains(key)))
            follower.Complain("RewardTemplateList", key, "a kind of reward lacks this text");
        return follower.Faults;
    }

    /// <summary>
    /// Most things here need a name and a description, which Both asks for. Gear needs a short
    /// description as well, and loot boxes only a name.
    /// </summary>
    void FollowThings(Names texts)
    {
        Both("WeaponTemplateList", WeaponTemplateList.Iterator);
        // Captains are left out of the crew, as their texts are asked for through
        // CaptainTemplateList below.
        Both("CrewTemplateList", CrewTemplateList.AllFiltered(row => row.type != CrewType.Captain));
        Both("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.Iterator);
        Both("ShipTemplateList", ShipTemplateList.Iterator);
        Both("CaptainTemplateList", CaptainTemplateList.Iterator);
        Both("BoosterTemplateList", BoosterTemplateList.Iterator);
        Both("AmuletsTemplateList", AmuletsTemplateList.Iterator);
        Both("ShipGear", ShipGearList.Iterator);
        follower.Follow("ShipGear", ShipGearList.Iterator, row => row.GetLocalizationShortDescriptionKey(), texts);
        // The key is made from the row's name, not its id: a box named "small" needs
        // "item_name_small".
        follower.Follow("LootBoxTemplateList", LootBoxTemplateList.Iterator, row => "item_name_" + row.name, texts);

        // The constraints ask for a template that can also tell its own keys, so a table whose
        // rows lack IUIHelper needs a call to Follow instead.
        void Both<T>(string file, IEnumerable<T> rows) where T : AbstractTemplate, IUIHelper =>
            follower.Follow(file, rows, row => [row.GetLocalizationNameKey(), row.GetLocalizationDescriptionKey()], texts);
    }

    /// <summary>
    /// The six lists share a base type and the same three keys, so one loop serves them. Rows that
    /// are not shown to players are skipped, and so are those whose id starts with "ship_gear_". A
    /// row with the name "fire" and the description "burn" needs "ability_name_fire",
    /// "ability_description_burn" and "ability_description_short_burn".
    /// </summary>
    void FollowAbilities(Names texts)
    {
        foreach (var abilities in new IEnumerable<AbstractBaseAbilityTemplate>[]
            { CrewAbilityTemplateList.GetAll(), WeaponAbilityTemplateList.GetAll(), ShieldAbilityTemplateList.GetAll(), UtilityAbilityTemplateList.GetAll(), ShipAbilityTemplateList.GetAll(), CaptainAbilityTemplateList.GetAll() })
            follower.Follow("AbilityTemplateList",
                abilities.Where(row => row.isAvailableForUiShow && !row.id.StartsWith("ship_gear_", StringComparison.Ordinal)),
                row => ["ability_name_" + row.name, "ability_description_" + row.description, "ability_description_short_" + row.description], texts);
        follower.Follow("AbilityTemplateList", FactionAbilityTemplateList.GetAll(), row => row.GetDescriptionKey(), texts);
    }

    /// <summary>
    /// Names of maps and regions are made from indexes, so a row with map 1 and region 2 needs
    /// "map_name_1" and "region_name_1_2" besides its own name.
    /// </summary>
    void FollowPlaces(Names texts)
    {
        follower.Follow("CampaignTemplateList", CampaignTemplateList.Iterator,
            row => [row.GetName(), $"map_name_{row.mapIndex}", $"region_name_{row.mapIndex}_{row.regionIndex}"], texts);
        follower.Follow("DialogsTemplateList", DialogsTemplateList.Iterator,
            row => [row.GetTextLocalizationId(), row.GetSpeakerNameLocalizationId()], texts);
        follower.Follow("LevelRankList", LevelRankList.Iterator, row => row.nameId, texts);
        follower.Follow("SkirmishLeagueTemplateList", SkirmishLeagueTemplateList.Iterator, row => row.GetNameLocalizationKey(), texts);
        follower.Follow("SkirmishTipTemplateList", SkirmishTipTemplateList.Iterator, row => row.description, texts);
    }

    /// <summary>
    /// Missions, achievements and faction missions take their description from the condition, so
    /// rows with the same baseConditionId share one text. Daily tasks hold whole keys in their
    /// columns.
    /// </summary>
    void FollowTasks(Names texts)
    {
        follower.Follow("MissionTemplateList", MissionTemplateList.Iterator,
            row => [row.GetTitleLocalizationKey(), "mission_descr_" + row.baseConditionId], texts);
        follower.Follow("AchievementTemplateList", AchievementTemplateList.Iterator,
            row => [row.GetTitleLocalizationKey(), "mission_descr_" + row.baseConditionId], texts);
        follower.Follow("FactionMissionTemplateList", FactionMissionTemplateList.Iterator, row => "mission_descr_" + row.baseConditionId, texts);
        follower.Follow("DailyTaskTemplateList", DailyTaskTemplateList.Iterator, row => [row.title, row.description], texts);
    }

    /// <summary>
    /// The columns of these tables hold whole keys, so nothing is put before them.
    /// </summary>
    void FollowShop(Names texts)
    {
        follower.Follow("ShopContentList", ShopContentList.Iterator, row => [row.name, row.description], texts);
        follower.Follow("OffersExtraList", OffersExtraList.Iterator, row => [row.name, row.description], texts);
        follower.Follow("ShopSales", ShopSalesList.Iterator, row => row.timerKey, texts);
        follower.Follow("ShopSalesAnnouncements", SaleAnnouncementList.Iterator, row => [row.headerKey, row.descriptionKey, row.buttonKey], texts);
    }

    /// <summary>
    /// A short event may lack a description or a push message, and its null becomes an empty key.
    /// For a battle pass the title makes the first key and the id the second: title "storm" and id
    /// "s3" need "battle_pass_storm" and "battle_pass_announcement_s3".
    /// </summary>
    void FollowEvents(Names texts)
    {
        follower.Follow("FactionsList", FactionsList.Iterator, row => [row.NameKey, row.DescriptionKey], texts);
        follower.Follow("ShortEvents", ShortEventTemplateList.Iterator,
            row => [row.NameLocalizationKey, row.DescriptionLocalizationKey ?? "", row.PushMessageLocalizationKey ?? ""], texts);
        follower.Follow("BattlePassTemplateList", BattlePassTemplateList.Iterator,
            row => ["battle_pass_" + row.title, "battle_pass_announcement_" + row.id], texts);
        follower.Follow("PatchNoteTemplateList", PatchNoteTemplateList.Iterator, row => row.localizationKey, texts);
    }
}
