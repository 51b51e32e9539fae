/*
 * Finds the race through the player's stored faction data, picks the winner's or loser's reward
 * tag, and adds the generated reward to the profile.
 */
namespace Brinewake.Core.Factions;

/// <summary>Grants the reward of an ended faction race. Players without a faction, or paid already, get nothing.</summary>
public sealed class FactionClaimRewardRequest() : ProfileRequest("FactionClaimRewardRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var answer = new FactionClaimRewardResponse { reward = new() };
        // Missing data and a null or empty faction id all end here, with an empty reward.
        if (container.profile.factionData is not { selectedFactionId.Length: > 0 } side) return answer;
        var race = FactionEventsSettingsList.Get(ShortEventsScheduleTemplateList.Get(side.factionEventId!).eventId);
        answer.isWinner = race.HasWon(side.selectedFactionId);
        answer.reward = RewardSimulator.GenerateReward([answer.isWinner ? race.winRewardTag : race.loseRewardTag], container.profile);
        // Clearing must follow the lookups above, which need the faction and event ids.
        side.Clear();
        container.profile.AddReward(answer.reward, [RewardSourceTag.Factions]);
        return answer;
    }
}
