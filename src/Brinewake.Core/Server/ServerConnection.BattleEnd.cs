/*
 * Reports a finished battle and turns the answer into a reward for the caller. CurrentBattleEnded
 * is the way in: it hands the battle to Report, which picks the request by
 * UserProfile.currentBattleType, and then does the bookkeeping that needs no answer. When the
 * answer comes, the handler for that type copies its counters and repair times to the client's
 * profile and returns the reward. The battle type, and for a skirmish the battle parameters, must
 * still be those set when the battle began.
 */
namespace Brinewake.Core.Server;

/// <summary>Applies battle results to the profile and passes the rewards on to be shown.</summary>
public sealed partial class ServerConnection
{
    /// <summary>Reports the end of a battle; its reward is passed to the callback.</summary>
    public static void CurrentBattleEnded(bool isVictory, BattleStatisticsData statistics, Action<Reward?> callback)
    {
        // A fake battle gets an empty reward at once and leaves the profile, the counters and the
        // amulets untouched.
        if (BattleTypeHelper.IsFake(UserProfile.currentBattleType))
        {
            callback(new Reward());
            return;
        }
        // Without a document, Ask would give the handlers an empty answer, and they would copy its
        // blank counters over the profile. So Report is skipped here.
        if (Document == null) World.Current.AfterTick(() => callback(new Reward()));
        else Report(isVictory, statistics, callback);
        // OnCampaignBattleEnded reads this, so it must be set before that answer is handled.
        UserProfile.isWinLastBattle = isVictory;
        var profile = UserProfile.Instance;
        // Armada victories are left out here because OnArmadaBattleEnded counts one win for a
        // whole sequence.
        if (isVictory && profile.isTutorialEnded && UserProfile.currentBattleType != BattleType.Armada) profile.adsData.WinsCounter++;
        if (UserProfile.currentBattleType != BattleType.Armada) LeaveTrialShip(profile);
        // Amulets stay on the ships after a raid battle; the other types go on to remove them from
        // the player's own ships.
        if (UserProfile.currentBattleType == BattleType.Raid) return;
        foreach (var log in statistics.shipLogs)
            if (!log.isEnemy) profile.amuletsStorage.RemoveAllShipAmulets(log.id, AmuletStorageType.Default);
    }

    static void Report(bool isVictory, BattleStatisticsData stats, Action<Reward> callback)
    {
        // A battle type without a case here sends nothing and its callback does not run, so a new
        // type needs its own case.
        switch (UserProfile.currentBattleType)
        {
            case BattleType.Skirmish:
                // Takes back the mark of LeaveSkirmish, so that a skirmish that reached its end
                // does not count as abandoned.
                World.Current.Preferences.Set(SkirmishFocusLost, 0);
                // Held in a local variable because the next battle replaces battleParameters,
                // while the answer must be matched with this enemy.
                var enemy = UserProfile.battleParameters!.enemyProfile;
                Ask(new SkirmishBattleEndedRequest(isVictory, stats, enemy.GetCurrentShip()!.templateId),
                    (SkirmishBattleEndedResponse answer) => callback(OnSkirmishEnded(answer, enemy, isVictory)));
                break;
            case BattleType.Campaign:
                Ask(new CampaignBattleEndedRequest(isVictory, stats),
                    (CampaignBattleEndedResponse answer) => callback(OnCampaignBattleEnded(answer)));
                break;
            case BattleType.Armada:
                Ask(new ArmadaBattleEndedRequest(isVictory, stats), (ArmadaBattleResponse answer) => callback(OnArmadaBattleEnded(answer)));
                break;
            case BattleType.ShortEvent:
                Ask(new ShortEventBattleEndedRequest(isVictory, stats),
                    (ShortEventBattleEndedResponse answer) => callback(OnShortEventBattleEnded(answer)));
                break;
            case BattleType.Raid:
                var raid = UserProfile.RaidManager!;
                // After a victory the survivor is the player's ship and nothing is sent as beaten.
                // After a defeat the survivor is the enemy's ship and the player's ship is the
                // beaten one.
                var survivor = isVictory ? raid.CurrentPlayerShipData : raid.CurrentEnemyShipData;
                var beaten = isVictory ? null : raid.CurrentPlayerShipData;
                Ask(new RaidBattleEndedRequest(isVictory, stats, survivor?.ToServerData(), raid.GetPlayerActiveShipIndex(),
                    beaten?.ToServerData()), (BattleResponse _) =>
                {
                    // Comes after the request has taken its ships and index from the manager, and
                    // before the callback, which thus finds the next battle prepared.
                    raid.PrepareForNextBattle();
                    callback(new Reward());
                });
                break;
        }
    }

    /// <summary>Switches to another ship once a ship on trial has used up her battles.</summary>
    static void LeaveTrialShip(ProfileData profile)
    {
        // A ship that is not on trial has no slot and stays active. With 1 battle left she stays
        // too; with 0 she is left, provided that another ship is available.
        if (profile.limitedShipyard.GetSlotByShipId(profile.activeShip) is not { battlesLeft: < 1 }
            || UserProfile.GetFirstAvailableShip() is not { } next)
            return;
        profile.SetActiveShip(next.id);
        // The line above changes only the client's profile, so the rules service has to be told as
        // well.
        SetCurrentShip(next.id);
    }

