/*
 * Turns single records and lists of them into client objects, mostly through small mappings that
 * ConvertUserProfile and the reward conversion combine. All supplies the common treatment of
 * arrays, with null becoming empty; a few methods instead require their list. ConvertReward is the
 * hub: it converts ships, captains, boosters, amulets and gear, and calls itself through
 * ConvertLevelUpReward for a nested reward. Ships the player already owns go through ConvertShip,
 * ships in a reward through ConvertNewShip, which also equips them. Upgrades and raid ships can be
 * converted back to server records as well.
 */
namespace Brinewake.Core.Profile.Conversion;

/// <summary>Converts the single records contained in answers. Missing lists become empty ones.</summary>
public static partial class ServerDataConverter
{
    /// <summary>
    /// Gives one result per entry in the same order, in a new array. The entries themselves are not
    /// checked, so the converters passed in expect them to be non-null.
    /// </summary>
    static TTo[] All<TFrom, TTo>(TFrom[]? records, Converter<TFrom, TTo> convert) => records == null ? [] : Array.ConvertAll(records, convert);

    public static ShipData[] ConvertShipsArray(ServerShipData[]? ships) => All(ships, ConvertShip);

    /// <summary>
    /// Init runs after ToClientData because it works on the filled-in ship. ConvertNewShip relies
    /// on both steps being done before it reads the ship's template.
    /// </summary>
    public static ShipData ConvertShip(ServerShipData record)
    {
        var ship = record.ToClientData();
        ship.Init();
        return ship;
    }

    public static CaptainData[] ConvertCaptainsArray(ServerCaptainData[]? captains) =>
        All(captains, captain => new CaptainData(captain.templateId ?? "", captain.upgradeLevel));
    public static CraftDataTemplate[] ConvertCraftDataTemplate(ServerCraftDataTemplate[]? recipes) =>
        All(recipes, recipe => new CraftDataTemplate { itemTemplateId = recipe.itemId ?? "" });
    public static CraftDataTemplate[] ConvertCraftDataTemplate(ServerTemplateUnlockData[]? unlocks) =>
        All(unlocks, unlock => new CraftDataTemplate { itemTemplateId = unlock.itemId ?? "" });
    public static BoosterData[] ConvertBoostersArray(ServerBoosterData[]? boosters) =>
        All(boosters, booster => new BoosterData(booster.templateId ?? "", booster.count));
    public static AmuletData[] ConvertAmulets(ServerAmuletData[]? amulets) => All(amulets, amulet => amulet.ToClientData());
    public static ShipUpgradeData[] ConvertShipUpgrades(ServerShipUpgradeData[]? upgrades) => All(upgrades, upgrade => upgrade.ToClientData());
    public static List<ShipGearData> ConvertShipGear(ServerShipGearData[]? gear) =>
        [.. All(gear, piece => piece.ToClientData())];
    /// <summary>
    /// Needs an array, unlike the methods built on All: Select throws on null. A transaction
    /// without an id still yields an entry, an empty string, so the count is kept.
    /// </summary>
    public static List<string> ConvertScutiTransactions(ScutiTransaction[] transactions) =>
        [.. transactions.Select(transaction => transaction.id ?? "")];
    public static PurchaseData[] ConvertPurchaseData(ServerPurchaseData[]? purchases) =>
        All(purchases, purchase => new PurchaseData
        {
            shopId = purchase.shopId ?? "",
            productId = purchase.productId ?? "",
            price = purchase.price ?? "",
        });

    /// <summary>
    /// Never returns null: without a record the result holds an empty dictionary, so callers can
    /// look up fragments at once.
    /// </summary>
    public static ItemFragmentsData ConverItemFragmentsData(ServerItemFragmentsData? record) =>
        new() { fragments = ConvertItemFragments(record?.fragments) };
    /// <summary>
    /// Copies the dictionary, so that later changes to the client's counts do not reach the record.
    /// ConvertReward also uses it for event points, which have the same shape.
    /// </summary>
    public static Dictionary<string, int> ConvertItemFragments(Dictionary<string, int>? fragments) => fragments == null ? [] : new(fragments);
    public static AdsData ConvertAdsData(ServerAdsData ads) => new(ads);
    public static ArmadaData ConvertArmadaData(ServerArmadaData? armada) => armada?.ToClientData() ?? new();
    public static List<string> CopyStringList(List<string>? list) => list == null ? [] : [.. list];

