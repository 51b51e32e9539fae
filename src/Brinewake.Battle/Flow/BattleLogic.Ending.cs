/*
 * Takes a battle from its first decisive event to the results. The listeners turn events of the
 * fight into EndBattle, which accepts one end per battle, snapshots the winner in winnerAtEnd and
 * starts End. One step later End calls AnnounceEnd, which saves a raid and tells the server;
 * OnBattleCompleteResponse then fills reward and the flag that End waits for. The results go out
 * as BattleEndDataReceived once the display time is over too. Reinit resets reward, flag and
 * announceEnd before the next battle.
 */
namespace Brinewake.Battle.Flow;

public sealed partial class BattleLogic
{
    /// <summary>Time to see the end of a battle before its results. A sinking ship needs longer than a cheering crew.</summary>
    const float EndSeconds = 3, SinkingSeconds = 5;

    Reward? reward;
    /// <summary>
    /// Kept apart from reward, because the answer may bring a null reward.
    /// </summary>
    bool battleEndResponseRecieved;
    CarriedState? winnerAtEnd;
    /// <summary>Tells everybody about the end; null once that is done.</summary>
    Action? announceEnd;

    void ListenToBattle()
    {
        this.Listen(BattleEvents.ShipDestroyed, OnShipDestroyed);
        this.Listen(BattleEvents.ShipSectionDestroyed, OnShipSectionDestroyed);
        this.Listen(BattleEvents.PlayerSurrender, OnPlayerSurrender);
        this.Listen(BattleEvents.ShipHealthChanged, OnShipHealthChanged);
        this.Listen(BattleEvents.ShipSectionHealthChanged, OnShipSectionHealthChanged);
        this.Listen(BattleEvents.ShipWinBoarding, OnShipWinBoarding);
        this.Listen(BattleEvents.BoardingStarted, OnBoardingStarted);
    }

    void OnShipHealthChanged(object? ship) => UpdateShipAndTeamHealth((Ship)ship!);
    void OnShipSectionHealthChanged(object? result) => UpdateCrewHealth(((AttackResult)result!).target);

    void OnBoardingStarted(object? _)
    {
        audioPlayer?.Play("boarding_start");
        audioPlayer?.PlayBoardingSound();
    }

    void OnPlayerSurrender(object? _) => EndBattle(EndGameType.Surrender, false, 0);

    /// <summary>
    /// Boarding is a victory only if the event carries MyShip itself.
    /// </summary>
    void OnShipWinBoarding(object? ship) => EndBattle(EndGameType.Boarding, ship == MyShip, EndSeconds);

    /// <summary>
    /// Closing the game is the same as giving up in the pause menu. The battle will not take another step, so the end is reported at once.
    /// </summary>
    void OnGameClosing()
    {
        // Through OnPlayerSurrender this sets announceEnd, unless the battle had ended before;
        // then the pending announcement goes out unchanged on the next line.
        if (UserProfile.IsTutorialBattlesPassed()) BattleEventManager.SendEvent(BattleEvents.PlayerSurrender);
        Once.Call(ref announceEnd);
        if (UserProfile.currentBattleType == BattleType.Armada) ServerConnection.LeaveArmada();
    }

    void OnShipDestroyed(object? data)
    {
        // Without this check a ship sinking after the end would still play its sound, as EndBattle
        // refuses it only afterwards.
        if (IsBattleEnded) return;
        var ship = (Ship)data!;
        audioPlayer?.Play(ship.IsEnemy ? "ship_drown_enemy" : "ship_drown_user", ship.shipObject!.Object.WorldPosition);
        EndBattle(EndGameType.ShipDestroyed, ship.IsEnemy, SinkingSeconds);
    }

    void OnShipSectionDestroyed(object? _)
    {
        if (battleLogic!.boardingStarted || MyShip.IsDestroyed || EnemyShip.IsDestroyed) return;
        // My ship is tested first, so if both are beaten the battle counts as lost.
        if (IsBeaten(MyShip)) EndBattle(EndGameType.SailorsDestroyed, false, EndSeconds);
        else if (IsBeaten(EnemyShip)) EndBattle(EndGameType.SailorsDestroyed, true, EndSeconds);
    }

