/*
 * Finds milestones by id in the container, pays the reward into the profile and answers with what
 * was paid.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions.DailyTasks;

/// <summary>Claims a milestone's reward. The request makes the next milestone available, even if this one still lacks points.</summary>
public sealed class DailyTasksMilestoneClaimRewardRequest(int milestoneId) : ProfileRequest("DailyTasksMilestoneClaimRewardRequest")
{
    [JsonProperty("milestone_id")] public int milestoneId = milestoneId;

    [JsonConstructor] DailyTasksMilestoneClaimRewardRequest() : this(0) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, milestones, answer) =
            (container.profile, container.dailyTasks?.milestones ?? [], new MissionClaimRewardResponse { reward = new() });
        // Ids are expected to be consecutive: asking for 2 opens 3. After the last one nothing is
        // found and nothing opens.
        if (Array.Find(milestones, milestone => milestone.Id == milestoneId + 1) is { } next) next.IsAvailable = true;
        // An unknown, unavailable, already claimed or unreached milestone gets an answer with an
        // empty reward, not an error.
        if (Array.Find(milestones, milestone => milestone.Id == milestoneId) is not { } asked || !asked.IsRewardCanBeClaimed(profile.dailyTaskPoints))
            return answer;
        asked.IsRewardClaimed = true;
        // Fills the answer's reward, and the same object is then added to the profile, so both
        // agree.
        RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(DailyTasksMilestoneTemplateList.Get(asked.TemplateId!).RewardTag),
            profile, answer.reward);
        profile.AddReward(answer.reward, [RewardSourceTag.DailyTask, RewardSourceTag.Milestone]);
        return answer;
    }
}
