/*
 * Sends developer operations to the rules service and hands the results to the caller. The cheats
 * that give something build their request and go through AskForCheat, which converts the reward
 * and leaves it to the callback to use. The daily task cheats share AskForDailyTasks instead, and
 * ResetMissions expects no answer.
 */
namespace Brinewake.Core.Server;

/// <summary>For developers: the rules service accepts these operations only if the game was started for them.</summary>
public sealed partial class ServerConnection
{
    /// <summary>
    /// For cheats that need no number; 0 is sent in its place.
    /// </summary>
    public static void UseCheat(Cheats cheat, Action<Reward?> callback) => UseCheat(cheat, 0, callback);
    public static void UseCheat(Cheats cheat, int value, Action<Reward?> callback) => AskForCheat(new CheatRequest(cheat, value), callback);
    /// <summary>
    /// The reward tag travels in the field for the item template id.
    /// </summary>
    public static void CheatReward(string rewardTag, Action<Reward?> callback) =>
        AskForCheat(new CheatRequest(Cheats.AddReward, itemTemplateId: rewardTag), callback);
    public static void CheatFragments(string templateId, Action<Reward?> callback) =>
        AskForCheat(new CheatRequest(Cheats.Fragments, itemTemplateId: templateId), callback);

    /// <summary>
    /// The reward is dropped and the client's campaign data is not changed here; the callback just
    /// tells that the answer has come.
    /// </summary>
    public static void CheatCampiagn(int map, int region, int waypoint, Action? callback) =>
        AskForCheat(new CheatRequest(Cheats.UnlockCampaign, campaign: new() { map = map, region = region, waypoint = waypoint }),
            _ => callback?.Invoke());

    public static void CheatEquipment(CheatItemData[] items, Action<Reward?> callback) =>
        AskForCheat(new CheatEquipmentRequest(Array.ConvertAll(items, item => item.ToServerData())), callback);
    public static void CheatCraftTemlate(string templateId, Action<Reward?> callback) =>
        AskForCheat(new CheatCraftTemplateRequest(templateId), callback);

    /// <summary>
    /// The reward passed on can be null, so callbacks must allow for that.
    /// </summary>
    static void AskForCheat<T>(T request, Action<Reward?> callback) where T : AbstractRequest =>
        Ask(request, (BaseRewardResponse answer) => callback(RewardOf(answer.reward, Reward.Source.CheatPanel)));

    /// <summary>
    /// Unlike OnBattleStarted, this leaves UserProfile.battleParameters alone and applies no repair
    /// times; the parameters go to the callback alone.
    /// </summary>
    public static void StartCheatBattle(string enemyId, Action<BattleParameters> callback) =>
        Ask(new CheatBattleRequest(enemyId), (BaseStartBattleResponse answer) =>
            callback(new() { enemyProfile = ServerDataConverter.ConvertUserProfile(answer.enemy)!, playerProfile = UserProfile.Instance }));

    public static void ResetMissions() => Tell(new ResetMissionsProgressRequest());
    public static void CheatResetDailyTasks(Action<DailyTaskData[], DailyTasksMilestoneData[], long> callback) =>
        AskForDailyTasks(new ResetDailyTasksRequest(), callback);
    public static void CheatCompleteRandomDailyTask(Action<DailyTaskData[], DailyTasksMilestoneData[], long> callback) =>
        AskForDailyTasks(new CompleteRandomDailyTaskRequest(), callback);

    public static void DeleteUserForUnitTest(Action? callback) => Ask(new DeleteUserRequest(Instance.DeviceId), (BaseResponse _) =>
    {
        // Drops what is still queued before the caller goes on, so that it is not sent for the
        // deleted user.
        Instance.ClearQueues();
        callback?.Invoke();
    });
}
