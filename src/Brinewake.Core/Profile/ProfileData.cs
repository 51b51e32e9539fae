/*
 * Holds the client's copy of a player's state in public fields, most with defaults that spare
 * callers null checks, and derives a few answers from them. Some fields must change together or in
 * a fixed form, and the methods here see to that: UpdatePurchases replaces the purchases and their
 * sum, and the social methods store ids in lower case. TryUpdateAvailableFunctions compares the
 * functions now open with the stored set, saves the new set and then tells listeners.
 */
using System.Globalization;

namespace Brinewake.Core.Profile;

/// <summary>A player as the client sees him: the local player, and every opponent.</summary>
public sealed partial class ProfileData
{
    /// <summary>Server time in seconds, like all times here.</summary>
    public long creationTime;
    public long sessionsNum;
    /// <summary>For a generated opponent, two numbers joined by a comma.</summary>
    public string name = "";
    public string avatarId = "";
    public int softCash, hardCash, captainMedals, dailyTaskPoints;
    public int campaignRegion;
    public int experience, level;
    public string activeShip = "";
    /// <summary>
    /// One entry per slot, holding a ship id or null for an empty slot. A new profile starts with
    /// one empty slot.
    /// </summary>
    public string?[] shipyard = [null];
    /// <summary>Bought slots that never held a ship.</summary>
    public int emptyShipyardSlots;
    public string[] unlockedShips = [];
    public LimitedShipyard limitedShipyard = new();
    public CaptainData[] captains = [];
    public BattlePassData? battlePass;
    public List<ShipData> ships = [];
    public ShipUpgradeData[] shipParameterUpgrades = [];
    public List<ShipGearData> shipGear = [];
    public List<CraftDataTemplate> craftDataTemplates = [];
    public int skirmishBasicRewardCounter, skirmishStreakRewardCounter, skirmishWinCounter;
    public int skirmishWinsChestAvailableCount, skirmishStreakChestAvailableCount, skirmishRating, adsLeft;
    public bool isTutorialEnded;
    public int tutorialSequenceIndex, tutorialSequenceStepIndex;
    public int rate;
    public string lastRateTemplateId = "";
    public Dictionary<string, long> freeProductsLastGet = [];
    public Dictionary<string, List<int>> shipUpgrades = [];
    public int skirmishNextPredefinedEnemyIndex;
    /// <summary>
    /// Null until first worked out, which differs from an empty set: TryUpdateAvailableFunctions
    /// never takes its early return while this is null.
    /// </summary>
    public Functions[]? availableFunctions;
    public Dictionary<string, OfferTimer> offersTimers = [];
    public ItemFragmentsData itemFragments = new();
    public Dictionary<string, ItemUpgradeInfo> itemUpgrades = [];
    public AdsData adsData = new();
    public BoosterData[] boosters = [];
    public string activeBooster = "";
    public int lastNewsVersionShown;
    public string lastBattlePassShown = "";
    public int armadaAvailableFights;
    public long armadaAvailableFightsAddedLastTime;
    public ArmadaData armada = new();
    public int armadaNextPredefinedEnemyIndex;
    public List<ShortEventPlayerData> activeEventsData = [];
    public RaidData? raidData;
    public AmuletStorageData amuletsStorage = new();
    public Dictionary<string, SaleData> salesData = [];
    /// <summary>Ids are in lower case.</summary>
    public List<string> visitedSocialServices = [], claimedSocialRewards = [];
    public List<UnclaimedSocialReward> unclaimedSocialRewardsByTriggers = [];
    public long lastLoginDay;
    public int daysInGame;
    public FactionPlayerData? factionData;
    public ShipAdaptiveOfferData? shipAdaptiveOfferData;
    public List<string> scutiTransactions = [];
    public PurchaseData[] purchases = [];
    /// <summary>
    /// Derived from purchases by UpdatePurchases; set the two through it so that they agree.
    /// </summary>
    public float purchasesSum;
    /// <summary>The matchmaking id of an opponent who is another player.</summary>
    public string internalSkirmishId = "";
    public int abTestGroup;
    public long lastLoginTime;
    public Reward? previousBattlePassReward;
    /// <summary>Left over from the last session.</summary>
    public UnseenLevels? unseenLevels;
    /// <summary>Rewards of events that are over, not shown yet.</summary>
    public Reward? raidReward, factionReward;

