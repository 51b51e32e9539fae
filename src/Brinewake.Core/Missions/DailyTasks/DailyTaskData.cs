namespace Brinewake.Core.Missions.DailyTasks;

public sealed class DailyTaskData : MissionData
{
    public Reward reward = new();

    public DailyTaskTemplate template => field ??= DailyTaskTemplateList.Get(templateId)!;
    /// <summary>This player's target, which may be higher than the template's.</summary>
    public int TargetValue { get => field > 0 ? field : template.baseConditionArg; set; }
    public string GetDescription() => template.GetDescription(TargetValue);
}
