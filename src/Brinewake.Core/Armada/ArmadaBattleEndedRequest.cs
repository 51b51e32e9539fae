/*
 * Settles one battle: it clears the default amulets, hands the result to the running
 * ServerArmadaBattleData and answers with the index of the player's ship. If that battle completes
 * the sequence, EndSequence adds the final reward and any milestone rewards to the profile and to
 * the answer. The statistics are completed last, just before the battle event is sent.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>Ends one battle of an armada. Only the last battle grants a reward.</summary>
public sealed class ArmadaBattleEndedRequest(bool victory, BattleStatisticsData stats)
    : BattleCompleteRequest("ArmadaBattleEndedRequest", victory, stats)
{
    [JsonConstructor] ArmadaBattleEndedRequest() : this(false, new()) { }

    protected override BaseResponse End(SimulatorProfileContainer container)
    {
        var (profile, fight) = (container.profile, container.ArmadaManager ?? throw new InvalidOperationException("No armada is under way"));
        RemoveAllAmulets(profile, ServerAmuletStorageType.Default);
        fight.HandleBattleResult(victory);
        // Built after HandleBattleResult, so the index already takes this battle into account.
        var answer = new ArmadaBattleResponse { isWinBattle = victory, playerShipIndex = fight.CurrentPlayerShipIndex };
        if (fight.SequenceComplete) EndSequence(profile, fight, answer);
        // True only for a finished and won armada: winning the first of several battles still
        // leaves it false.
        stats.armadaSequenceResult = fight is { SequenceComplete: true, IsPlayerWin: true };
        ServerEventsManager.SendBattleEvent(victory, stats, ServerBattleType.Armada);
        return answer;
    }

    void EndSequence(ServerProfileData profile, ServerArmadaBattleData fight, ArmadaBattleResponse answer)
    {
        // Tuple parts are evaluated from left to right, so IsPlayerWin is read before End runs.
        var (armada, isWon, reward) = (profile.armada, fight.IsPlayerWin, fight.End(profile, victory));
        (answer.stopSequence, answer.isWinSequence, answer.reward) = (true, isWon, reward);
        var result = isWon ? RewardSourceTag.WinBattle : RewardSourceTag.LoseBattle;
        // Must run before the reward is added, since it starts from the old rating. Going from 100
        // with a reward of 30 passes the steps from 101 to 130; a negative armadaRating gives an
        // empty range and so no milestone.
        if (ArmadaRewardsList.Instance.TagsBetween(armada.rating, armada.rating + reward.armadaRating) is { Count: > 0 } passed)
        {
            answer.milestoneReward = RewardSimulator.GenerateReward(passed, profile);
            profile.AddReward(answer.milestoneReward, [RewardSourceTag.Armada, RewardSourceTag.Battle, RewardSourceTag.Milestone, result]);
        }
        profile.AddReward(reward, [RewardSourceTag.Armada, RewardSourceTag.Battle, result]);
        // ArmadaDataManager raises the client's index on a won armada too, so the two must change
        // together.
        if (isWon) profile.armadaNextPredefinedEnemyIndex++;
        ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.ArmadaWin);
    }
}
