/*
 * Grants a league's reward and records the league id in the profile, which is what stops a second
 * grant.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

/// <summary>Claims a league's reward, once per league.</summary>
public sealed class SkirmishLeagueRewardRequest(string leagueId) : ProfileRequest("SkirmishLeagueRewardRequest")
{
    [JsonProperty] public string leagueId = leagueId;

    [JsonConstructor] SkirmishLeagueRewardRequest() : this("") { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        // The answer shares the profile's list, so the id added below appears in it as well.
        var answer = new LeagueRewardResponse { skirmishLeaguesCompleted = profile.skirmishLeaguesCompleted };
        // A repeated claim is answered with a null reward and the unchanged list.
        if (profile.skirmishLeaguesCompleted.Contains(leagueId)) return answer;
        answer.reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(SkirmishLeagueTemplateList.Get(leagueId).rewardTag), profile);
        profile.AddReward(answer.reward, [RewardSourceTag.Skirmish, RewardSourceTag.League]);
        profile.skirmishLeaguesCompleted.Add(leagueId);
        ServerEventsManager.SendSkirmishEvent(SkirmishEvent.ActionType.LeagueUnlock);
        return answer;
    }
}