    /// <summary>
    /// The value type of the dictionary selects the direction: server upgrades come out as client
    /// ones here, and the overload further down does the reverse. Item ids are kept as keys.
    /// </summary>
    public static Dictionary<string, ItemUpgradeInfo> ConvertAllUpgrades(Dictionary<string, ItemUpgradeServerInfo>? upgrades) =>
        upgrades?.ToDictionary(item => item.Key, item => ConvertEquipmentUpgrades(item.Value)) ?? [];

    public static ItemUpgradeInfo ConvertEquipmentUpgrades(ItemUpgradeServerInfo record) => new()
    {
        level = record.level,
        abilities = new(record.abilities),
        stats = ConvertEquipmentStatsUpgrade(record.stats),
    };

    /// <summary>
    /// Stat names are parsed to Parameter values. Two names that parse to the same value make
    /// ToDictionary throw, as it accepts no duplicate keys.
    /// </summary>
    public static Dictionary<Parameter, int> ConvertEquipmentStatsUpgrade(Dictionary<string, int>? stats) =>
        stats?.ToDictionary(stat => Utils.ParseEnum<Parameter>(stat.Key), stat => stat.Value) ?? [];

    /// <summary>
    /// Writes stats with Utils.WriteEnum where the other direction reads them with Utils.ParseEnum.
    /// The two must agree on names, or upgrades would not survive being converted there and back.
    /// </summary>
    public static Dictionary<string, ItemUpgradeServerInfo> ConvertAllUpgrades(Dictionary<string, ItemUpgradeInfo>? upgrades) =>
        upgrades?.ToDictionary(item => item.Key, item => new ItemUpgradeServerInfo
        {
            level = item.Value.level,
            abilities = new(item.Value.abilities),
            stats = item.Value.stats?.ToDictionary(stat => Utils.WriteEnum(stat.Key), stat => stat.Value) ?? [],
        }) ?? [];

    public static List<ServerRaidShipData> ConvertRaidShipData(List<RaidShipData> ships) => ships.ConvertAll(ship => ship.ToServerData());

    /// <summary>
    /// The slots may be missing and then become an empty array, but usedOffers is enumerated
    /// directly and has to be present.
    /// </summary>
    public static LimitedShipyard ConvertLimitedShipyard(ServerLimitedShipyard record) => new()
    {
        slots = All(record.slots, ConvertLimitedSlot),
        usedOffers = [.. record.usedOffers],
    };

    public static LimitedShipyardSlot ConvertLimitedSlot(ServerLimitedShipyardSlot slot) =>
        new(slot.shipId ?? "", slot.battlesLeft, slot.relatedOfferId ?? "");

    /// <summary>
    /// The dictionary must not be null, as ToDictionary would throw. Of each sale, usedTriggers is
    /// handed over as it is, without a null check.
    /// </summary>
    public static Dictionary<string, SaleData> ConvertSaleData(Dictionary<string, ServerSaleData> sales) =>
        sales.ToDictionary(sale => sale.Key, sale => new SaleData
        {
            activeTrigger = sale.Value.activeTrigger ?? "",
            timerEnds = sale.Value.timerEnds,
            used = sale.Value.used,
            usedTriggers = sale.Value.usedTriggers,
        });

    public static List<ShortEventPlayerData> ConvertShortEventsData(List<ServerShortEventPlayerData>? records) =>
        records?.ConvertAll(record => new ShortEventPlayerData(record.eventRecordTemplateId ?? "") { points = record.points }) ?? [];

    /// <summary>
    /// Null stays null here, so callers can tell a player without a battle pass from one with 0
    /// points.
    /// </summary>
    public static BattlePassData? ConvertBattlePass(ServerBattlePassData? record) => record == null ? null : new()
    {
        id = record.id ?? "",
        points = record.points,
        purchased = record.purchased,
        collectedRewardsCount = BattlePassData.ConvertRewardData(record.collectedRewardCounts) ?? [],
    };

    /// <summary>"Completed" is derived from the position beyond the last map, not stored, since maps may be added later.</summary>
    public static CampaignData? ConvertCampaignData(ServerCampaignData? record) => record == null ? null : new()
    {
        map = record.map,
        region = record.region,
        waypoint = record.waypoint,
        rawardClaimedId = record.rewardClaimedId,
        completed = CampaignTemplateList.GetMapsCount() < record.map,
    };

