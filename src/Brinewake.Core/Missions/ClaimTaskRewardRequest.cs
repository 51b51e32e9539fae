using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

/// <summary>Asked for a reward that does not wait, it succeeds and gives none.</summary>
public abstract class ClaimTaskRewardRequest(string id, TaskType type, string templateId) : ProfileRequest(id)
{
    [JsonProperty("template_id")] public string templateId = templateId;

    public override bool ShouldSaveTutorialProgress() => true;
    public override BaseResponse Execute(SimulatorProfileContainer container) =>
        new MissionClaimRewardResponse { reward = MissionsManager.ClaimReward(container, templateId, type) };
}
