/*
 * Fetches chest, armada, short event and raid data for the mode panels. Where an answer carries
 * counts or times, they are stored in the client's profile and the matching timer is started
 * before the callback runs, so the callback can already read the new values. The raid reward goes
 * through Claim, which turns a missing reward into an empty one.
 */
namespace Brinewake.Core.Server;

/// <summary>Data for the panels of the game modes.</summary>
public sealed partial class ServerConnection
{
    /// <param name="callback">Receives when a chest was last added for wins and for streaks.</param>
    public static void GetSkirmishChestInfo(bool usedStreakAds, bool usedWinsAds, Action<long, long>? callback) =>
        Ask(new GetSkirmishChestInfoRequest(usedStreakAds, usedWinsAds), (SkirmishChestInfoResponce answer) =>
        {
            UserProfile.Instance.skirmishWinsChestAvailableCount = answer.winsChestAvailableCount;
            UserProfile.Instance.skirmishStreakChestAvailableCount = answer.streakChestAvailableCount;
            UserProfile.StartChestTimer(answer.winsChestAddedLastTime, answer.streakChestAddedLastTime);
            callback?.Invoke(answer.winsChestAddedLastTime, answer.streakChestAddedLastTime);
        });

    public static void GetArmadaInfo(Action? callback) => AskForFights(new GetArmadaInfoRequest(), callback);
    public static void BuyArmadaFights(bool adsUsed, Action? callback) => AskForFights(new BuyArmadaFightsRequest(adsUsed), callback);

    /// <summary>
    /// Both armada requests get the same kind of answer, so a purchase refreshes the profile
    /// exactly as a plain query does. The server's count replaces the client's; nothing is added up
    /// here.
    /// </summary>
    static void AskForFights<T>(T request, Action? callback) where T : AbstractRequest => Ask(request, (ArmadaInfoResponce answer) =>
    {
        UserProfile.Instance.armadaAvailableFightsAddedLastTime = answer.availableFightsAddedLastTime;
        UserProfile.Instance.armadaAvailableFights = answer.availableFights;
        UserProfile.StartArmadaFightTimer();
        callback?.Invoke();
    });

    public static void GetActiveShortEvents(Action<string[]> callback) =>
        Ask(new ShortEventsGetInfoRequest(), (ShortEventsGetInfoResponse answer) => callback(answer.activeEvents));

    public static void ClaimRaidReward(Action<Reward> callback) => Claim(new RaidClaimRewardRequest(), Reward.Source.Raid, callback);
    /// <summary>
    /// Without a mercenary the request is still sent, with null in place of the ship's data.
    /// </summary>
    public static void HireRaidMercenary(RaidShipData? mercenary, Action? callback) =>
        Ask(new RaidHireMercenaryRequest(mercenary?.ToServerData()), (BaseResponse _) => callback?.Invoke());
    public static void RepairRaidShip(int shipIndex, Action? callback) =>
        Ask(new RaidShipRepairRequest(shipIndex), (BaseResponse _) => callback?.Invoke());
}
