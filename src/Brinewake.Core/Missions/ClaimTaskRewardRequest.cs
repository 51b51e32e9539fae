using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

/// <summary>Claims a task's reward. If there is none to claim, it succeeds without a reward.</summary>
public abstract class ClaimTaskRewardRequest(string id, TaskType type, string templateId) : ProfileRequest(id)
{
    [JsonProperty("template_id")] public string templateId = templateId;

    public override bool ShouldSaveTutorialProgress() => true;
    public override BaseResponse Execute(SimulatorProfileContainer container) =>
        new MissionClaimRewardResponse { reward = MissionsManager.ClaimReward(container, templateId, type) };
}
