using Newtonsoft.Json;

namespace Brinewake.Core.Missions.DailyTasks;

/// <summary>A task that lasts one day. Its reward is rolled at the start, so that it can be shown.</summary>
public sealed class DailyTask : AbstractMission
{
    [JsonConstructor] DailyTask() { }

    public DailyTask(DailyTaskTemplate template, ServerProfileData profile) : base(template, profile.level) =>
        Reward = RollReward(template.rewardTag, profile);

    [JsonProperty("reward")] public ServerReward? Reward { get; private set; }

    protected override RewardSourceTag[] RewardSourceTags => [RewardSourceTag.Mission, RewardSourceTag.DailyTask];
    protected override ServerReward? GetReward(ServerProfileData profile) => Reward;
    public override ServerDailyTaskData ToServerMissionData() => new(base.ToServerMissionData()) { reward = Reward, target = Target };

    /// <summary>The target grows with the player's level.</summary>
    protected override int GetBaseConditionArg(AbstractMissionTemplate template)
    {
        var task = (DailyTaskTemplate)template;
        var target = task.baseConditionArg + task.valueLevelDelta * PlayerLevel / task.valueLevelStep;
        return task.valueLevelDelta != 0 && task.valueMax >= 1 ? Math.Min(target, task.valueMax) : target;
    }
}
