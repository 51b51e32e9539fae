namespace Brinewake.Program.Checks;

/// <summary>Tables: they load without errors, and every reference in them leads to a row.</summary>
sealed class TablesCheck : IContentCheck
{
    readonly Follower follower = new();

    public string Name => "tables";

    public IEnumerable<string> Run()
    {
        using var world = TableWorld.Open();
        FollowAbilities();
        FollowBuilds();
        FollowRewards();
        FollowTasks();
        FollowSales();
        return [.. TableWorld.Complaints.Select(error => "data(1,1): " + error), .. follower.Faults];
    }

    static readonly string[] fixedTags = ["start_equipment", "skirmish_victory", "skirmish_defeat", "afk_reward", "daily_reward"];

    void FollowAbilities()
    {
        var crew = new Names("ability of crew", CrewAbilityTemplateList.Iterator);
        var weapon = new Names("ability of guns", WeaponAbilityTemplateList.Iterator);
        var shield = new Names("ability of shields", ShieldAbilityTemplateList.Iterator);
        var utility = new Names("ability of utility items", UtilityAbilityTemplateList.Iterator);
        var ship = new Names("ability of ships", ShipAbilityTemplateList.Iterator);
        var captain = new Names("ability of captains", CaptainAbilityTemplateList.Iterator);
        follower.Follow("WeaponTemplateList", WeaponTemplateList.Iterator, row => row.abilities, weapon);
        follower.Follow("CrewTemplateList", CrewTemplateList.Iterator, row => row.abilities, crew);
        follower.Follow("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.Iterator.Where(row => row is not ShieldTemplate),
            row => row.abilities, utility);
        follower.Follow("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.GetCollection<ShieldTemplate>(), row => row.abilities, shield);
        follower.Follow("ShipTemplateList", ShipTemplateList.Iterator, row => row.passiveAbilities, ship);
        follower.Follow("ShipGear", ShipGearList.Iterator, row => row.abilityId, ship);
        follower.Follow("AmuletsTemplateList", AmuletsTemplateList.Iterator, row => row.abilities, ship);
        follower.Follow("FactionsList", FactionsList.Iterator, row => row.battleAbilities,
            new("ability of factions", FactionAbilityTemplateList.Iterator));
        follower.Follow("CaptainUpgradeTemplateList", CaptainUpgradeTemplateList.Iterator,
            row => row.abilitiesUpgrade.Keys.Append(row.abilityUnlock), captain + crew);
        foreach (var (kind, known) in new[]
        {
            (typeof(WeaponTemplate), weapon),
            (typeof(CrewTemplate), crew),
            (typeof(ShieldTemplate), shield),
            (typeof(UtilityEquipmentTemplate), utility),
        })
            follower.Follow("ItemUpgradeTemplateList", ItemUpgradeTemplateList.Iterator.Where(row => Kind(row.equipmentTemplateId) == kind),
                row => [row.firstAbilityTemplateId, row.secondAbilityTemplateId], known);
    }

    static Type Kind(string item) => Utils.GetTemplateById(item) switch
    {
        WeaponTemplate or CrewTemplate or ShieldTemplate => Utils.GetTemplateById(item).GetType(),
        _ => typeof(UtilityEquipmentTemplate),
    };

    void FollowBuilds()
    {
        var builds = new Names("build", EquipmentTemplateList.Iterator);
        follower.Follow("ShipTemplateList", ShipTemplateList.Iterator, row => row.initialEquipmentTemplateId, builds);
        follower.Follow("CampaignTemplateList", CampaignTemplateList.Iterator, row => row.equipmentTemplateId, builds);
        follower.Follow("SkirmishTipTemplateList", SkirmishTipTemplateList.Iterator, row => [row.enemyTemplate, row.counterTemplate], builds);
        follower.Follow("CaptainTemplateList", CaptainTemplateList.Iterator, row => row.crewTemplateId,
            new("captain's sailor", CrewTemplateList.AllFiltered(row => row.type == CrewType.Captain)));
        // The rules service charges no fragments for hiring a captain, but the game would.
        foreach (var row in CaptainUpgradeTemplateList.Iterator.Where(row => row is { level: 1, fragmentPrice: > 0 }))
            follower.Complain("CaptainUpgradeTemplateList", row.id, "a captain cannot be hired for parts");
        foreach (var build in EquipmentTemplateList.Iterator)
            foreach (var fault in BuildFaults.Of(build)) follower.Complain("EquipmentTemplateList", build.id, fault);
    }

    void FollowRewards()
    {
        var tags = new Names("reward tag", [.. RewardTemplateList.Iterator.SelectMany(row => row.tags)]);
        var boxes = new Names("loot box", LootBoxTemplateList.Iterator);
        follower.Follow("CampaignTemplateList", CampaignTemplateList.Iterator, row => [row.rewardId, row.rewardPoint], tags);
        follower.Follow("LevelTemplateList", LevelTemplateList.Iterator, row => row.rewardId, tags);
        follower.Follow("LootBoxTemplateList", LootBoxTemplateList.Iterator, row => row.reward, tags);
        follower.Follow("SkirmishLeagueTemplateList", SkirmishLeagueTemplateList.Iterator, row => row.rewardTag, tags);
        follower.Follow("ShopContentList", ShopContentList.Iterator, row => row.rewardTag, tags);
        follower.Follow("MissionTemplateList", MissionTemplateList.Iterator, row => row.rewardTag, tags);
        follower.Follow("AchievementTemplateList", AchievementTemplateList.Iterator, row => row.rewardTag, tags);
        follower.Follow("DailyTaskTemplateList", DailyTaskTemplateList.Iterator, row => row.rewardTag, tags);
        follower.Follow("DailyTasksMilestoneTemplateList", DailyTasksMilestoneTemplateList.Iterator, row => row.RewardTag, tags);
        follower.Follow("RateMeTemplateList", RateMeTemplateList.Iterator, row => row.rewardTag, tags);
        follower.Follow("ArmadaRewards", ArmadaRewardsList.Iterator, row => row.rewardTag, tags);
        follower.Follow("SocialServiceSettings", SocialServiceSettings.Iterator, row => row.rewardTag, tags);
        follower.Follow("ShortEvents", ShortEventTemplateList.Iterator.Where(row => row.Type != EventType.Raid),
            row => [row.winRewardTag, row.loseRewardTag], tags);
        follower.Follow("FactionEventsSettingsList", FactionEventsSettingsList.Iterator, row => [row.winRewardTag, row.loseRewardTag], tags);
        follower.Follow("BattlePassTemplateList", BattlePassTemplateList.Iterator, row => Enumerable.Range(0, row.milestones)
            .SelectMany(level => new[] { $"{row.rewardTagPrefix}milestone{level}_free", $"{row.rewardTagPrefix}milestone{level}_premium" }), tags);
        var enemies = Enumerable.Range(0, EquipmentTemplateList.GetSkirmishPredefinedEnemiesCount()).Select(number => $"skirmish_enemy_{number}");
        foreach (var tag in fixedTags.Concat(enemies).Where(tag => !tags.All.Contains(tag)))
            follower.Complain("RewardTemplateList", tag, "the game gives this reward, but it has no rows");
        follower.Follow("RewardTemplateList", RewardTemplateList.Iterator.Where(row => row.type == RewardItemType.LootBox), row => row.value, boxes);
        FollowGifts(RewardItemType.Ship, new("ship", ShipTemplateList.Iterator));
        FollowGifts(RewardItemType.Captain, new("captain", CaptainTemplateList.Iterator));
        FollowGifts(RewardItemType.Booster, new("booster", BoosterTemplateList.Iterator));
        FollowGifts(RewardItemType.Amulet, new("amulet", AmuletsTemplateList.Iterator));
        FollowGifts(RewardItemType.Gear, new("piece of gear", ShipGearList.Iterator));
        var items = new Names("item, ship or captain", [.. CrewTemplateList.Iterator, .. WeaponTemplateList.Iterator,
            .. UtilityEquipmentTemplateList.Iterator, .. ShipTemplateList.Iterator, .. CaptainTemplateList.Iterator]);
        FollowGifts(RewardItemType.Template, items);
        FollowGifts(RewardItemType.SpecificFragment, items);
    }

    void FollowGifts(RewardItemType type, Names known) =>
        follower.Follow("RewardTemplateList", RewardTemplateList.Iterator.Where(row => row.type == type), row => row.value, known);

    void FollowTasks()
    {
        follower.Follow("ShortEvents", ShortEventTemplateList.Iterator, row => row.boosterId, new("booster", BoosterTemplateList.Iterator));
        var events = new Names("event", ShortEventTemplateList.Iterator);
        follower.Follow("ShortEventsSchedule", ShortEventsScheduleTemplateList.Iterator, row => row.eventId, events);
        follower.Follow("FactionMissionTemplateList", FactionMissionTemplateList.Iterator, row => row.factionEventId, events);
        follower.Follow("FactionEventsSettingsList", FactionEventsSettingsList.Iterator, row => row.id, events);
        follower.Follow("FactionEventsSettingsList", FactionEventsSettingsList.Iterator, row => row.factions, new("faction", FactionsList.Iterator));
        follower.Follow("DailyTaskTemplateList", DailyTaskTemplateList.Iterator, row => row.replaceForTasks,
            new("daily task", DailyTaskTemplateList.Iterator));
        follower.Follow("FactionMissionTemplateList", FactionMissionTemplateList.Iterator, row => row.baseConditionId,
            new("thing to count", MissionBaseConditionTemplateList.Iterator));
        var conditions = new Names("condition", MissionConditionTemplateList.Iterator);
        follower.Follow("FactionMissionTemplateList", FactionMissionTemplateList.Iterator, row => row.conditions, conditions);
        follower.Follow("AchievementTemplateList", AchievementTemplateList.Iterator, row => row.conditions, conditions);
        FollowAll<Functions>("FunctionRestrictionsTemplateList", FunctionRestrictionsTemplateList.Iterator);
        FollowAll<MMGamemode>("MMGameModeSettings", MMGameModeSettingsList.Iterator);
        // Every conversation must belong to a region or a battle, or it would never be shown.
        var battles = CampaignTemplateList.Iterator.Select(row => Utils.CampaignIdToDialogId(row.id)).ToList();
        var asked = battles.Concat(battles.SelectMany(battle => new[] { battle + "_win", battle + "_afterReward" }))
            .Concat(CampaignTemplateList.Iterator.Select(row => Utils.RegionIndexToDialogId(row.mapIndex, row.regionIndex)));
        follower.Follow("DialogsTemplateList", DialogsTemplateList.Iterator, row => row.dialogId,
            new("place in the story", [.. asked, "intro_start", "intro_end"]));
    }

    /// <summary>Checks that every member of the enumeration has a row, and every row a member.</summary>
    void FollowAll<T>(string file, IEnumerable<AbstractTemplate> rows) where T : struct, Enum
    {
        follower.Follow(file, rows, row => row.id, new("such thing", [.. Utils.GetEnumNames<T>()]));
        foreach (var missing in Utils.GetEnumNames<T>().Except(rows.Select(row => row.id))) follower.Complain(file, missing, "has no row");
    }

    void FollowSales()
    {
        var products = new Names("product", ShopContentList.Iterator);
        follower.Follow("OffersExtraList", OffersExtraList.Iterator, row => [row.id, row.discountProductId], products);
        follower.Follow("OffersExtraList", OffersExtraList.AllFiltered(row => row.offerType != OfferType.AdaptiveShip), row => row.id,
            new("rule that shows an offer", OffersShowRulesTemplateList.Iterator));
        follower.Follow("OffersShowRulesTemplateList", OffersShowRulesTemplateList.Iterator, row => row.offerId,
            new("offer", OffersExtraList.Iterator));
        follower.Follow("ShopSales", ShopSalesList.Iterator, row => row.announcementId, new("announcement", SaleAnnouncementList.Iterator));
    }
}
