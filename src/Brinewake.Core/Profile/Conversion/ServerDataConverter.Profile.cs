/*
 * Builds the client's ProfileData from a record of the rules service. ConvertUserProfile checks
 * that game data is loaded, fills a new profile through one large initializer that calls the
 * single-record converters of this class, then adds purchases and ship equipment to the object so
 * built. Missing texts become empty strings, while several optional parts, such as raid and
 * faction data, stay null. A test group held per world can replace the record's own; it is read
 * during conversion, so setting it later does not change a profile already built.
 */
using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Core.Profile.Conversion;

/// <summary>Converts records of the rules service and of other players to the client's own.</summary>
public static partial class ServerDataConverter
{
    /// <summary>
    /// Only -2 leaves the record's own group in effect. ForceABNone is itself a forced value: with
    /// -1 set, a record of group 3 yields a profile of group -1.
    /// </summary>
    public const int ForceABNotSet = -2, ForceABNone = -1;

    static readonly PerWorld<Forced> forced = new();

    /// <summary>If set, puts every player into this test group.</summary>
    public static int ForceABTestGroup { get => forced.Value.group; set => forced.Value.group = value; }

    /// <summary>
    /// A class with an initializer, so that a fresh holder starts at -2. A bare int would start at
    /// 0, which ConvertUserProfile would take for a forced group 0.
    /// </summary>
    sealed class Forced { public int group = ForceABNotSet; }

    /// <summary>Do not use the record afterwards: the result shares its shipyard and hull upgrades.</summary>
    [return: NotNullIfNotNull(nameof(record))]
    public static ProfileData? ConvertUserProfile(ServerProfileData? record)
    {
        // Comes before the check for game data, so a missing record gives null without needing
        // any.
        if (record == null) return null;
        // Must precede the initializer, since converting a reward already works with templates:
        // ConvertNewShip reads ship.template.
        GameDataLoader.Instance.CheckDataIsLoaded();
        // The record has to bring sales, productsInfo, amuletsStorage, limitedShipyard and
        // scutiTransactions, which are read without a null check; most other lists may be missing.
        // The count of predefined skirmish enemies completed serves directly as the index of the
        // next one: 3 completed gives index 3.
        var profile = new ProfileData
        {
            creationTime = record.creationTime,
            sessionsNum = record.sessionsNum,
            name = record.name ?? "",
            avatarId = record.avatarId ?? "",
            softCash = record.softCash,
            hardCash = record.hardCash,
            captainMedals = record.captainMedals,
            level = record.level,
            experience = record.experience,
            campaignRegion = record.campaignRegion,
            skirmishRating = record.skirmishRating,
            skirmishBasicRewardCounter = record.skirmishBasicRewardCounter,
            skirmishStreakRewardCounter = record.skirmishStreakRewardCounter,
            skirmishWinCounter = record.skirmishWinCounter,
            skirmishWinsChestAvailableCount = record.skirmishWinsChestAvailableCount,
            skirmishStreakChestAvailableCount = record.skirmishStreakChestAvailableCount,
            activeShip = record.activeShip ?? "",
            shipyard = record.shipyard,
            emptyShipyardSlots = record.emptyShipSlots,
            unlockedShips = record.unlockedShips,
            isTutorialEnded = record.isTutorialEnded,
            tutorialSequenceIndex = record.tutorialSequenceIndex,
            tutorialSequenceStepIndex = record.tutorialSequenceStepIndex,
            adsLeft = record.adsLeft,
            rate = record.rate,
            lastRateTemplateId = record.lastRateTemplateId ?? "",
            freeProductsLastGet = record.freeProductsLastGet ?? [],
            shipUpgrades = record.shipUpgrades,
            skirmishNextPredefinedEnemyIndex = record.skirmishPredefinedEnemiesCompleted,
            armadaNextPredefinedEnemyIndex = record.armadaNextPredefinedEnemyIndex,
            activeBooster = record.activeBoosterId ?? "",
            salesData = ConvertSaleData(record.sales),
            armadaAvailableFights = record.armadaAvailableFights,
            armadaAvailableFightsAddedLastTime = record.armadaAvailableFightsAddedLastTime,
            dailyTaskPoints = record.dailyTaskPoints,
            lastNewsVersionShown = record.lastNewsVersion,
            lastBattlePassShown = record.lastBatllePassShown ?? "",
            visitedSocialServices = CopyStringList(record.visitedSocialServices),
            claimedSocialRewards = CopyStringList(record.claimedSocialRewards),
            lastLoginDay = record.lastLoginDay,
            daysInGame = record.daysInGame,
            previousBattlePassReward = ConvertPreviousBattlePassReward(record.previousBattlePassReward),
            unseenLevels = record.unseenLevels?.ToClientData(),
            unclaimedSocialRewardsByTriggers = record.unclaimedSocialRewardsByTriggers?.ConvertAll(reward =>
                new UnclaimedSocialReward { socialId = reward.socialId, triggerId = reward.triggerId }) ?? [],
            activeEventsData = ConvertShortEventsData(record.activeShortEventsData),
            abTestGroup = ForceABTestGroup == ForceABNotSet ? record.abTestGroup : ForceABTestGroup,
            shipAdaptiveOfferData = record.productsInfo.adaptiveShipOfferData?.ToClientData(),
            battlePass = ConvertBattlePass(record.battlePass),
            captains = ConvertCaptainsArray(record.captains),
            ships = [.. ConvertShipsArray(record.ships)],
            craftDataTemplates = [.. ConvertCraftDataTemplate(record.craftDataTemplates)],
            itemUpgrades = ConvertAllUpgrades(record.itemUpgrades),
            itemFragments = ConverItemFragmentsData(record.itemFragmentsData),
            adsData = ConvertAdsData(record.adsData),
            boosters = ConvertBoostersArray(record.boosters),
            limitedShipyard = ConvertLimitedShipyard(record.limitedShipyard),
            scutiTransactions = ConvertScutiTransactions(record.scutiTransactions),
            armada = ConvertArmadaData(record.armada),
            raidData = record.raidData?.ToClientData(),
            shipParameterUpgrades = ConvertShipUpgrades(record.shipUpgradeData),
            shipGear = ConvertShipGear(record.shipGear),
            amuletsStorage = record.amuletsStorage.ToClientData(),
            factionData = record.factionData?.ToClientData(),
        };
        // Purchases go through a method of the profile instead of the initializer. A record
        // without purchases passes an empty array, not null.
        profile.UpdatePurchases(ConvertPurchaseData(record.purchases));
        // Takes both the profile and the raw record, so it has to wait until the initializer has
        // converted the ships and item upgrades.
        ConvertShipEquipment(profile, record);
        return profile;
    }

    static Reward? ConvertPreviousBattlePassReward(ServerReward? reward)
    {
        // The comparison covers two cases at once: a null reward gives null, an empty one gives
        // true, and both differ from false. Only a reward with content goes on.
        if (reward?.IsEmpty() != false) return null;
        var converted = ConvertReward(reward);
        // ConvertReward does not assign a source in its initializer, so the caller that knows
        // where the reward came from sets it here.
        converted.source = Reward.Source.BattlePass;
        return converted;
    }
}
