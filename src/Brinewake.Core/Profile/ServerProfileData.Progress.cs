/*
 * Tracks how far the player has come: tutorial steps, opened functions, predefined opponents,
 * recent skirmish results, sales and waiting times for ad rewards. Most methods answer from stored
 * fields and template tables; those that write keep a rule of their own, such as the length limit
 * of the skirmish history.
 */
namespace Brinewake.Core.Profile;

/// <summary>Tutorial, unlocked functions and game modes.</summary>
public sealed partial class ServerProfileData
{
    const int FirstFreeTutorialSequence = 8;

    public void UpdateTutorialProgress(int sequence, int step)
    {
        // Once ended, the tutorial cannot be reopened by a late progress report.
        if (isTutorialEnded) return;
        (tutorialSequenceIndex, tutorialSequenceStepIndex) = (sequence, step);
        // The last sequence still belongs to the tutorial: if it is 12, then 12 goes on and 13
        // ends it.
        isTutorialEnded = sequence > GameParameters.tutorialLastSequence;
    }

    public bool IsRailTutorialInProgress() => !isTutorialEnded && tutorialSequenceIndex < FirstFreeTutorialSequence;

    /// <summary>
    /// A function without an entry in the restrictions table is open to everybody.
    /// </summary>
    public bool IsFunctionAvailable(Functions function) =>
        !FunctionRestrictionsTemplateList.TryGetValue(Utils.WriteEnum(function), out var restriction) || restriction.IsAvailableFor(this);
    public bool RewardRandomFilter(AbstractTemplate template) => template.IsAvailableForUser(level);

    /// <summary>
    /// Opponents are numbered, so a number without a template means that all have been beaten.
    /// </summary>
    public bool WinAllPredefinedSkirmishEnemies() => !EquipmentTemplateList.Contains("SkirmishEnemy" + skirmishPredefinedEnemiesCompleted);
    public bool WinAllPredefinedArmadaEnemies() => !EquipmentTemplateList.Instance.IsContainsArmadaPredefinedEnemy(armadaNextPredefinedEnemyIndex);

    public void SaveSkirmishResult(bool isVictory)
    {
        skirmishBattlesResult.Add(isVictory ? 1 : -1);
        // Results are appended, so the oldest come first and are dropped: with a limit of 10, the
        // eleventh result removes one from the front.
        var surplus = skirmishBattlesResult.Count - GameParameters.storedSkirmishResultLimit;
        if (surplus > 0) skirmishBattlesResult.RemoveRange(0, surplus);
    }

    public void SetBattlePass(string passId) => (battlePass, lastBatllePassShown) = (new(passId), null);
    public ServerShortEventPlayerData? GetServerShortEventPlayerData(string eventId) =>
        activeShortEventsData?.Find(data => data.eventRecordTemplateId == eventId);

    public void AddSaleData(string saleId, string trigger, long timerEnd)
    {
        // A repeated trigger keeps the sale's record and replaces its end time.
        if (!(sales ??= []).TryGetValue(saleId, out var sale)) sales[saleId] = new ServerSaleData(timerEnd, trigger);
        else
        {
            sale.ActivateTrigger(trigger);
            sale.timerEnds = timerEnd;
        }
    }

    public void RemoveSaleData(string saleId) => sales?.Remove(saleId);

    /// <summary>
    /// An ad never given a restock time is available, and less than one second left counts as over.
    /// </summary>
    public bool IsRewardForAdsAvailable(string adId) =>
        adsData != null && (!adsData.HasRestockTime(adId) || Utils.GetTimeLeft(adsData.GetRestockTime(adId)) < 1);
    public void AddAdsRestockTime(string adId, long time) => adsData.AddRestockTime(adId, time);
}