    /// <summary>
    /// Calls Array.ConvertAll directly instead of All, so a null array throws. The same holds for
    /// daily tasks and milestones below.
    /// </summary>
    public static MissionData[] ConvertMissionsData(ServerMissionData[] missions) => Array.ConvertAll(missions, ConvertMissionData);

    public static MissionData ConvertMissionData(ServerMissionData record) => new()
    {
        templateId = record.templateId ?? "",
        value = record.value,
        isCompleted = record.isCompleted,
        isRewardClaimed = record.isRewardClaimed,
    };

    public static DailyTaskData[] ConvertDailyTasksData(ServerDailyTaskData[] tasks) => Array.ConvertAll(tasks, ConvertDailyTaskData);

    /// <summary>
    /// The reward is mandatory despite its nullable type: ConvertReward reads its fields without a
    /// check, so a task without one fails.
    /// </summary>
    public static DailyTaskData ConvertDailyTaskData(ServerDailyTaskData record) => new()
    {
        templateId = record.templateId ?? "",
        value = record.value,
        isCompleted = record.isCompleted,
        isRewardClaimed = record.isRewardClaimed,
        reward = ConvertReward(record.reward!),
        TargetValue = record.target,
    };

    public static DailyTasksMilestoneData[] ConvertDailyTasksMilestonesData(ServerDailyTasksMilestoneData[] milestones) =>
        Array.ConvertAll(milestones, milestone => new DailyTasksMilestoneData
        {
            Id = milestone.id,
            TemplateId = milestone.templateId ?? "",
            IsAvailable = milestone.isAvailable,
            IsRewardClaimed = milestone.isRewardClaimed,
            PointsToEarn = milestone.pointsToEarn,
        });

    /// <summary>
    /// A missing league stays null, but an existing one must carry its users, since
    /// Array.ConvertAll throws on null.
    /// </summary>
    public static SkirmishLeagueData? ConvertSkirmishLeagueData(ServerSkirmishLeagueData? record) => record == null ? null : new()
    {
        templateId = record.templateId ?? "",
        users = Array.ConvertAll(record.users, user => new SkirmishLeagueEnemy { name = user.name ?? "", rating = user.rating }),
    };

    public static RewardAdditionalData ConvertAdditionalReward(ServerAditionalReward record) =>
        new() { reward = ConvertReward(record.reward!), lootboxTemplateId = record.lootboxTemplateid ?? "" };

    /// <summary>
    /// The constructor takes the record first, then the initializer replaces the members listed
    /// here; a member not listed keeps what the constructor gave it. The record must not be null,
    /// which is why ConvertLevelUpReward and ConvertPreviousBattlePassReward check beforehand.
    /// Nested level-up rewards are followed until one has none.
    /// </summary>
    public static Reward ConvertReward(ServerReward record) => new(record)
    {
        ships = All(record.ships, ConvertNewShip),
        craftDataTemplates = ConvertCraftDataTemplate(record.craftDataTemplates),
        itemFragments = ConvertItemFragments(record.itemFragments),
        levelUpReward = ConvertLevelUpReward(record.levelUpReward),
        captains = ConvertCaptainsArray(record.captains),
        battlePass = record.battlePass,
        boosters = ConvertBoostersArray(record.boosters),
        amulets = ConvertAmulets(record.amulets),
        shortEventPoints = ConvertItemFragments(record.shortEventPoints),
        shipGear = ConvertShipGear(record.shipGear),
    };

    /// <summary>
    /// Differs from ConvertShip in adding the initial equipment of the ship's template. If there is
    /// no current player yet, an empty profile is passed in its place, so rewards can be converted
    /// before the first profile exists.
    /// </summary>
    static ShipData ConvertNewShip(ServerShipData record)
    {
        var ship = ConvertShip(record);
        PopulateClientShipWithItems(ship, ServerSimulator.GetShipInitialEquipment(ship.template), UserProfile.Instance ?? new());
        return ship;
    }

    /// <summary>
    /// The null check ends the recursion with ConvertReward. The source is set on the nested reward
    /// only; the outer one is left to its own caller.
    /// </summary>
    static Reward? ConvertLevelUpReward(ServerReward? record)
    {
        if (record == null) return null;
        var reward = ConvertReward(record);
        reward.source = Reward.Source.LevelUp;
        return reward;
    }
}
