namespace Brinewake.Core.Profile;

/// <summary>Updates that happen over time while the player is in the game. Each timer restarts itself.</summary>
public sealed partial class UserProfileStore
{
    const string Tmp = "_tmp_";
    const int SecondsAfterSeason = 2;

    void StartEndOfDayTimer() => endOfDayTimer.Start(Utils.GetNextDayTimeLeft(), () =>
    {
        IsNewDailyProductsViewed = false;
        RefreshDailyTasks();
        GlobalEventManager.SendEvent(GlobalEvents.EndOfDay);
        StartEndOfDayTimer();
    });

    void StartBattlePassTimer()
    {
        var seconds = GetBattlePassDelayTimer();
        if (seconds == -1) World.Current.Log.Warn("Battle Pass error. Check BattlePassTemplateList");
        battlePassTimer.Start(seconds == -1 ? Utils.SECONDS_IN_HOUR : seconds + SecondsAfterSeason, () => ServerConnection.GetBattlePass(() =>
        {
            GlobalEventManager.SendEvent(GlobalEvents.BattlePassTimerUpdate);
            StartBattlePassTimer();
        }));
    }

    /// <summary>Asks the rules service again when the next armada fight is due, so that open screens show it.</summary>
    public void StartArmadaFightTimer()
    {
        armadaFightTimer.Cancel();
        if (Instance.armadaAvailableFights >= GameParameters.ArmadaTotalFights) return;
        var next = Instance.armadaAvailableFightsAddedLastTime + Utils.GetTime(GameParameters.ArmadaFightCooldownTime);
        armadaFightTimer.Start(Math.Max(1, Utils.GetTimeLeft(next)), () => ServerConnection.GetArmadaInfo(null));
    }

    /// <summary>Asks again when there is another chest for wins or streaks, if the last one has been won.</summary>
    /// <param name="winsAdded">When a chest for wins was last added.</param>
    /// <param name="streakAdded">When a chest for streaks was last added.</param>
    public void StartChestTimer(long winsAdded, long streakAdded)
    {
        chestTimer.Cancel();
        var wins = Instance.skirmishWinsChestAvailableCount > 0 ? long.MaxValue : winsAdded + Utils.GetTime(GameParameters.SkirmishWinsChestTime);
        var streak = Instance.skirmishStreakChestAvailableCount > 0
            ? long.MaxValue : streakAdded + Utils.GetTime(GameParameters.SkirmishStreakChestTime);
        if (Math.Min(wins, streak) is not long.MaxValue and var next)
            chestTimer.Start(Math.Max(1, Utils.GetTimeLeft(next)), () => ServerConnection.GetSkirmishChestInfo(false, false, null));
    }

    /// <summary>Seconds until the season ends or, between seasons, until the next one begins; -1 if none is planned.</summary>
    public long GetBattlePassDelayTimer()
    {
        if (Instance.battlePass is { } pass) return Utils.GetTimeLeft(Utils.ModifyEndDateForBattlePass(BattlePassTemplateList.Get(pass.id)!.endDate));
        var next = BattlePassTemplateList.GetNearestSeasonStartDate(Utils.GetCurrentTime());
        return next == DateTime.MinValue ? -1 : Utils.GetTimeLeft(next);
    }

    IEnumerable<string> TmpTriggerParams() => localData.triggerParams.Keys.Where(name => name.Contains(Tmp));

    void StartTmpTriggerTimer()
    {
        var start = Utils.GetCurrentTime();
        tmpTriggerTimer.Start(Utils.SECONDS_IN_MINUTE, () =>
        {
            // More than one if the computer has slept.
            var passed = (int)((Utils.GetCurrentTime() - start) / Utils.SECONDS_IN_MINUTE);
            foreach (var name in TmpTriggerParams().ToArray()) CountDown(name, passed);
            StartTmpTriggerTimer();
        });
    }

    /// <summary>The parameter is removed when it reaches 0 or is not a number.</summary>
    void CountDown(string name, int passed)
    {
        var text = localData.triggerParams[name];
        if (!int.TryParse(text, out var minutes)) World.Current.Log.Warn($"Trigger parameter {name} is no number: {text}");
        if (minutes > passed) localData.triggerParams[name] = (minutes - passed).ToString();
        else localData.triggerParams.Remove(name);
    }

    /// <summary>Called when the product has just been taken.</summary>
    public void SetFreeProductTimer(string productId)
    {
        Instance.freeProductsLastGet[productId] = Utils.GetCurrentTime();
        var restock = ShopContentList.Get(productId)!.RestockTime;
        if (nearestFreeProductId is { } pending && FreeProductTimeLeft(pending) < restock) return;
        StartFreeProductTimer(productId, restock);
    }

    long FreeProductTimeLeft(string productId) =>
        GetFreeProductReceiveTime(productId) + ShopContentList.Get(productId)!.RestockTime - Utils.GetCurrentTime();

    public void TrySetNextFreeProductTimer()
    {
        var next = Instance.freeProductsLastGet.Keys.Where(ShopContentList.Contains)
            .Select(id => (Id: id, Seconds: FreeProductTimeLeft(id))).Where(product => product.Seconds >= 1)
            .OrderBy(product => product.Seconds).FirstOrDefault();
        if (next.Id != null && next.Id != nearestFreeProductId) StartFreeProductTimer(next.Id, next.Seconds);
    }

    void StartFreeProductTimer(string productId, long seconds)
    {
        nearestFreeProductId = productId;
        freeProductTimer.Start(seconds, () =>
        {
            nearestFreeProductId = null;
            GlobalEventManager.SendEvent(GlobalEvents.FreeProductAvailable, productId);
            TrySetNextFreeProductTimer();
        });
    }
}
