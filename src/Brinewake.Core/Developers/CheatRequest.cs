/*
 * Carries out a developer's change to the profile. Run looks up the cheat type in a table of
 * functions, lets the one it finds fill a new reward or alter the profile data directly, and hands
 * the reward to Grant in either case. What value and itemTemplateId mean depends on the type:
 * value may be an amount, a level, a rating or a number of days. To add a cheat, add an entry to
 * the table, with a method of its own if it takes several steps.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Developers;

/// <summary>A change to the profile made by a developer. Most kinds only fill the reward.</summary>
public sealed class CheatRequest(Cheats cheatType, int value = 0, string? itemTemplateId = null, ServerCampaignData? campaign = null)
    : DeveloperRequest("CheatRequest")
{
    /// <summary>
    /// The Fragments cheat gives FragmentsAtOnce and ignores the request's value.
    /// </summary>
    const int FragmentsAtOnce = 100, AllOpponentsBeaten = 100500;

    [JsonProperty("cheat_type")] public Cheats cheatType = cheatType;
    [JsonProperty("value")] public int value = value;
    /// <summary>
    /// Fragments reads this as an item id and AddReward as a reward tag, and both need it set.
    /// </summary>
    [JsonProperty("item_template_id")] public string? itemTemplateId = itemTemplateId;
    [JsonProperty("campaign")] public ServerCampaignData? campaign = campaign;

    [JsonConstructor] CheatRequest() : this(default) { }

    protected override BaseResponse Run(SimulatorProfileContainer container)
    {
        var reward = new ServerReward();
        // A type without an entry leaves the reward empty, and the request still goes through
        // Grant.
        if (effects.TryGetValue(cheatType, out var effect)) effect(this, container, reward);
        return Grant(reward, container.profile);
    }

    /// <summary>
    /// One signature for the whole table; an entry ignores the arguments that it does not need.
    /// </summary>
    delegate void Effect(CheatRequest request, SimulatorProfileContainer data, ServerReward reward);

    /// <summary>
    /// Entries get the request as an argument, so a single static table serves all requests.
    /// LevelUp asks for the experience still lacking, but not less than 0. SetRatingArmada zeroes
    /// the stored rating and leaves the new one to the reward. SetGameDay moves the creation time
    /// back, so 3 means created three days ago, and casts to long before multiplying so that a
    /// large number of days does not overflow int. ResetRaid raises a value of 0 to level 1.
    /// </summary>
    [Shared("a table of functions")]
    static readonly Dictionary<Cheats, Effect> effects = new()
    {
        [Cheats.SoftCash] = (request, _, reward) => reward.softCash = request.value,
        [Cheats.HardCash] = (request, _, reward) => reward.hardCash = request.value,
        [Cheats.CaptainsMedals] = (request, _, reward) => reward.captainMedals = request.value,
        [Cheats.BattlePassPoints] = (request, _, reward) => reward.battlePassPoints = request.value,
        [Cheats.DailyTaskPoints] = (request, _, reward) => reward.dailyTaskPoints = request.value,
        [Cheats.AllResources] = (_, _, reward) =>
            reward.softCash = reward.hardCash = reward.experience = reward.captainMedals = reward.battlePassPoints = reward.dailyTaskPoints = 100,
        [Cheats.Fragments] = (request, _, reward) => reward.itemFragments = new() { [request.itemTemplateId!] = FragmentsAtOnce },
        [Cheats.AddReward] =
            (request, data, reward) => RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(request.itemTemplateId!), data.profile, reward),
        [Cheats.GiveAll] = (_, data, reward) => new Everything(data.profile).AddTo(reward),
        [Cheats.LevelUp] = (_, data, reward) => reward.experience = Math.Max(0, data.profile.GetExperienceToLevel(data.profile.level + 1)),
        [Cheats.SetLevel] = (request, data, _) => (data.profile.level, data.profile.experience) = (request.value, 0),
        [Cheats.SetRating] = SetRating,
        [Cheats.SetRatingArmada] = (request, data, reward) => (data.profile.armada.rating, reward.armadaRating) = (0, request.value),
        [Cheats.SkirmishSkip] = SkipOpponents,
        [Cheats.UnlockCampaign] = Travel,
        [Cheats.ResetShopCooldown] = (_, data, _) => data.shopContent?.expirationTime = Utils.GetCurrentTime(),
        [Cheats.ResetEverydayProductsCooldown] = (_, data, _) => data.profile.productsInfo.everydayProductsRefreshTime = 0,
        [Cheats.ResetSkirmishChestsCooldown] = (_, data, _) => FillChests(data.profile),
        [Cheats.ResetAdsLimit] = ResetAds,
        [Cheats.ResetDailyCooldown] = BeginNewDay,
        [Cheats.SetGameDay] =
            (request, data, _) => data.slots["creation_time"] = (Utils.GetCurrentTime() - (long)request.value * Utils.SECONDS_IN_DAY).ToString(),
        [Cheats.GetAFKIncome] = WaitForIncome,
        [Cheats.ResetRaid] =
            (request, data, _) => data.profile.raidData = new() { raidLevel = Math.Max(1, request.value), raidRecordId = "cheat_reset" },
        [Cheats.ResetShipAdaptiveOffer] = ResetOffer,
    };

    /// <summary>The rating is set here; the reward only shows it.</summary>
    static void SetRating(CheatRequest request, SimulatorProfileContainer data, ServerReward reward)
    {
        data.profile.skirmishRating = reward.skirmishRating = request.value;
        // Comes after the rating is stored, so that the league data is made with the new one in
        // place.
        data.CreateLeagueData();
    }

    /// <summary>
    /// Marks the predefined opponents as beaten, reports that as an event and then makes the league
    /// data anew. The reward stays empty.
    /// </summary>
    static void SkipOpponents(CheatRequest request, SimulatorProfileContainer data, ServerReward reward)
    {
        data.profile.skirmishPredefinedEnemiesCompleted = AllOpponentsBeaten;
        ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.WinAllPredefinedEnemies);
        data.CreateLeagueData();
    }

    static void Travel(CheatRequest request, SimulatorProfileContainer data, ServerReward reward)
    {
        // Without a target position the profile is left as it was.
        if (request.campaign is not { } target) return;
        // A player without campaign data gets a new position first. The list of claimed rewards
        // starts empty at the new place.
        var position = data.profile.campaignData ??= new();
        (position.map, position.region, position.waypoint, position.rewardClaimedId) = (target.map, target.region, target.waypoint, []);
    }

    /// <summary>
    /// Starts both chest timers from now and fills both counts to their limits. It serves the chest
    /// cheat and the new day alike.
    /// </summary>
    static void FillChests(ServerProfileData profile)
    {
        profile.skirmishWinsChestAddedLastTime = profile.skirmishStreakChestAddedLastTime = Utils.GetCurrentTime();
        profile.skirmishWinsChestAvailableCount = GameParameters.SkirmishWinsChestCount;
        profile.skirmishStreakChestAvailableCount = GameParameters.SkirmishStreakChestCount;
    }

    static void ResetAds(CheatRequest request, SimulatorProfileContainer data, ServerReward reward)
    {
        // The allowance is refilled and the records in adsData are dropped, so neither is left
        // from before the reset.
        data.profile.adsLeft = GameParameters.adsDailyLimit;
        data.profile.adsData.Clear();
    }

    static void BeginNewDay(CheatRequest request, SimulatorProfileContainer data, ServerReward reward)
    {
        // Moves the refresh time to now; a player without daily tasks is passed over.
        data.dailyTasks?.refreshTime = Utils.GetCurrentTime();
        FillChests(data.profile);
        data.profile.productsInfo.freeProductsLastGet = [];
        data.profile.adsData.Clear();
    }

    /// <summary>
    /// Makes it look as if the player had been away for the whole income limit, without granting
    /// anything itself.
    /// </summary>
    static void WaitForIncome(CheatRequest request, SimulatorProfileContainer data, ServerReward reward)
    {
        var profile = data.profile;
        // With a limit of 3600, the absence starts 3600 before now, which is the longest that
        // counts.
        profile.afkStartTime = Utils.GetCurrentTime() - GameParameters.afkRewardTimeLimit;
        // Puts the last collection one unit before the start, so it lies outside the new absence.
        profile.afkCollectedTime = profile.afkStartTime - 1;
    }

    static void ResetOffer(CheatRequest request, SimulatorProfileContainer data, ServerReward reward)
    {
        // Creates the offer if the player has none, then clears its ships and end time. A value of
        // 1 leaves it marked as bought, and any other value as not bought.
        var offer = data.profile.productsInfo.adaptiveShipOfferData ??= new(data.profile);
        (offer.shownForShips, offer.endTime, offer.isBought) = ([], 0, request.value == 1);
    }
}
