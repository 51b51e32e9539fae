/*
 * Joins a daily task's reward to the template that sets its target.
 */
namespace Brinewake.Profile.Modes;

public sealed class DailyTaskData : MissionData
{
    public Reward reward = new();

    /// <summary>
    /// Looked up on first use and then cached, so templateId must be set before and later changes
    /// to it have no effect here.
    /// </summary>
    public DailyTaskTemplate template => field ??= DailyTaskTemplateList.Get(templateId)!;
    public int TargetValue => template.baseConditionArg;
}
