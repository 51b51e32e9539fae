/*
 * Answers the client's profile queries through callbacks. Daily tasks, achievements, everyday
 * products and the battle pass call back before the method returns, so callers must be ready for
 * the callback by then. The league goes through Ask when there is a Document, and the booster
 * request goes through Tell.
 */
namespace Brinewake.Server;

/// <summary>What the client's profile asks for.</summary>
public sealed partial class ServerConnection
{
    public static void GetDailyTask(Action<DailyTaskData[], DailyTasksMilestoneData[], long> callback) => callback([], [], 0);
    /// <summary>Tells by lobby events which kinds of tasks have a reward to collect.</summary>
    public static void GetMissionsHighlightStatus() { }
    public static void GetAchievementsData(Action<MissionData[]> callback) => callback([]);

    /// <param name="callback">The league, and those whose reward was taken.</param>
    public static void GetSkirmishLeague(Action<(SkirmishLeagueData? League, List<string> Completed)> callback)
    {
        // Without a Document the callback gets a null league and an empty list at once.
        if (Document == null) callback((null, []));
        else Ask(new SkirmishLeagueGetDataRequest(), (SkirmishLeagueGetDataResponse answer) => callback((ServerDataConverter.ConvertSkirmishLeagueData(answer.leagueData), answer.completedLeagues)));
    }

    public static void GetEverydayProducts(string[] productIds, bool forceUpdate, Action<Dictionary<string, (bool IsTaken, Reward Reward)>> callback) => callback([]);
    public static void GetBattlePass(Action callback) => callback();

    public static void LoadCampaignData(Action callback)
    {
        // The field is set before the callback runs, so the callback can already read the new
        // campaign data.
        UserProfile.campaignData = ServerDataConverter.ConvertCampaignData(Document?.profile.campaignData);
        callback();
    }

    public static void UpdateTutorialProgress() { }
    public static void DisableOfferTrial(string offerId) { }
    public static void EnableBooster() => Tell(new BoosterEnableRequest());
}