    /// <summary>
    /// &amp;&amp; binds tighter than ||, so losing the crew counts only with cannonCrewRequired,
    /// while losing all equipment counts either way.
    /// </summary>
    static bool IsBeaten(Ship ship) => GameParameters.cannonCrewRequired && ship.AliveCrewCount() == 0 || ship.AllEquipmentDestroyed();

    /// <summary>Only the first end counts, whatever follows, such as shots in flight or a surrender from the pause dialog.</summary>
    void EndBattle(EndGameType endType, bool isVictory, float waitingTime)
    {
        if (IsBattleEnded) return;
        IsBattleEnded = true;
        EndType = endType;
        foreach (var ship in Ships) if (!ship.IsDestroyed) ship.IsInvulnerable = true;
        winnerAtEnd = CarriedState.Of(isVictory ? MyShip : EnemyShip);
        announceEnd = () => AnnounceEnd(endType, isVictory);
        audioPlayer?.Play(isVictory ? "jingle_win" : "jingle_lose");
        Run(End(endType, isVictory, waitingTime), Clock.Step);
        audioPlayer?.StopBattleMusic();
        isMusicPlaying = false;
    }

    public EndGameType EndType { get; private set; }

    IEnumerator<Wait> End(EndGameType endType, bool isVictory, float waitingTime)
    {
        yield return Wait.Step;
        var profile = UserProfile.Instance;
        // Counters, tasks and rating are read before the announcement, so the results can show the
        // state from before the server's answer. The tasks are copied because they are mutable
        // objects.
        var (streak, basic) = (profile?.skirmishStreakRewardCounter ?? 0, profile?.skirmishBasicRewardCounter ?? 0);
        var oldTasks = UserProfile.DailyTasks.Select(Copy).ToArray();
        var (armadaRating, asked) = (profile?.armada?.rating ?? 0, World.StepTime);
        Once.Call(ref announceEnd);
        // Such battles stop here: AnnounceEnd has not asked the server, so there is no answer to
        // wait for.
        if (!Parameters.breakOnBattleEnd) yield break;
        yield return Wait.Until(() => battleEndResponseRecieved);
        if (UserProfile.currentBattleType == BattleType.Armada) SendBattleAnalytics(endType, isVictory, armadaRating);
        if (isVictory) UserProfile.ClearVictoriousEnemy();
        // Time spent waiting for the answer counts towards the display time: with 5 seconds and an
        // answer after 2, 3 remain; after 6, there is no further wait.
        var left = waitingTime - (float)(World.StepTime - asked);
        if (left > 0) yield return Wait.Seconds(left);
        if (UserProfile.currentBattleType == BattleType.Armada)
        {
            SaveArmada(isVictory);
            yield return Wait.Until(() => UserProfile.ArmadaManager!.IsReadyForNextBattle);
        }
        BattleEventManager.SendEvent(BattleEvents.BattleEndDataReceived, new BattleEndParams(reward, endType, oldTasks, streak, basic));
    }

    void AnnounceEnd(EndGameType endType, bool isVictory)
    {
        BattleEventManager.SendEvent(BattleEvents.BattleEnded, isVictory);
        if (!Parameters.breakOnBattleEnd) return;
        SaveRaid(isVictory);
        // An armada reports from End after the answer instead, with the rating read before it.
        if (UserProfile.currentBattleType != BattleType.Armada) SendBattleAnalytics(endType, isVictory, null);
        BattleLog.Instance.gameEndType = endType;
        ServerConnection.CurrentBattleEnded(isVictory, BattleLog.Instance.GetStatistics(), OnBattleCompleteResponse);
    }

    static DailyTaskData Copy(DailyTaskData task) =>
        new()
        {
            templateId = task.templateId,
            value = task.value,
            isCompleted = task.isCompleted,
            isRewardClaimed = task.isRewardClaimed,
            TargetValue = task.TargetValue,
        };

    void OnBattleCompleteResponse(Reward? granted) => (reward, battleEndResponseRecieved) = (granted, true);
}
