/*
 * Finds the row nearest in points, above or below: with rows 10 and 20, 14 gives 10.
 */
namespace Brinewake.Core.Missions.DailyTasks;

public sealed class DailyTasksMilestoneTemplateList : AbstractTemplateList<DailyTasksMilestoneTemplateList, DailyTasksMilestoneTemplate>
{
    public override bool UseOldDeserialization => false;
    public static DailyTasksMilestoneTemplate GetClosestByPoints(int points) =>
        Iterator.MinBy(row => Math.Abs(row.RequiredDailyTaskPoints - points))!;
}
