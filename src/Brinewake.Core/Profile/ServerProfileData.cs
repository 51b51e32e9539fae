/*
 * Maps the player's state to JSON and works out the group of an A/B test. Only members marked
 * JsonProperty are stored, so abTestGroup is left out and calculated anew. Field initialisers
 * supply the values for keys that a stored document lacks; reading then replaces or fills them.
 * The constructor with a name and the reading of a document both end in CheckABTestSettings, which
 * looks at the tutorial indices and abTestId, so these must have their values by then.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>
/// The player as stored by the rules service, the core of the profile document. The keys are part of stored files, including their misspellings.
/// Opponents use the same record.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed partial class ServerProfileData
{
    /// <summary>
    /// Length of the shipyard array in a new record; a stored array replaces it and brings its own
    /// length.
    /// </summary>
    public const int InitialShipyardSlots = 1;

    /// <summary>
    /// Json.NET gives members without an Order the value -1, so -2 puts this key first in the
    /// document, and the 1 of freeProductsLastGet puts that one last.
    /// </summary>
    [JsonProperty("isEnemy", Order = -2)] public bool isEnemy;
    [JsonProperty("creation_time")] public long creationTime;
    [JsonProperty("sessions_num")] public long sessionsNum;
    [JsonProperty("id")] public string? id;
    [JsonProperty("name")] public string? name;
    [JsonProperty("avatar")] public string? avatarId;
    [JsonProperty("soft_cash")] public int softCash;
    [JsonProperty("hard_cash")] public int hardCash;
    [JsonProperty("captains_medals")] public int captainMedals;
    [JsonProperty("campaign_region")] public int campaignRegion;
    [JsonProperty("skirmish_rating")] public int skirmishRating;
    [JsonProperty("level")] public int level;
    [JsonProperty("experience")] public int experience;
    [JsonProperty("campaign")] public ServerCampaignData? campaignData;
    [JsonProperty("skirmish_basic_reward_counter")] public int skirmishBasicRewardCounter;
    /// <summary>
    /// Field name and key differ here, as they do for craftDataTemplates and lastLoginDay. Only the
    /// key is tied to stored files: the field can be renamed, the key cannot.
    /// </summary>
    [JsonProperty("skirmish_win_streak")] public int skirmishStreakRewardCounter;
    [JsonProperty("skirmish_win_counter")] public int skirmishWinCounter;
    [JsonProperty("skirmish_wins_chest_available_count")] public int skirmishWinsChestAvailableCount;
    [JsonProperty("skirmish_streak_chest_available_count")] public int skirmishStreakChestAvailableCount;
    [JsonProperty("skirmish_wins_chest_added_last_time")] public long skirmishWinsChestAddedLastTime;
    [JsonProperty("skirmish_streak_chest_added_last_time")] public long skirmishStreakChestAddedLastTime;
    [JsonProperty("ships")] public ServerShipData[] ships = [];
    /// <summary>
    /// Json.NET adds stored entries to a dictionary or list that already exists, so these initial
    /// collections have to be empty. Default entries would be joined by the stored ones on each
    /// reading.
    /// </summary>
    [JsonProperty("ship_equipment_map")] public Dictionary<string, List<ShipSlotInfo>> equipmentMap = [];
    [JsonProperty("unlocked_ships")] public string[] unlockedShips = [];
    [JsonProperty("receipts")] public ServerCraftDataTemplate[] craftDataTemplates = [];
    [JsonProperty("active_ship")] public string? activeShip;
    /// <summary>
    /// A new player has one slot, which holds null.
    /// </summary>
    [JsonProperty("shipyard")] public string?[] shipyard = new string?[InitialShipyardSlots];
    [JsonProperty("empty_ship_slots")] public int emptyShipSlots;
    [JsonProperty("limited_shipyard")] public ServerLimitedShipyard limitedShipyard = new();
    [JsonProperty("captains")] public ServerCaptainData[] captains = [];
    [JsonProperty("tutorial_completed")] public bool isTutorialEnded;
    [JsonProperty("tutorial_sequence_index")] public int tutorialSequenceIndex;
    [JsonProperty("tutorial_sequence_step_index")] public int tutorialSequenceStepIndex;
    [JsonProperty("unique_events")] public string[] uniqueEvents = [];
    [JsonProperty("viewed_hints")] public string[] viewedHints = [];
    /// <summary>
    /// Read from GameParameters when the record is created, so the parameters have to be in place
    /// before that. A document without the key yields the full daily limit.
    /// </summary>
    [JsonProperty("ads_left")] public int adsLeft = GameParameters.adsDailyLimit;
    [JsonProperty("rate_me_rate")] public int rate;
    [JsonProperty("rate_me_template_id")] public string? lastRateTemplateId;
    /// <summary>
    /// Also the source of freeProductsLastGet below, which is only a second view of the dictionary
    /// in here.
    /// </summary>
    [JsonProperty("shop")] public ProductsInfo productsInfo;
    [JsonProperty("ship_upgrades")] public Dictionary<string, List<int>> shipUpgrades = [];
    [JsonProperty("ship_level_upgrades")] public ServerShipUpgradeData[] shipUpgradeData = [];
    [JsonProperty("ship_gear")] public ServerShipGearData[] shipGear = [];
    [JsonProperty("item_fragments")] public ServerItemFragmentsData itemFragmentsData = new();
    [JsonProperty("item_upgrades")] public Dictionary<string, ItemUpgradeServerInfo> itemUpgrades = [];
    [JsonProperty("bonus_chance")] public float bonusChance;
    [JsonProperty("battle_pass")] public ServerBattlePassData? battlePass;
    [JsonProperty("skirmish_next_predifined_index")] public int skirmishPredefinedEnemiesCompleted;
    [JsonProperty("skirmish_leagues_completed")] public List<string> skirmishLeaguesCompleted = [];
    [JsonProperty("skirmish_league_last_place")] public int lastPlaceInLeague;
    /// <summary>
    /// Equal values in this and the next field mean that no idle income runs, as in a new record
    /// where both are 0. Changing just one of them switches IsAway.
    /// </summary>
    [JsonProperty("afk_start_time")] public long afkStartTime;
    [JsonProperty("afk_collected_time")] public long afkCollectedTime;
    /// <summary>Whether the idle income is running.</summary>
    public bool IsAway() => afkStartTime != afkCollectedTime;
    [JsonProperty("skirmish_battles")] public List<int> skirmishBattlesResult = [];
    [JsonProperty("ads_data")] public ServerAdsData adsData = new();
    [JsonProperty("boosters")] public ServerBoosterData[] boosters = [];
    [JsonProperty("active_booster")] public string? activeBoosterId;
    [JsonProperty("sales")] public Dictionary<string, ServerSaleData> sales = [];
    [JsonProperty("ab_test_id")] public int abTestId;
    /// <summary>-1 if not set yet.</summary>
    [JsonProperty("armada_available_fights")] public int armadaAvailableFights = -1;
    [JsonProperty("armada_available_fights_added_last_time")] public long armadaAvailableFightsAddedLastTime;
    /// <summary>
    /// Starts at 1, unlike the skirmish index above, which starts at 0; a document without the key
    /// also gives 1.
    /// </summary>
    [JsonProperty("armada_next_predifined_enemy_index")] public int armadaNextPredefinedEnemyIndex = 1;
    [JsonProperty("daily_task_points")] public int dailyTaskPoints;
    [JsonProperty("last_news_version")] public int lastNewsVersion;
    [JsonProperty("scuti_transactions")] public ScutiTransaction[] scutiTransactions = [];
    [JsonProperty("armada")] public ServerArmadaData armada = new();
    [JsonProperty("last_bp_season_shown")] public string? lastBatllePassShown;
    /// <summary>
    /// Null when the key is missing, where most lists here are empty, so check it before use.
    /// </summary>
    [JsonProperty("short_events_info")] public List<ServerShortEventPlayerData>? activeShortEventsData;
    [JsonProperty("raid_data")] public ServerRaidData? raidData;
    [JsonProperty("faction_data")] public ServerFactionData? factionData;
    [JsonProperty("previous_battle_pass_reward")] public ServerReward? previousBattlePassReward;
    [JsonProperty("visited_socials")] public List<string> visitedSocialServices = [];
    [JsonProperty("claimed_socials_rewards")] public List<string> claimedSocialRewards = [];
    [JsonProperty("unclaimed_social_rewards")] public List<UnclaimedSocialReward>? unclaimedSocialRewardsByTriggers;
    /// <summary>
    /// Holds a full time from the same clock as creationTime, not the number of a day.
    /// </summary>
    [JsonProperty("last_login_time")] public long lastLoginDay;
    [JsonProperty("days_in_game")] public int daysInGame;
    [JsonProperty("amulets_storage")] public ServerAmuletStorageData amuletsStorage = new();
    /// <summary>
    /// The key is left out while this is null.
    /// </summary>
    [JsonProperty("unseen_levels", NullValueHandling = NullValueHandling.Ignore)] public ServerUnseenLevels? unseenLevels;
    /// <summary>Only written if not empty: older versions do not know the key.</summary>
    [JsonProperty("purchases")] public ServerPurchaseData[] purchases = [];
    /// <summary>
    /// Json.NET finds this method by its name, ShouldSerialize plus the exact member name. If the
    /// field is renamed without it, the key is written even when empty. The pattern also covers
    /// null, which a document may contain.
    /// </summary>
    public bool ShouldSerializepurchases() => purchases is { Length: > 0 };

    /// <summary>Written a second time because older versions look for it here.</summary>
    [JsonProperty("freeProductsLastGet", Order = 1)] public Dictionary<string, long>? freeProductsLastGet => productsInfo.freeProductsLastGet;

    /// <summary>Recalculated from the player's id whenever the document is read; -1 for no test.</summary>
    public int abTestGroup = -1;

    /// <summary>
    /// Used by Json.NET when reading. It sets no times and leaves abTestGroup at -1; the callback
    /// after reading settles the group.
    /// </summary>
    public ServerProfileData() { }

    /// <summary>
    /// Begins a new player at level 1 on the first day in the game.
    /// </summary>
    public ServerProfileData(string userName)
    {
        creationTime = lastLoginDay = Utils.GetCurrentTime();
        (name, avatarId, level, daysInGame) = (userName, "", 1, 1);
        // Both tutorial indices are still 0, so the player counts as new and joins the current
        // test, if there is one.
        CheckABTestSettings();
    }

    /// <summary>
    /// True only at the very first step of the first sequence; any saved progress ends it, and with
    /// it the chance to join a new test.
    /// </summary>
    public bool IsNewUser => tutorialSequenceIndex == 0 && tutorialSequenceStepIndex == 0;

    /// <summary>
    /// Json.NET calls this after all keys are read. Earlier, the tutorial indices could still be 0
    /// and an old player would pass for a new one.
    /// </summary>
    [OnDeserialized]
    void OnDeserialized(StreamingContext context) => CheckABTestSettings();

    /// <summary>Players who started before a test do not take part in it.</summary>
    void CheckABTestSettings()
    {
        // With 2 groups and test 5, a player past the first step whose abTestId is 3 stays at -1,
        // while one with 5 keeps taking part. A new player is given abTestId 5. With a test below
        // 1, everyone gets a group and abTestId stays as it was.
        var (groups, test) = (GameParameters.abTestGroupsCount, GameParameters.abTestIdForNewUsers);
        abTestGroup = -1;
        // Returning when there are no groups also keeps the remainder below from dividing by zero.
        if (groups <= 0 || test >= 1 && !IsNewUser && abTestId != test) return;
        if (test >= 1) abTestId = test;
        // Player id 7 with 2 groups gives group 1. The id comes from ServerSimulator, not from the
        // id field of this record, so it has to be known before a profile is created or read.
        abTestGroup = ServerSimulator.RealServerPlayerId % groups;
    }
}