    /// <summary>
    /// A name set in GameParameters wins; otherwise the group number is written as text.
    /// </summary>
    public string abTestGroupName => string.IsNullOrEmpty(GameParameters.abtestGroupName) ? abTestGroup.ToString() : GameParameters.abtestGroupName;
    /// <summary>
    /// An id that was never set also counts as fake. The prefix is compared ordinally, so its case
    /// matters and the device's language does not.
    /// </summary>
    public bool IsFakeProfile => internalSkirmishId == "" || internalSkirmishId.StartsWith("fake_", StringComparison.Ordinal);

    public string GetLocalizedName()
    {
        // "12,7" has two numeric parts and is looked up as enemy name 12 and 7, while "Ann,7" and
        // "1,2,3" are returned as they stand.
        var parts = name.Split(',');
        return parts.Length == 2 && int.TryParse(parts[0], out var first) && int.TryParse(parts[1], out var second)
            ? Localization.Instance.GetEnemyName(first, second)
            : name;
    }

    /// <param name="sendAddedFunctions">Whether to notify listeners of newly unlocked functions.</param>
    public void TryUpdateAvailableFunctions(bool sendAddedFunctions)
    {
        var open = FunctionRestrictionsTemplateList.GetAvailableFunctions(this);
        // Containment both ways means the same set in whatever order, so a mere reordering raises
        // no event.
        if (availableFunctions is { } known && Utils.ContainsUnordered(open, known) && Utils.ContainsUnordered(known, open)) return;
        // On the first run nothing is known yet, so all open functions count as added. Without
        // sendAddedFunctions the list stays empty, but the event below is still sent.
        List<Functions> added = sendAddedFunctions ? [.. open.Except(availableFunctions ?? [])] : [];
        // Stored before the notifications go out, so that a listener reading the profile already
        // sees the new set.
        availableFunctions = [.. open];
        if (added.Contains(Functions.Armada))
            NewEntitiesService.AddNewTemplatesNotification([Utils.WriteEnum(Functions.Armada)], TemplateNotificationType.GameMode);
        // Also sent when functions were only lost; the list of added ones is then empty.
        GlobalEventManager.SendEvent(GlobalEvents.PlayerFunctionsChanged, added);
    }

    /// <summary>Whether the player has beaten all predefined skirmish opponents.</summary>
    public bool IsPredefinedEnemiesCompleted() => !EquipmentTemplateList.Contains("SkirmishEnemy" + skirmishNextPredefinedEnemyIndex);
    /// <summary>
    /// Opponents are numbered, and an index without a template means that the last one has been
    /// passed. The caller supplies the index, unlike in the skirmish version.
    /// </summary>
    public bool IsPredefinedArmadaEnemiesCompleted(int index) => !EquipmentTemplateList.Instance.IsContainsArmadaPredefinedEnemy(index);

    public void UpdatePurchases(PurchaseData[] all)
    {
        purchases = all;
        // The sum is computed afresh, not added to. A decimal comma becomes a point before the
        // culture-independent parse, so "4,99" counts as 4.99 on any device; text that is not a
        // number adds 0.
        purchasesSum = all.Sum(purchase => float.TryParse(purchase.price.Replace(',', '.'), CultureInfo.InvariantCulture, out var price) ? price : 0);
    }

    public BoosterData? GetBooster(string? boosterId) => Array.Find(boosters, booster => booster.templateId == boosterId);
    public bool IsAnyBoosterAvailable() => Array.Exists(boosters, booster => booster.count > 0);

    /// <param name="triggerId">The prompt that led the player there; empty if a reward was already waiting.</param>
    public void AddVisitedSocialService(string id, string triggerId)
    {
        // Visiting twice adds nothing, since the check ignores case just as the stored form does.
        if (!IsSocialServiceVisited(id)) visitedSocialServices.Add(id.ToLowerInvariant());
        // The first trigger is kept for each service id; later ones are dropped. This does not
        // depend on the visit above, so a service visited earlier can still get a trigger.
        if (triggerId.Length > 0 && !unclaimedSocialRewardsByTriggers.Exists(entry => entry.socialId == id))
            unclaimedSocialRewardsByTriggers.Add(new() { socialId = id, triggerId = triggerId });
    }

    public void AddClaimedSocialReward(string id)
    {
        if (!IsSocialRewardClaimed(id)) claimedSocialRewards.Add(id.ToLowerInvariant());
    }

    /// <summary>
    /// Only the argument is lowered, so the stored ids must already be in lower case to be found.
    /// </summary>
    public bool IsSocialServiceVisited(string id) => visitedSocialServices.Contains(id.ToLowerInvariant());
    public bool IsSocialRewardClaimed(string id) => claimedSocialRewards.Contains(id.ToLowerInvariant());
}
