/*
 * Starts battles by asking the rules service, and brings the client's profile in line with the
 * answer before the caller's callback runs. Campaign and skirmish first record the battle type in
 * UserProfile, because CurrentBattleEnded later chooses its report by that type. Both then meet in
 * OnBattleStarted, which builds the battle parameters. The short event, armada and raid methods
 * leave the battle type alone, so their callers cannot rely on them to set it. Without a document,
 * Ask runs the handlers at once with an empty answer.
 */
namespace Brinewake.Core.Server;

/// <summary>Starts battles and reports their results.</summary>
public sealed partial class ServerConnection
{
    /// <summary>
    /// LeaveSkirmish stores 1 under this key, and Report writes 0 when the end of a skirmish is
    /// reported.
    /// </summary>
    const string SkirmishFocusLost = "SkirmishFocusLost";

    /// <summary>A skirmish left before its end ends the winning streak: the rules service is told with the next search.</summary>
    public static void LeaveSkirmish() => World.Current.Preferences.Set(SkirmishFocusLost, 1);

    /// <summary>
    /// The template id is not passed to the request; it is kept in UserProfile. Both fields are set
    /// before Ask, which can run the callback before it returns.
    /// </summary>
    public static void StartCampaignBattle(string templateId, Action<BattleParameters>? callback)
    {
        (UserProfile.lastCampaignBattleTemplateId, UserProfile.currentBattleType) = (templateId, BattleType.Campaign);
        Ask(new CampaignStartBattleRequest(), (BaseStartBattleResponse answer) => OnBattleStarted(answer, callback));
    }

    public static void StartSkirmishBattle(Action<BattleParameters>? callback)
    {
        UserProfile.currentBattleType = BattleType.Skirmish;
        Ask(new SkirmishStartBattleRequest(!UserProfile.IsPredefinedEnemiesCompleted()),
            (BaseStartBattleResponse answer) => OnBattleStarted(answer, callback));
        UserProfile.EnableBooster();
    }

    /// <summary>An opponent found by matchmaking replaces the one chosen by the rules service.</summary>
    static void OnBattleStarted(BaseStartBattleResponse answer, Action<BattleParameters>? callback)
    {
        var (player, enemy) = (UserProfile.Instance, UserProfile.mmProfile ?? ServerDataConverter.ConvertUserProfile(answer.enemy)!);
        // Cleared once used, or the next battle would meet this opponent again instead of the one
        // in its own answer.
        UserProfile.mmProfile = null;
        World.Current.Log.Info("Player: " + GameCode.The<IShipMeasure>().Print(player, false));
        World.Current.Log.Info("Enemy: " + GameCode.The<IShipMeasure>().Print(enemy, true));
        SetRepairTimes(answer);
        SetTrialBattles(answer);
        // Stays in UserProfile after the callback, since Report reads the enemy from it when a
        // skirmish ends.
        UserProfile.battleParameters = new BattleParameters { enemyProfile = enemy, playerProfile = player };
        callback?.Invoke(UserProfile.battleParameters);
    }

    static void SetRepairTimes(BattleResponse answer)
    {
        // A missing list counts as empty, and ships that the client does not have are passed over.
        foreach (var (shipId, time) in answer.damagedShips ?? [])
            if (UserProfile.Instance.GetShip(shipId) is { } ship) ship.repairTime = time;
    }

    static void SetTrialBattles(BattleResponse answer)
    {
        // The number left replaces the old one and is not subtracted from it, so applying the same
        // answer twice does no harm.
        foreach (var (shipId, left) in answer.trialShipsBattlesLeft ?? [])
            if (UserProfile.Instance.limitedShipyard.GetSlotByShipId(shipId) is { } slot) slot.battlesLeft = left;
    }

    public static void ShortEventStartBattle(Action<ProfileData>? callback) =>
        Ask(new ShortEventStartBattleRequest(UserProfile.currentBattleShortEventId), (BaseStartBattleResponse answer) =>
        {
            SetRepairTimes(answer);
            SetTrialBattles(answer);
            callback?.Invoke(ServerDataConverter.ConvertUserProfile(answer.enemy)!);
        });

    public static void ArmadaStart(IEnumerable<string> ships, int enemyShipsCount, string enemyId, Action? callback) =>
        Ask(new ArmadaStartRequest(ships, enemyShipsCount, enemyId), (ArmadaStartResponse answer) =>
        {
            var profile = UserProfile.Instance;
            profile.armada.findEnemyStartTime = answer.findEnemyStartTime;
            // One fight is taken off here, so 3 become 2 before the callback runs; the time beside
            // it is copied from the answer.
            profile.armadaAvailableFights--;
            profile.armadaAvailableFightsAddedLastTime = answer.availableFightsAddedLastTime;
            SetTrialBattles(answer);
            callback?.Invoke();
        });

    public static void RaidStart(Action? callback) =>
        Ask(new RaidStartRequest(UserProfile.RaidManager!.PlayerShips.ConvertAll(ship => ship.ToServerData())),
            (BaseResponse _) => callback?.Invoke());

    /// <summary>Keeps the winning streak after a defeat.</summary>
    public static void BuySaveSkirmishStreak(int value, bool adsUsed, Action? callback) =>
        Ask(new BuySaveSkirmishStreakRequest(value, adsUsed), (BuySaveSkirmishStreakResponse answer) =>
        {
            // An error leaves the streak as it was, but the callback runs in both cases.
            if (answer.error == null) UserProfile.Instance.skirmishStreakRewardCounter = answer.skirmishWinStreak;
            callback?.Invoke();
        });

    /// <summary>Does not change the profile: the code that shows the reward adds it.</summary>
    public static Reward GiveBattleRewardToUser(ServerReward? battleReward, Reward.Source source) =>
        RewardOf(battleReward, source) ?? new Reward { source = source };
}
