namespace Brinewake.Core.Missions.DailyTasks;

public sealed class DailyTaskData : MissionData
{
    public Reward reward = new();

    public DailyTaskTemplate template => field ??= DailyTaskTemplateList.Get(templateId)!;
    /// <summary>What was asked of this player, which may be more than the template says.</summary>
    public int TargetValue { get => field > 0 ? field : template.baseConditionArg; set; }
    public string GetDescription() => template.GetDescription(TargetValue);
}
