/*
 * Pays out a raid in the simulated profile. If there is no raid or it was already claimed, the
 * answer holds an empty reward; otherwise the claim is marked, one reward is generated for the
 * beaten enemies and added, and equipped raid amulets return to storage.
 */
namespace Brinewake.Core.Raids;

/// <summary>Ends the raid and grants the reward for each beaten enemy, once.</summary>
public sealed class RaidClaimRewardRequest() : ProfileRequest("RaidClaimRewardRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var answer = new RaidClaimRewardResponse { reward = new() };
        if (container.profile.raidData is not { isRewardClaimed: false } raid) return answer;
        raid.isRewardClaimed = true;
        var prize = ShortEventTemplateList.GetRaidEvent()!;
        // Enemies count from 1 here: with 3 beaten, the tags for 1, 2 and 3 are paid; with 0,
        // none.
        answer.reward = RewardSimulator.GenerateReward(Enumerable.Range(1,
            raid.enemyDefeatedCount).Select(enemy => prize.GetRaidRewardTag(raid.raidLevel, enemy)), container.profile);
        container.profile.AddReward(answer.reward);
        container.profile.amuletsStorage.MoveEquippedAmuletsToStorage(ServerAmuletStorageType.Raid);
        return answer;
    }
}
