using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

/// <summary>Has several stages, each with a reward. Progress carries over from stage to stage.</summary>
public sealed class Achievement : AbstractMission
{
    [JsonConstructor] Achievement() { }
    public Achievement(AchievementTemplate template, int playerLevel) : base(template, playerLevel) => CurrentStageId = template.id;

    [JsonProperty("stage_id")] public string? CurrentStageId { get; private set; }

    public override string? ShownId => CurrentStageId;
    AchievementTemplate? NextStage => AchievementTemplateList.GetNextStage(CurrentStageId!);

    protected override RewardSourceTag[] RewardSourceTags => [RewardSourceTag.Mission, RewardSourceTag.Achievement];
    protected override bool CanHandleEvents() => !IsCompleted || NextStage != null;
    protected override ServerReward? GetReward(ServerProfileData profile) =>
        RollReward(AchievementTemplateList.Get(CurrentStageId!).rewardTag, profile);

    protected override void OnRewardClaimed() => GoOn();

    /// <summary>Begins the next stage if the current one is over. A new version can add stages to an achievement that the player has finished.</summary>
    public void GoOn()
    {
        if (!IsRewardClaimed || NextStage is not { } next) return;
        IsCompleted = IsRewardClaimed = IsCompletionShown = false;
        CurrentStageId = next.id;
        Initialize(next);
    }
}
