/*
 * Tells ClaimReward which of the profile's task lists to search.
 */
namespace Brinewake.Core.Missions;

public enum TaskType
{
    [Name("mission")] Mission = 0,
    [Name("achievement")] Achievement = 1,
    [Name("daily_task")] DailyTask = 2,
}
