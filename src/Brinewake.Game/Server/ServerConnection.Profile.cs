namespace Brinewake.Server;

/// <summary>What the client's profile asks for.</summary>
public sealed partial class ServerConnection
{
    public ServerSimulator simulator { get; } = new();

    static SimulatorProfileContainer? Document => Instance.simulator.userData;

    public static void SaveProfile(string profile, Action callback) => World.Current.AfterTick(callback);

    public static void SetProfileAdditionalData(IReadOnlyDictionary<string, string> parameters)
    {
        if (Document is not { } document) return;
        foreach (var (key, value) in parameters) document.slots[key] = value;
        Instance.simulator.SaveAllData();
    }

    public static void GetDailyTask(Action<DailyTaskData[], DailyTasksMilestoneData[], long> callback) => callback([], [], 0);
    public static void GetAchievementsData(Action<MissionData[]> callback) => callback([]);
    public static void GetSkirmishLeague(Action<(SkirmishLeagueData? League, List<string> Completed)> callback) => callback((null, []));
    public static void GetEverydayProducts(string[] productIds, bool forceUpdate, Action<Dictionary<string, (bool IsTaken, Reward Reward)>> callback) => callback([]);
    public static void GetBattlePass(Action callback) => callback();

    public static void LoadCampaignData(Action callback)
    {
        UserProfile.campaignData = ServerDataConverter.ConvertCampaignData(Document?.profile.campaignData);
        callback();
    }

    public static void UpdateTutorialProgress() { }
    public static void EquipNewItems(string shipId, List<ShipSlotInfo> slots) { }
    public static void DisableOfferTrial(string offerId) { }
    public static void EnableBooster() { }
}
