/*
 * Carries one milestone's id, template, points and claim state, and prints them all in ToString.
 */
namespace Brinewake.Core.Missions.DailyTasks;

public sealed class DailyTasksMilestoneData
{
    public int Id;
    public string TemplateId = "";
    public bool IsRewardClaimed, IsAvailable;
    public int PointsToEarn;

    public override string ToString() =>
        $"{{ Id: {Id} Template: {TemplateId} Points To Earn: {PointsToEarn} Reward Claimed: {IsRewardClaimed} Available: {IsAvailable} }}";
}