    static Reward OnSkirmishEnded(SkirmishBattleEndedResponse answer, ProfileData enemy, bool isVictory)
    {
        var profile = UserProfile.Instance;
        if (!enemy.IsFakeProfile)
        {
            // The reward is not yet in the profile, so its rating is added by hand: 1200 with a
            // reward of 25 is sent as 1225. Without a reward, 0 is added.
            if (isVictory)
                SendBuildForMatchMaking(profile.name, profile.avatarId, profile.GenerateDataForQuickMM(),
                    profile.skirmishRating + (answer.reward?.skirmishRating ?? 0),
                    profile.CalcBuildPowerForMM(MMGamemode.Skirmish), MMGamemode.Skirmish);
            // The result is turned round because it is told from the enemy's side: the player's
            // defeat is the enemy's victory.
            UpdateBuildFromMatchMaking(enemy.internalSkirmishId, !isVictory, MMGamemode.Skirmish);
        }
        profile.skirmishBasicRewardCounter = answer.skirmishBasicRewardCounter;
        profile.skirmishStreakRewardCounter = answer.skirmishStreakRewardCounter;
        profile.skirmishWinCounter = answer.skirmishWinCounter;
        // These boxes are kept in UserProfile and are not part of the returned reward.
        UserProfile.additionalRewards = answer.additionalRewards.ConvertAll(ConvertBox);
        UserProfile.CountSkirmish(isVictory);
        // A defeat leaves the index where it is, and once the predefined enemies are completed it
        // no longer moves.
        if (isVictory && !profile.IsPredefinedEnemiesCompleted()) profile.skirmishNextPredefinedEnemyIndex++;
        UserProfile.leagueChanged = answer.leagueChanged;
        SetRepairTimes(answer);
        return GiveBattleRewardToUser(answer.reward, Reward.Source.Skirmish);
    }

    static RewardAdditionalData ConvertBox(ServerAditionalReward box)
    {
        var converted = ServerDataConverter.ConvertAdditionalReward(box);
        converted.reward.source = Reward.Source.Skirmish;
        return converted;
    }

    static Reward OnCampaignBattleEnded(CampaignBattleEndedResponse answer)
    {
        if (UserProfile.isWinLastBattle) MapMemory.IsVictoryUnseen = true;
        if (answer.campaignData != null) MoveOnMap(ServerDataConverter.ConvertCampaignData(answer.campaignData)!);
        SetRepairTimes(answer);
        return GiveBattleRewardToUser(answer.reward, Reward.Source.Campaign);
    }

    static void MoveOnMap(CampaignData reached)
    {
        // Must be read before the next line overwrites the data it comes from.
        var former = UserProfile.campaignData?.GetCampaignProgress();
        UserProfile.campaignData = reached;
        if (reached.GetCampaignProgress() == former)
        {
            reached.GetStagesCountForRegion(reached.map, reached.region, out var enemies, out var defeated);
            // The player fought without getting further. If, say, 5 of 5 enemies in the region are
            // defeated, its screen need not open; otherwise the flag keeps its value.
            if (enemies == defeated) UserProfile.NeedOpenRegionScreen = false;
            return;
        }
        UserProfile.NeedOpenRegionScreen = false;
        UserProfile.Instance.campaignRegion = reached.region;
        UserProfile.lastScreen = LobbyScreen.Campaign;
        UserProfile.PlayerUnlockRegion = true;
    }

    static Reward OnArmadaBattleEnded(ArmadaBattleResponse answer)
    {
        var armada = UserProfile.ArmadaManager!;
        // An answer without a milestone leaves the former trophy road reward in place.
        if (answer.milestoneReward != null) armada.TrophyRoadReward = GiveBattleRewardToUser(answer.milestoneReward, Reward.Source.Armada);
        // Must come before LeaveTrialShip below, which decides by the number of battles left.
        SetTrialBattles(answer);
        var reward = GiveBattleRewardToUser(answer.reward, Reward.Source.Armada);
        armada.HandleBattleResult(new(answer.stopSequence, answer.isWinSequence, answer.isWinBattle, answer.playerShipIndex, reward));
        // Only at the end, since the ship still has battles to fight until then.
        if (answer.stopSequence) LeaveTrialShip(UserProfile.Instance);
        // Counts the last battle of a sequence if it was won, which makes up for the armada
        // battles that CurrentBattleEnded leaves out.
        if (answer.stopSequence && answer.isWinBattle && UserProfile.Instance.isTutorialEnded) UserProfile.Instance.adsData.WinsCounter++;
        return reward;
    }

    static Reward OnShortEventBattleEnded(ShortEventBattleEndedResponse answer)
    {
        SetRepairTimes(answer);
        // Set to null when there is no milestone, so that the reward of an earlier battle does not
        // linger.
        UserProfile.ShortEventMilestonesReward = answer.milestoneReward == null
            ? null : GiveBattleRewardToUser(answer.milestoneReward, Reward.Source.ShortEvent);
        return GiveBattleRewardToUser(answer.reward, Reward.Source.ShortEvent);
    }
}
